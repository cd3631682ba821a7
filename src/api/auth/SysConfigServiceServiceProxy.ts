import { ServiceProxyBase } from '../ServiceProxyBase';

export interface SysConfig {
  SysConfigObj: {
    isOpenOilCard: boolean;
    isOpenWallet: boolean;
    /** The address of web pages. The next one is that of the API. */
    serviceURL: string;
    apiServiceURL: string;
    sysVersion: string;
  };
}

export class SysConfigServiceServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Auth/SysConfigService';

  getSysConfig = this.get<[], SysConfig>('GetSysConfig');
}
