import { makeAutoObservable } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { SysConfig } from '../../api/auth/SysConfigServiceServiceProxy';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import { asText } from './asText';
import { Setting } from './Setting';

const isAddress = (url: string) => url.includes('http://') || url.includes('https://');

/** The platform's system configuration: its features and the addresses of its services. */
class SysConfigs {
  /** Undefined until the configuration is loaded. */
  isOpenWallet?: boolean;
  isOpenOilCard?: boolean;
  private sysVersion = '';
  readonly setting = new Setting(
    'SysConfig',
    () => AuthApi.getSysConfigService().getSysConfig(),
    (answer, isRemembered) => this.take(answer, isRemembered),
  );

  constructor() {
    makeAutoObservable(this, { setting: false }, { autoBind: true });
  }

  /** After a failure, the old addresses stay. */
  getSysConfig() {
    return this.setting.load();
  }

  private take(answer: SysConfig | undefined, isRemembered: boolean) {
    const config = answer?.SysConfigObj;
    if (!config) return;
    const { isOpenOilCard, isOpenWallet } = config;
    Object.assign(this, { isOpenOilCard, isOpenWallet, sysVersion: asText(config.sysVersion) });
    // The stored addresses may be out of date.
    if (isRemembered) return;
    const serviceURL = asText(config.serviceURL);
    const apiServiceURL = asText(config.apiServiceURL);
    if (isAddress(serviceURL)) ApiUrlConfig.setWebUrl(serviceURL);
    if (isAddress(apiServiceURL)) ApiUrlConfig.setApiUrl(apiServiceURL);
  }

  getSysVersion() {
    return this.sysVersion;
  }
}

export const SysConfigUtils = new SysConfigs();
