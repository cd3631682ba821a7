import { BusinessSettings } from './model/settings/BusinessSettings';
import { CommonRequest } from './model/settings/CommonRequest';
import { GetAppInfoUtils } from './model/settings/GetAppInfoUtils';
import { GlobalDataUtils } from './model/settings/GlobalDataUtils';
import { LogisticsSettingStore } from './model/settings/LogisticsSettingStore';
import { SysConfigUtils } from './model/settings/SysConfigUtils';
import { UpdateStore } from './store/startup/UpdateStore';

/** What every start asks the platform, all at once. Until the answers come the built-in settings hold. */
export function loadSettings() {
  GlobalDataUtils.getJsVersionCodeFromStore();
  GlobalDataUtils.getAreaFromStore();
  UpdateStore.checkUpdate();
  GetAppInfoUtils.getAppInfo();
  SysConfigUtils.getSysConfig();
  LogisticsSettingStore.getServerConfig();
  CommonRequest.getEnums();
  BusinessSettings.initSetting();
}
