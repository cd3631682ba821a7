import { makeAutoObservable } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import type { SysConfig } from '../../api/auth/SysConfigServiceServiceProxy';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import { asText } from './asText';
import { Setting } from './Setting';

const isAddress = (url: string) => url.includes('http://') || url.includes('https://');

/** The platform's system configuration: what it offers, and where its services stand. */
class SysConfigs {
  /** Unset until the configuration has come. */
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

  /** A failed load changes nothing: the addresses in force stay. */
  getSysConfig() {
    return this.setting.load();
  }

  private take(answer: SysConfig, isRemembered: boolean) {
    const config = answer?.SysConfigObj;
    if (!config) return;
    const { isOpenOilCard, isOpenWallet } = config;
    Object.assign(this, { isOpenOilCard, isOpenWallet, sysVersion: asText(config.sysVersion) });
    // The services may have moved since the last start.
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
