import { makeAutoObservable, runInAction } from 'mobx';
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

  /** Reads all settings at once; unless every one arrives, the earlier values stay. */
  async initSetting() {
    const isCurrent = this.loads.ask();
    const service = BillReview.getSettingService();
    const answers = await Promise.all(keys.map(key => service.getSettingByTop('业务设置', key))).catch(
      () => undefined,
    );
    if (!answers || !isCurrent()) return;
    runInAction(() => {
      this.values = Object.fromEntries(keys.map((key, index) => [key, asText(answers[index])]));
    });
  }
}

export const BusinessSettings = new BusinessSettingStore();
