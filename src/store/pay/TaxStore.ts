import { makeAutoObservable, runInAction } from 'mobx';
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
  getDriverTaxSettingSuccess = false;
  getTaxCalculationSuccess = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  taxStoreSuccess() {
    return this.getDriverTaxSettingSuccess && this.getTaxCalculationSuccess;
  }

  /** Asks for what is still missing. */
  getTaxSetting() {
    if (!this.getDriverTaxSettingSuccess) this.getDriverTaxSetting();
    if (!this.getTaxCalculationSuccess) this.getTaxCalculation();
  }

  refreshTaxSetting() {
    this.getDriverTaxSetting();
    this.getTaxCalculation();
  }

  private async getDriverTaxSetting() {
    const setting = await BillReview.getSettingService()
      .getDriverTaxSetting()
      .catch(() => undefined);
    if (!setting) return;
    runInAction(() => {
      this.getDriverTaxSettingSuccess = true;
      this.haveTax = !!setting.value?.includes('2');
      this.noTax = !!setting.value?.includes('1');
      if (this.noTax) this.isNotTax = true;
      else if (this.haveTax) this.isNotTax = false;
    });
  }

  private async getTaxCalculation() {
    const mode = await BillReview.getSettingService()
      .getTaxCalculation()
      .catch(() => undefined);
    if (!mode) return;
    runInAction(() => {
      this.getTaxCalculationSuccess = true;
      this.taxCalculation = TaxCalculationEnum[mode as TaxCalculation] ?? this.taxCalculation;
    });
  }
}

export const TaxStore = new Tax();
