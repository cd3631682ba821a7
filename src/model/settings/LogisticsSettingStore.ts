import { makeAutoObservable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { ProcessSettingItem } from '../../api/bill/ConsignmentServiceProxy';
import { asText } from './asText';
import { Setting } from './Setting';

/** Some settings contain several choices, with one digit for each. The screens show them in this order. */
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

/** If the platform sets nothing, all kinds of certification are available. */
const defaults: Partial<Record<Key, string>> = {
  AuthTypeForShipper: '1',
  AuthTypeForShipperAndCarrier: '1',
  AuthTypeForCarrier: '1',
  AuthTypeForNaturalPerson: '1',
};

/** The platform's logistics settings. */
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
      if (!answer) Object.assign(this, { acceptance: {}, loadable: {} });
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

  /** The contract for entrusted goods is on. */
  get hasAgreement() {
    return this.holds('StartedAgreementItem', '5');
  }
  /** A receiving unit must have an ID number. */
  get isShowIdCardNo() {
    return this.isOn('ReceivingIdCard');
  }
  /** Addresses must have a short name. */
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
  /** The ways of paying in which the platform can pay for the user, as digits. */
  get paymentSetting() {
    return this.values.BehalfOfPayMode ?? '';
  }

  getServerConfig() {
    return this.setting.load();
  }

  getProcessSetting() {
    return this.steps.load();
  }

  private holds(key: Key, digit: string) {
    return !!this.values[key]?.includes(digit);
  }

  private labels(key: Key, choices: Record<string, string>) {
    return Object.keys(choices).filter(label => this.holds(key, choices[label]));
  }
}

export const LogisticsSettingStore = new LogisticsSetting();
