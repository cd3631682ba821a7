import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { CommonRequest } from './model/settings/CommonRequest';
import { GetAppInfoUtils } from './model/settings/GetAppInfoUtils';
import { GlobalDataUtils } from './model/settings/GlobalDataUtils';
import { SysConfigUtils } from './model/settings/SysConfigUtils';
import { TaxStore } from './store/pay/TaxStore';

const PERIOD = 10_000;

let timer: ReturnType<typeof setInterval> | undefined;

/** Asks every ten seconds for the start-up data that is still missing, until nothing is. */
export function startTimer() {
  clearInterval(timer);
  timer = setInterval(() => {
    const missing = [
      !GlobalDataUtils.isAreaFromStore() && CommonRequest.download_city,
      !TaxStore.taxStoreSuccess() && (() => ApiTokenService.getToken() && TaxStore.getTaxSetting()),
      !GetAppInfoUtils.isAppInfoData() && GetAppInfoUtils.getAppInfo,
      !SysConfigUtils.isSysConfigData() && SysConfigUtils.getSysConfig,
    ].filter(load => load !== false);
    for (const load of missing) load();
    if (!missing.length) clearInterval(timer);
  }, PERIOD);
}
