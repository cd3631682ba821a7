import { makeAutoObservable, runInAction } from 'mobx';
import { AuthApi } from '../../api/AuthApi';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import { asText } from './asText';

const isAddress = (url: string) => url.includes('http://') || url.includes('https://');

/** The platform's system configuration: what it offers, and where its services stand. */
class SysConfigs {
  /** Unset until the configuration has come. */
  isOpenWallet?: boolean;
  isOpenOilCard?: boolean;
  private serviceURL = '';
  private sysVersion = '';

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** A failed load changes nothing: the addresses in force stay. */
  async getSysConfig() {
    const result = await AuthApi.getSysConfigService()
      .getSysConfig()
      .catch(() => undefined);
    const config = result?.SysConfigObj;
    if (!config) return;
    const { isOpenOilCard, isOpenWallet } = config;
    const serviceURL = asText(config.serviceURL);
    const apiServiceURL = asText(config.apiServiceURL);
    const sysVersion = asText(config.sysVersion);
    if (isAddress(serviceURL)) ApiUrlConfig.setWebUrl(serviceURL);
    if (isAddress(apiServiceURL)) ApiUrlConfig.setApiUrl(apiServiceURL);
    runInAction(() => Object.assign(this, { isOpenOilCard, isOpenWallet, serviceURL, sysVersion }));
  }

  isSysConfigData() {
    return !!this.serviceURL && !!this.sysVersion;
  }

  getSysVersion() {
    return this.sysVersion;
  }
}

export const SysConfigUtils = new SysConfigs();
