import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { AuthApi } from '../../api/AuthApi';
import { BillReview } from '../../api/BillReview';
import { given } from '../../api/given';
import { asText } from '../../model/settings/asText';
import { Toast } from '../../platform/Toast';
import { may } from '../auth/may';

export const NO_TAX_RATE = '平台未设置服务费比例，不允许选中含服务费！';

/** By which formula the platform's service fee is worked out. */
export const TaxCalculationEnum = { ServiceFeesandTaxFees: 0, TaxFees: 1 } as const;
type TaxCalculation = keyof typeof TaxCalculationEnum;

/** Which service-fee choices the platform offers when a driver's freight is paid, and how the fee is worked out. */
class Tax {
  haveTax = false;
  noTax = false;
  /** Preselected when a settlement opens. */
  isNotTax = false;
  /** The service fee for the shipper that was asked about last, in percent; below 0 while none is known. */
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

  refreshTaxSetting() {
    const settings = BillReview.getSettingService();
    return Promise.all([
      this.modes.take(given(settings.getDriverTaxSetting()), ({ value }) => {
        const choices = asText(value);
        this.haveTax = choices.includes('2');
        this.noTax = choices.includes('1');
        if (this.noTax) this.isNotTax = true;
        else if (this.haveTax) this.isNotTax = false;
      }),
      this.calculations.take(given(settings.getTaxCalculation()), mode => {
        this.taxCalculation = TaxCalculationEnum[mode as TaxCalculation] ?? this.taxCalculation;
      }),
    ]);
  }

  /** Asks for the rate of a shipper. Tells whether it has come, and nobody has asked for another one since. */
  async getTaxRateByPlatform(orgCode: string, partnerId?: string | null) {
    if (!(await may({ uncertified: '当前企业未认证' }))) return false;
    const isNewest = this.rates.ask();
    const endLoading = Toast.loading('加载中···');
    const answer = await AuthApi.getEnterpriseService().getTaxRate(orgCode, partnerId ?? undefined);
    endLoading();
    if (isNewest())
      runInAction(() => {
        this.taxRateByPlatform = answer?.taxRate ?? -1;
      });
    return isNewest();
  }
}

export const TaxStore = new Tax();
