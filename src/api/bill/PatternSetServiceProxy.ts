import { ServiceProxyBase } from '../ServiceProxyBase';

export interface AppInfoSet {
  companyEmail: string;
  companyAddress: string;
  /** The service telephone. */
  serivceTel: string;
  weixin: string;
  isHasShop: string;
  copyright: string;
}

/** A rule for what people type: a regular expression, bare or between slashes, and what to say when it fails. */
export interface RegexRule {
  regex: string;
  message: string;
}

export interface AppInfo {
  app?: Partial<AppInfoSet>;
  reg?: Record<string, Partial<RegexRule>>;
}

/** What the platform lets its users do with goods sources and carrier orders; a missing switch is off. */
export interface PatternSet {
  sourceOrderSet?: {
    delegatePlatform?: boolean;
    assignCarrier?: boolean;
    carrierBidding?: boolean;
    assignDrvier?: boolean;
    openDinas?: boolean;
  };
  carrierOrderSet?: {
    driverScramble?: boolean;
    assignDriver?: boolean;
  };
}

export class PatternSetServiceProxy extends ServiceProxyBase {
  protected readonly service = 'Bill/PatternSet';

  getAppInfo = this.get<[], AppInfo>('GetAppInfo');
  getPatternSet = this.get<[], PatternSet>('GetPatternSet');
}
