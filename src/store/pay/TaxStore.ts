import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import { BillReview } from '../../api/BillReview';
import { mustExist } from '../../api/mustExist';
import { asText } from '../../model/settings/asText';
import { mayContinue } from '../auth/mayContinue';

export const NO_TAX_RATE = '平台未设置服务费比例，不允许选中含服务费！';

/** The two formulas for the service fee, see `freightCalculators.ts`. */
export const TaxCalculationEnum = { ServiceFeesandTaxFees: 0, TaxFees: 1 } as const;
type TaxCalculation = keyof typeof TaxCalculationEnum;

/** The platform's settings for the service fee: whether it can be chosen, and how it is calculated. */
class Tax {
  haveTax = false;
  noTax = false;
  /** 不含服务费 is preselected. */
  isNotTax = false;
  /** The rate of the service fee in percent, for the shipper asked about last. -1 if it is not known. */
  taxRateByPlatform = -1;
  taxCalculation: number = TaxCalculationEnum.ServiceFeesandTaxFees;
  private readonly modes = new LatestAnswer();
  private readonly calculations = new LatestAnswer();
  private readonly rates = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'modes' | 'calculations' | 'rates'>(
      this,
      { modes: false, calculations: false, rates: false },
      { autoBind: true },
    );
  }

  taxStoreSuccess() {
    return this.modes.isAnswered && this.calculations.isAnswered;
  }

  async refreshTaxSetting() {
    const settings = BillReview.getSettingService();
    this.modes.take(mustExist(settings.getDriverTaxSetting()), ({ value }) => {
      const choices = asText(value);
      this.haveTax = choices.includes('2');
      this.noTax = choices.includes('1');
      if (this.noTax) this.isNotTax = true;
      else if (this.haveTax) this.isNotTax = false;
    });
    this.calculations.take(mustExist(settings.getTaxCalculation()), mode => {
      this.taxCalculation = TaxCalculationEnum[mode as TaxCalculation] ?? this.taxCalculation;
    });
    // The app's start asks for the same. Only the answer to the newest request counts.
    await Promise.all([this.modes.settled(), this.calculations.settled()]);
  }

  /**
   * Loads the rate of a shipper. Answers false if there is none to use: not certified, or a newer request is running.
   */
  async getTaxRateByPlatform(orgCode: string, partnerId?: string) {
    if (!(await mayContinue({ uncertified: '当前企业未认证' }))) return false;
    const isNewest = this.rates.ask();
    const answer = await AuthApi.getEnterpriseService().getTaxRate(orgCode, partnerId ?? undefined);
    if (isNewest())
      runInAction(() => {
        this.taxRateByPlatform = answer?.taxRate ?? -1;
      });
    return isNewest();
  }
}

export const TaxStore = new Tax();
