import { makeAutoObservable } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import { asText } from './asText';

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
] as const;

type Key = (typeof keys)[number];

/** Switches and limits that the platform sets for everybody. The stores that follow them read them here. */
class BusinessSettingStore {
  private values: Partial<Record<Key, string>> = {};

  private readonly loads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'loads'>(this, { loads: false }, { autoBind: true });
  }

  /** A switch is on only when its text is exactly "1". */
  isOn(key: Key) {
    return this.values[key] === '1';
  }

  text(key: Key) {
    return this.values[key] ?? '';
  }

  get isLoaded() {
    return this.loads.isAnswered;
  }

  /** Reads all settings at once; unless every one arrives, the earlier values stay. */
  initSetting() {
    const service = BillReview.getSettingService();
    const requests = keys.map(key => service.getSettingByTop('业务设置', key));
    return this.loads.take(Promise.all(requests), answers => {
      this.values = Object.fromEntries(keys.map((key, index) => [key, asText(answers[index])]));
    });
  }
}

export const BusinessSettings = new BusinessSettingStore();
