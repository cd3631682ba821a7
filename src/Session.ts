import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import type { UserInfo } from './api/auth/AccountServiceProxy';
import { onUnauthorized } from './api/Unauthorized';
import { AuthFieldSettingStore } from './model/settings/AuthFieldSettingStore';
import { BusinessSettings } from './model/settings/BusinessSettings';
import { CommonRequest } from './model/settings/CommonRequest';
import { GetAppInfoUtils } from './model/settings/GetAppInfoUtils';
import { GlobalDataUtils } from './model/settings/GlobalDataUtils';
import { LogisticsSettingStore } from './model/settings/LogisticsSettingStore';
import { SysConfigUtils } from './model/settings/SysConfigUtils';
import { StorageKeys } from './model/storage/StorageKeys';
import { StorageUtil } from './model/storage/StorageUtil';
import { Push } from './platform/Push';
import { Router } from './platform/Router';
import { HubService } from './store/account/HubService';
import { LoginStore } from './store/account/LoginStore';
import { AuthStore } from './store/auth/AuthStore';
import { OrderCountStore } from './store/bills/OrderCountStore';
import { FeedbackStore } from './store/mine/FeedbackStore';
import { MessageStore } from './store/mine/MessageStore';
import { OilCardStore } from './store/pay/OilCardStore';
import { PayCenterRouter } from './store/pay/PayCenterRouter';
import { PayStore } from './store/pay/PayStore';
import { TaxStore } from './store/pay/TaxStore';
import { UpdateStore } from './store/startup/UpdateStore';

// What the beginning, the user and the end of a session mean to the stores that follow it.

function start(isRestored: boolean) {
  // What the start of the app asks for anyway may have changed since, or be set differently for this user.
  if (!isRestored) {
    LogisticsSettingStore.getServerConfig();
    BusinessSettings.initSetting();
    GetAppInfoUtils.getAppInfo();
    SysConfigUtils.getSysConfig();
    UpdateStore.checkUpdate();
  }
  PayCenterRouter.catView();
  PayStore.refreshBalance();
  PayStore.getHasWallet();
  OilCardStore.refreshOilCard();
  MessageStore.getNotReadMessageNum();
  CommonRequest.download_city();
  TaxStore.refreshTaxSetting();
  AuthFieldSettingStore.getServerConfig();
  HubService.connect(ApiTokenService.getToken());
}

function takeUser({ enterpriseId }: UserInfo) {
  AuthStore.setEnterpriseId(enterpriseId);
  if (AuthStore.enterpriseId) AuthStore.getAuthInfo();
}

function end() {
  HubService.stop();
  AuthStore.clearData();
  AuthStore.onHiddenAuthModal();
  StorageUtil.clearData(StorageKeys.enterpriseIdKey);
  FeedbackStore.cleanData();
  MessageStore.clearData();
  PayStore.clearPay();
  OilCardStore.clearOilCard();
  OrderCountStore.cleanDta();
}

GlobalDataUtils.getAuditedFromStore();
LoginStore.onSessionStart(start);
LoginStore.onUserInfo(takeUser);
LoginStore.onSessionEnd(end);
onUnauthorized(() => {
  LoginStore.cleanUserInfo();
  if (Router.currentScene !== 'LoginScreen') Router.reset('LoginScreen');
});

/** Goes on with a login of an earlier start. The server says when it no longer knows it. */
export async function restoreSession(token: string) {
  LoginStore.commonRequestWithToken(token, true);
  LoginStore.getUserInfo();
  Router.reset('MainScreen');
  const phone = await StorageUtil.getStringData(StorageKeys.PHONE_KEY);
  if (phone) Push.setAlias(phone, 6);
}
