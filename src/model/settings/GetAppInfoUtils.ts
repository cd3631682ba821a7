import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { AppInfoSet } from '../../api/bill/PatternSetServiceProxy';
import { BuildConfig } from '../../platform/BuildConfig';
import { RegexVerifier } from '../checks/RegexVerifier';

/** What the platform says about itself; the build settings serve where it says nothing. */
class AppInfo {
  private appInfoSet?: Partial<AppInfoSet>;
  /** The platform's decimal settings, kept as they come: the places in force are the app's own. */
  decimalData?: unknown;

  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { loads: false }, { autoBind: true });
  }

  /** Loads the app information, the validation rules and the decimal settings. */
  async getAppInfo() {
    this.getDecimalPointData();
    const isCurrent = this.loads.ask();
    const answer = await BillReview.getPatternSetService()
      .getAppInfo()
      .catch(() => undefined);
    if (!answer || !isCurrent()) return;
    RegexVerifier.initRegularData(answer.reg);
    runInAction(() => {
      this.appInfoSet = answer.app ?? {};
    });
  }

  private async getDecimalPointData() {
    const answer = await BillReview.getSettingService()
      .getFormatSetting()
      .catch(() => this.decimalData);
    runInAction(() => {
      this.decimalData = answer;
    });
  }

  isAppInfoData() {
    return !!this.appInfoSet;
  }

  getCompanyEmail() {
    return this.appInfoSet?.companyEmail || BuildConfig.companyEmail;
  }
  getCompanyAddress() {
    return this.appInfoSet?.companyAddress || BuildConfig.companyAddress;
  }
  getSerivceTel() {
    return this.appInfoSet?.serivceTel || BuildConfig.contactHelpTel;
  }
  getWeixin() {
    return BuildConfig.weChatPublicNo;
  }
}

export const GetAppInfoUtils = new AppInfo();
