import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';

/** By which formula the platform's service fee is worked out. */
export const TaxCalculationEnum = { ServiceFeesandTaxFees: 0, TaxFees: 1 } as const;
type TaxCalculation = keyof typeof TaxCalculationEnum;

/** Which service-fee choices the platform offers when a driver's freight is paid, and how the fee is worked out. */
class Tax {
  haveTax = false;
  noTax = false;
  /** Preselected when a settlement opens. */
  isNotTax = false;
  taxCalculation: number = TaxCalculationEnum.ServiceFeesandTaxFees;
  private readonly modes = new LatestAnswer();
  private readonly calculations = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'modes' | 'calculations'>(
      this,
      { modes: false, calculations: false },
      { autoBind: true },
    );
  }

  taxStoreSuccess() {
    return this.modes.isAnswered && this.calculations.isAnswered;
  }

  refreshTaxSetting() {
    const settings = BillReview.getSettingService();
    return Promise.all([
      this.modes.take(settings.getDriverTaxSetting(), setting => {
        this.haveTax = !!setting?.value?.includes('2');
        this.noTax = !!setting?.value?.includes('1');
        if (this.noTax) this.isNotTax = true;
        else if (this.haveTax) this.isNotTax = false;
      }),
      this.calculations.take(settings.getTaxCalculation(), mode => {
        this.taxCalculation = TaxCalculationEnum[mode as TaxCalculation] ?? this.taxCalculation;
      }),
    ]);
  }
}

export const TaxStore = new Tax();
