import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { silently } from './api/silently';
import { onUnauthorized } from './api/Unauthorized';
import { AccountSession } from './model/AccountSession';
import { GlobalDataUtils } from './model/settings/GlobalDataUtils';
import { Setting } from './model/settings/Setting';
import { StorageKeys } from './model/storage/StorageKeys';
import { StorageUtil } from './model/storage/StorageUtil';
import { Push } from './platform/Push';
import { Router } from './platform/Router';
import { StartupData } from './StartupData';
import { GetUserAppLimitStore } from './store/account/GetUserAppLimitStore';
import { HubService } from './store/account/HubService';
import { LoginStore } from './store/account/LoginStore';

GlobalDataUtils.getAuditedFromStore();
LoginStore.onSessionStart(() => {
  HubService.connect(ApiTokenService.getToken());
  StartupData.loadForUser();
});
AccountSession.onEnd(HubService.stop);
onUnauthorized(() => {
  LoginStore.cleanUserInfo();
  if (Router.currentScene !== 'LoginScreen') Router.reset('LoginScreen');
});

/** Continues the session of the last start. If it has expired, the first request answers 401. */
export async function restoreSession() {
  await Promise.all([GetUserAppLimitStore.remember(), Setting.remember()]).catch(BugsnagHelper.notify);
  silently(LoginStore.getUserInfo);
  StartupData.loadMissing();
  Router.reset('MainScreen');
  const phone = await StorageUtil.getStringData(StorageKeys.PHONE_KEY);
  if (phone) Push.setAlias(phone, 6);
}
