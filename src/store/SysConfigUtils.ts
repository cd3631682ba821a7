import { AuthApi } from '../api/AuthApi';
import type { SysConfig } from '../api/auth/SysConfigServiceServiceProxy';
import { ApiUrlConfig } from '../api/ServiceConfig';
import { OilCardStore } from './OilCardStore';
import { PayStore } from './PayStore';

const isAddress = (url: string) => url.includes('http://') || url.includes('https://');

/** The platform's system configuration: what is offered, and where its services stand. */
export class SysConfigUtils {
  private static serviceURL = '';
  private static sysVersion = '';

  static async getSysConfig() {
    try {
      const result = await AuthApi.getSysConfigService().getSysConfig();
      if (result) SysConfigUtils.initInfoData(result);
    } catch {
      // The addresses in force stay, and the poll asks again.
    }
  }

  private static initInfoData({ SysConfigObj }: SysConfig) {
    const { isOpenOilCard, isOpenWallet, serviceURL, apiServiceURL, sysVersion } = SysConfigObj;
    OilCardStore.setIsOpenOilCard(isOpenOilCard);
    PayStore.setOpenPay(isOpenWallet);
    if (isAddress(serviceURL)) ApiUrlConfig.setWebUrl(serviceURL);
    if (isAddress(apiServiceURL)) ApiUrlConfig.setApiUrl(apiServiceURL);
    SysConfigUtils.serviceURL = serviceURL;
    SysConfigUtils.sysVersion = sysVersion;
  }

  static isSysConfigData() {
    return !!SysConfigUtils.serviceURL && !!SysConfigUtils.sysVersion;
  }

  static getSysVersion() {
    return SysConfigUtils.sysVersion;
  }
}
