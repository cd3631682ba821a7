import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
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
  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { loads: false }, { autoBind: true });
  }

  /** A failed load changes nothing: the addresses in force stay. */
  getSysConfig() {
    return this.loads.take(AuthApi.getSysConfigService().getSysConfig(), answer => {
      const config = answer?.SysConfigObj;
      if (!config) return;
      const { isOpenOilCard, isOpenWallet } = config;
      const serviceURL = asText(config.serviceURL);
      const apiServiceURL = asText(config.apiServiceURL);
      const sysVersion = asText(config.sysVersion);
      if (isAddress(serviceURL)) ApiUrlConfig.setWebUrl(serviceURL);
      if (isAddress(apiServiceURL)) ApiUrlConfig.setApiUrl(apiServiceURL);
      Object.assign(this, { isOpenOilCard, isOpenWallet, serviceURL, sysVersion });
    });
  }

  isSysConfigData() {
    return !!this.serviceURL && !!this.sysVersion;
  }

  getSysVersion() {
    return this.sysVersion;
  }
}

export const SysConfigUtils = new SysConfigs();
