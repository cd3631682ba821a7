import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import { asText } from './asText';
import { Setting } from './Setting';
import { type BusinessKey, businessKeys } from './SettingName';

/** The keys for the prepayment in the dispatch form. */
const prepayment = ['AdvancePayOpened', 'AdvancePayTransferNode'] as const;

/** Switches and limits that the platform sets for all users. */
class BusinessSettingStore {
  private values: Partial<Record<BusinessKey, string>> = {};

  readonly settings = businessKeys.map(
    key =>
      new Setting(
        key,
        () => {
          const service = BillReview.getSettingService();
          const ask = (prepayment as readonly BusinessKey[]).includes(key)
            ? service.getSetting
            : service.getSettingByTop;
          return ask('业务设置', key);
        },
        value => {
          this.values[key] = asText(value);
        },
      ),
  );

  constructor() {
    makeAutoObservable(this, { settings: false }, { autoBind: true });
  }

  /** Only "1" means on. */
  isOn(key: BusinessKey) {
    return this.values[key] === '1';
  }

  text(key: BusinessKey) {
    return this.values[key] ?? '';
  }

  renew(key: BusinessKey) {
    return this.settings[businessKeys.indexOf(key)].load();
  }

  initSetting() {
    return Promise.all(this.settings.map(({ load }) => load()));
  }
}

export const BusinessSettings = new BusinessSettingStore();
