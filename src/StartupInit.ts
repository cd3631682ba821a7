import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { storedTokenRead } from './api/ServiceConfig';
import { onUnauthorized } from './api/Unauthorized';
import { GlobalDataUtils } from './model/GlobalDataUtils';
import { StorageKeys } from './model/StorageKeys';
import { StorageUtil } from './model/StorageUtil';
import { createCrashReport } from './platform/CrashReport';
import { onNetworkChange } from './platform/Network';
import { Push } from './platform/Push';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';
import { whenIdle } from './platform/whenIdle';
import { AgreementConsentStore } from './store/AgreementConsentStore';
import { LoginStore } from './store/LoginStore';

/**
 * The stores that follow a session are loaded with the first one. What belongs to a session that has ended
 * meanwhile no longer concerns them.
 */
async function inSession(act: (session: typeof import('./Session').Session) => void) {
  const token = ApiTokenService.getToken();
  const { Session } = await import('./Session');
  if (ApiTokenService.getToken() === token) act(Session);
}

/** The work of the start: settings, and the restored login. */
export class StartupInit {
  /** Reads what is stored and plugs the parts together, before anything is drawn. */
  static rootInit() {
    StartupInit.plugTogether();
    BugsnagHelper.init();
    GlobalDataUtils.getJsVersionCodeFromStore();
    GlobalDataUtils.getAuditedFromStore();
    GlobalDataUtils.getAreaFromStore();
    AgreementConsentStore.handleLocalAgreementStatus();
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

    LoginStore.onSessionStart(isRestored => inSession(session => session.start(isRestored)));
    LoginStore.onUserInfo(info => inSession(session => session.takeUser(info)));
    LoginStore.onSessionEnd(() => inSession(session => session.end()));
  }

  /** Restores the stored login, or leads to the login screen; ends when that screen stands. */
  static async init() {
    await storedTokenRead;
    const token = ApiTokenService.getToken();
    if (token) StartupInit.restore(token);
    else Router.reset('LoginScreen');
    await whenIdle();
  }

  private static async restore(token: string) {
    LoginStore.commonRequestWithToken(token, true);
    LoginStore.getUserInfo();
    Router.reset('MainScreen');
    const phone = await StorageUtil.getStringData(StorageKeys.PHONE_KEY);
    if (phone) Push.setAlias(phone, 6);
  }
}
