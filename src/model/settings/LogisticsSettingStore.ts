import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { ProcessSettingItem } from '../../api/bill/ConsignmentServiceProxy';
import { asText } from './asText';
import { Setting } from './Setting';

/** The choices of a setting that holds several, each with its digit, in the order in which they are offered. */
const paymentMethods = { 余额支付: '3', 银行卡支付: '5', 电子油卡支付: '4', 线下支付: '2' };
const taxModes = { 含服务费: '2', 不含服务费: '1' };

type Key =
  | 'AuthTypeForShipper'
  | 'AuthTypeForShipperAndCarrier'
  | 'AuthTypeForCarrier'
  | 'AuthTypeForNaturalPerson'
  | 'StartedAgreementItem'
  | 'ReceivingIdCard'
  | 'IsShortAreaRequired'
  | 'PaymentMethod'
  | 'IsAcceptanceCodeMust'
  | 'SourceOrderTaxValMode'
  | 'BehalfOfPayMode';

/** Where the platform says nothing, every kind of certification is offered. */
const defaults: Partial<Record<Key, string>> = {
  AuthTypeForShipper: '1',
  AuthTypeForShipperAndCarrier: '1',
  AuthTypeForCarrier: '1',
  AuthTypeForNaturalPerson: '1',
};

/** What the platform offers in logistics. A change that it announces shows at once. */
class LogisticsSetting {
  acceptance: Partial<ProcessSettingItem> = {};
  loadable: Partial<ProcessSettingItem> = {};

  private values = defaults;

  readonly setting = new Setting(
    'Logistics',
    () => BillReview.getSettingService().getLogisticsSetting(),
    answer => {
      const items = (answer?.items ?? []).filter(Boolean);
      this.values = {
        ...defaults,
        ...Object.fromEntries(items.map(({ key, value }) => [key, asText(value)])),
      };
    },
  );
  readonly steps = new Setting(
    'Process',
    () => BillReview.getConsignmentService().getProcessSetting(),
    answer => {
      for (const item of answer?.items ?? []) {
        if (item?.currentStatus === 'acceptance') this.acceptance = item;
        if (item?.currentStatus === 'loadable') this.loadable = item;
      }
    },
  );

  constructor() {
    makeAutoObservable(this, { setting: false, steps: false }, { autoBind: true });
  }

  isOn(key: Key) {
    return this.values[key] === '1';
  }

  /** The goods-entrustment contract is switched on. */
  get hasAgreement() {
    return this.holds('StartedAgreementItem', '5');
  }
  /** A receiving unit needs an id-card number. */
  get isShowIdCardNo() {
    return this.isOn('ReceivingIdCard');
  }
  /** Addresses need an abbreviation. */
  get isShowShortArea() {
    return this.isOn('IsShortAreaRequired');
  }
  get paymentMethod() {
    return this.labels('PaymentMethod', paymentMethods);
  }
  get haveTaxList() {
    return this.labels('SourceOrderTaxValMode', taxModes);
  }
  get haveSourceTax() {
    return this.holds('SourceOrderTaxValMode', taxModes.含服务费);
  }
  get notSourceTax() {
    return this.holds('SourceOrderTaxValMode', taxModes.不含服务费);
  }
  /** How a freight may be paid on behalf of others. */
  get paymentSetting() {
    return this.values.BehalfOfPayMode ?? '';
  }

  getServerConfig() {
    return this.setting.load();
  }

  getProcessSetting() {
    return this.steps.load();
  }

  /** A digit counts wherever it stands. */
  private holds(key: Key, digit: string) {
    return !!this.values[key]?.includes(digit);
  }

  private labels(key: Key, choices: Record<string, string>) {
    return Object.keys(choices).filter(label => this.holds(key, choices[label]));
  }
}

export const LogisticsSettingStore = new LogisticsSetting();
