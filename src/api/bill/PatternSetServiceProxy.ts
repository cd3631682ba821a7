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

/** A rule for an input field. `regex` may stand between slashes. `message` is for an invalid input. */
export interface RegexRule {
  regex: string;
  message: string;
}

export interface AppInfo {
  app?: Partial<AppInfoSet>;
  reg?: Record<string, Partial<RegexRule>>;
}

/** The actions on goods sources and carrier orders that the platform allows. A missing one is not allowed. */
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
