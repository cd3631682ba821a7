import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { storedTokenRead } from './api/ServiceConfig';
import { onUnauthorized } from './api/Unauthorized';
import { AuthFieldSettingStore } from './model/AuthFieldSettingStore';
import { BusinessSettings } from './model/BusinessSettings';
import { CommonRequest } from './model/CommonRequest';
import { GetAppInfoUtils } from './model/GetAppInfoUtils';
import { GlobalDataUtils } from './model/GlobalDataUtils';
import { LogisticsSettingStore } from './model/LogisticsSettingStore';
import { StorageKeys } from './model/StorageKeys';
import { StorageUtil } from './model/StorageUtil';
import { createCrashReport } from './platform/CrashReport';
import { onNetworkChange } from './platform/Network';
import { Push } from './platform/Push';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';
import { AgreementConsentStore } from './store/AgreementConsentStore';
import { AuthStore } from './store/AuthStore';
import { FeedbackStore } from './store/FeedbackStore';
import { HubService } from './store/HubService';
import { LoginStore } from './store/LoginStore';
import { MessageStore } from './store/MessageStore';
import { OilCardStore } from './store/OilCardStore';
import { OrderCountStore } from './store/OrderCountStore';
import { PayCenterRouter } from './store/PayCenterRouter';
import { SysConfigUtils } from './store/SysConfigUtils';
import { TaxStore } from './store/TaxStore';
import { UpdateStore } from './store/UpdateStore';

const POLL_PERIOD = 10_000;

/** The work of the start: settings, the restored login, and the poll for what is still missing. */
export class StartupInit {
  private static timer?: ReturnType<typeof setInterval>;

  /** Starts everything that needs no login. Nothing waits for anything else. */
  static rootInit() {
    StartupInit.plugTogether();
    BugsnagHelper.init();
    GlobalDataUtils.getJsVersionCodeFromStore();
    GlobalDataUtils.getAuditedFromStore();
    GlobalDataUtils.getAreaFromStore();
    UpdateStore.checkUpdate();
    AgreementConsentStore.handleLocalAgreementStatus();
    GetAppInfoUtils.getAppInfo();
    SysConfigUtils.getSysConfig();
    LogisticsSettingStore.getServerConfig();
    CommonRequest.getEnums();
    BusinessSettings.initSetting();
  }

  /** What a lower module has to tell an upper one. */
  private static plugTogether() {
    BugsnagHelper.createClient = createCrashReport;
    NetWorkStore.showTip = Toast.show;
    onNetworkChange(NetWorkStore.updateConnectStatus);

    onUnauthorized(() => {
      LoginStore.cleanUserInfo();
      if (Router.currentScene !== 'LoginScreen') Router.reset('LoginScreen');
    });

    LoginStore.onSessionStart(isRestored => {
      // What the start has just asked for may be set differently for this user.
      if (!isRestored) {
        LogisticsSettingStore.getServerConfig();
        BusinessSettings.initSetting();
        SysConfigUtils.getSysConfig();
        UpdateStore.checkUpdate();
      }
      PayCenterRouter.catView();
      MessageStore.getNotReadMessageNum();
      CommonRequest.download_city();
      TaxStore.refreshTaxSetting();
      AuthFieldSettingStore.getServerConfig();
      HubService.connect(ApiTokenService.getToken());
    });
    LoginStore.onUserInfo(({ enterpriseId }) => {
      AuthStore.setEnterpriseId(enterpriseId);
      if (AuthStore.enterpriseId) AuthStore.getAuthInfo();
    });
    LoginStore.onSessionEnd(() => {
      AuthStore.clearData();
      StorageUtil.clearData(StorageKeys.enterpriseIdKey);
      FeedbackStore.cleanData();
      MessageStore.forgetCount();
      OilCardStore.clearOilCard();
      OrderCountStore.cleanDta();
    });
  }

  /** Restores the stored login, or leads to the login screen. */
  static async init() {
    await storedTokenRead;
    const token = ApiTokenService.getToken();
    if (!token) return Router.reset('LoginScreen');
    LoginStore.commonRequestWithToken(token, true);
    LoginStore.getUserInfo();
    Router.reset('MainScreen');
    const phone = await StorageUtil.getStringData(StorageKeys.PHONE_KEY);
    if (phone) Push.setAlias(phone, 6);
  }

  /** Asks every ten seconds for the start-up data that is still missing, until nothing is. */
  static startTimer() {
    StartupInit.clearTimer();
    StartupInit.timer = setInterval(() => {
      const missing = [
        !GlobalDataUtils.isAreaFromStore() && CommonRequest.download_city,
        !TaxStore.taxStoreSuccess() && (() => ApiTokenService.getToken() && TaxStore.getTaxSetting()),
        !GetAppInfoUtils.isAppInfoData() && GetAppInfoUtils.getAppInfo,
        !SysConfigUtils.isSysConfigData() && SysConfigUtils.getSysConfig,
      ].filter(load => load !== false);
      for (const load of missing) load();
      if (!missing.length) StartupInit.clearTimer();
    }, POLL_PERIOD);
  }

  static clearTimer() {
    clearInterval(StartupInit.timer);
  }
}
