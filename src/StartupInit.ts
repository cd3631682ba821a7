import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BugsnagHelper } from 'qmt-app-basic-module/src/BugsnagHelper';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { storedTokenRead } from './api/ServiceConfig';
import { createCrashReport } from './platform/CrashReport';
import { onNetworkChange } from './platform/Network';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';

export const StartupInit = {
  /**
   * Opens the first screen. Everything that this file imports delays the login screen, so other modules are loaded
   * later.
   */
  async rootInit() {
    BugsnagHelper.createClient = createCrashReport;
    BugsnagHelper.init();
    // In the background, the connection often comes and goes.
    NetWorkStore.showTip = text => Toast.isSeen && Toast.show(text);
    onNetworkChange(NetWorkStore.updateConnectStatus);

    await storedTokenRead;
    if (!ApiTokenService.getToken()) return Router.reset('LoginScreen');
    const { restoreSession } = await import('./Session');
    restoreSession();
  },
};
