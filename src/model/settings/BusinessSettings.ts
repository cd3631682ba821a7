import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import { asText } from './asText';
import { Setting } from './Setting';

/** What the form of a truck starts with. */
const prepayment = ['AdvancePayOpened', 'AdvancePayTransferNode'] as const;

/** The platform's business settings: the value of each key, as text. */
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

/** Switches and limits that the platform sets for everybody. The stores that follow them read them here. */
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

  /** A switch is on only when its text is exactly "1". */
  isOn(key: Key) {
    return this.values[key] === '1';
  }

  text(key: Key) {
    return this.values[key] ?? '';
  }

  /** Asks for the newest value of one key. */
  renew(key: Key) {
    return this.settings[keys.indexOf(key)].load();
  }

  initSetting() {
    return Promise.all(this.settings.map(({ load }) => load()));
  }
}

export const BusinessSettings = new BusinessSettingStore();
