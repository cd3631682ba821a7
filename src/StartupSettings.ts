import { BusinessSettings } from './model/BusinessSettings';
import { CommonRequest } from './model/CommonRequest';
import { GetAppInfoUtils } from './model/GetAppInfoUtils';
import { GlobalDataUtils } from './model/GlobalDataUtils';
import { LogisticsSettingStore } from './model/LogisticsSettingStore';
import { SysConfigUtils } from './model/SysConfigUtils';
import { UpdateStore } from './store/UpdateStore';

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
