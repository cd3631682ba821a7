import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { AppInfoSet } from '../../api/bill/PatternSetServiceProxy';
import { BuildConfig } from '../../platform/BuildConfig';
import { RegexVerifier } from '../checks/RegexVerifier';

/**
 * The platform's information about the app, such as names and phone numbers. Missing values come from the build
 * settings.
 */
class AppInfo {
  private appInfoSet: Partial<AppInfoSet> = {};
  /** The platform's settings for decimals. They are only stored: the app uses its own. */
  decimalData?: unknown;

  private readonly loads = new LatestAnswer();
  private readonly formats = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads' | 'formats'>(this, { loads: false, formats: false }, { autoBind: true });
  }

  getAppInfo() {
    return Promise.all([
      this.loads.take(BillReview.getPatternSetService().getAppInfo(), answer => {
        RegexVerifier.initRegularData(answer?.reg);
        this.appInfoSet = answer?.app ?? {};
      }),
      this.formats.take(BillReview.getSettingService().getFormatSetting(), answer => {
        this.decimalData = answer;
      }),
    ]);
  }

  isAppInfoData() {
    return this.loads.isUpToDate;
  }

  getCompanyEmail() {
    return this.appInfoSet.companyEmail || BuildConfig.companyEmail;
  }
  getCompanyAddress() {
    return this.appInfoSet.companyAddress || BuildConfig.companyAddress;
  }
  getSerivceTel() {
    return this.appInfoSet.serivceTel || BuildConfig.contactHelpTel;
  }
  getWeixin() {
    return BuildConfig.weChatPublicNo;
  }
}

export const GetAppInfoUtils = new AppInfo();
