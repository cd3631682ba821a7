import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import type { UserInfo } from './api/auth/AccountServiceProxy';
import { onUnauthorized } from './api/Unauthorized';
import { AuthFieldSettingStore } from './model/AuthFieldSettingStore';
import { BusinessSettings } from './model/BusinessSettings';
import { CommonRequest } from './model/CommonRequest';
import { GetAppInfoUtils } from './model/GetAppInfoUtils';
import { GlobalDataUtils } from './model/GlobalDataUtils';
import { LogisticsSettingStore } from './model/LogisticsSettingStore';
import { StorageKeys } from './model/StorageKeys';
import { StorageUtil } from './model/StorageUtil';
import { SysConfigUtils } from './model/SysConfigUtils';
import { Push } from './platform/Push';
import { Router } from './platform/Router';
import { AuthStore } from './store/AuthStore';
import { FeedbackStore } from './store/FeedbackStore';
import { HubService } from './store/HubService';
import { LoginStore } from './store/LoginStore';
import { MessageStore } from './store/MessageStore';
import { OilCardStore } from './store/OilCardStore';
import { OrderCountStore } from './store/OrderCountStore';
import { PayCenterRouter } from './store/PayCenterRouter';
import { PayStore } from './store/PayStore';
import { TaxStore } from './store/TaxStore';
import { UpdateStore } from './store/UpdateStore';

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
