import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import { asText } from './asText';
import { Setting } from './Setting';

/** The keys for the prepayment in the dispatch form. */
const prepayment = ['AdvancePayOpened', 'AdvancePayTransferNode'] as const;

/** The keys of the platform's business settings. */
const keys = [
  'CarLoadUpper',
  'DriverIcOrBzAudit',
  'CarIcOrBzAudit',
  'ValidTotalMass',
  'ProjectManager',
  'DirverStatement',
  'CustomStatisticsName',
  'CustomStatisticsFields',
  'DriverScrambleAppointment',
  'DesensitizationData',
  'DriverExpired',
  ...prepayment,
] as const;

type Key = (typeof keys)[number];

/** Switches and limits that the platform sets for all users. */
class BusinessSettingStore {
  private values: Partial<Record<Key, string>> = {};

  readonly settings = keys.map(
    key =>
      new Setting(
        key,
        () => {
          const service = BillReview.getSettingService();
          const ask = (prepayment as readonly Key[]).includes(key)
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
  isOn(key: Key) {
    return this.values[key] === '1';
  }

  text(key: Key) {
    return this.values[key] ?? '';
  }

  renew(key: Key) {
    return this.settings[keys.indexOf(key)].load();
  }

  initSetting() {
    return Promise.all(this.settings.map(({ load }) => load()));
  }
}

export const BusinessSettings = new BusinessSettingStore();
