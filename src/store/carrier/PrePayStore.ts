import { makeAutoObservable } from 'mobx';
import type { PayType } from '../../api/bill/BankCardServiceProxy';
import type { PrePayInfo } from '../../api/bill/Dispatch';
import type { OilCard } from '../../api/bill/OilCardServiceProxy';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { ConsignmentDataFrom } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { type Fault, passes } from '../../model/checks/passes';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Toast } from '../../platform/Toast';
import { AuthStore } from '../auth/AuthStore';
import { ConsignmentPayStore } from '../pay/ConsignmentPayStore';
import { OilCardStore } from '../pay/OilCardStore';
import { DispathStore } from './DispathStore';
import { payNames } from './dispatchForm';

/** The payment page for the prepayment of a truck. The truck itself is in `DispathStore`. */
class PrePay {
  /** The way of an offline payment, such as cash. */
  paymentMode?: PayType = undefined;
  paymentTime = '';
  finance = '';
  remarks = '';
  /** The platform pays for the user. */
  isCheckAgree = false;
  private oilCard?: Partial<OilCard> = undefined;
  private showBankModal = () => {};

  constructor() {
    makeAutoObservable<this, 'showBankModal'>(this, { showBankModal: false }, { autoBind: true });
    AccountSession.onEnd(this.clearData);
  }

  /** The way of paying, as chosen in the dispatch form. */
  get payName() {
    return DispathStore.payName;
  }

  /** 0: balance. 1: oil card. 2: offline. */
  get payType() {
    return Math.max(payNames.indexOf(this.payName), 0);
  }

  /** Whether the platform can pay for the user in this way. */
  get canAskPlatform() {
    const digit = ['3', '4'][this.payType];
    return !!digit && LogisticsSettingStore.paymentSetting.includes(digit);
  }

  toggleAgree() {
    this.isCheckAgree = !this.isCheckAgree;
  }

  setPaymentMode(paymentMode: PayType) {
    this.paymentMode = paymentMode;
  }

  get oilCardBalance() {
    return this.oilCard?.cardBalance ?? 0;
  }

  /** `showBankModal` opens the choice for an offline payment. */
  init(showBankModal: () => void) {
    this.showBankModal = showBankModal;
    ConsignmentPayStore.getOfflineTypes();
    // An oil card has its own password, see `BankCardPwdHelper.checkPayPwd`.
    ConsignmentPayStore.setPayType(this.payName);
    if (this.payType === 1) this.getOilCard();
  }

  private getOilCard() {
    this.oilCard = undefined;
    return OilCardStore.getMyOilCard(DispathStore.dataSource.belong, card => {
      this.oilCard = card;
    });
  }

  /** The payment waits for the oil card. */
  async defaults() {
    if (this.payType === 1 && !this.oilCard) await this.getOilCard();
  }

  getCellData(): RowConfig<PrePay>[] {
    const { payType, paymentMode, paymentTime } = this;
    const account = {
      rowType: 'comPicker',
      select: '余额',
      editable: false,
      hideRow: payType !== 0,
    } as const;
    const ofOilCard = { rowType: 'input', editable: false, hideRow: payType !== 1 } as const;
    const isOnline = payType !== 2;
    return [
      { ...account, label: '付款账户', placeholder: '请选择银行卡' },
      { ...account, label: '收款账户', placeholder: '请选择收款账户' },
      {
        ...ofOilCard,
        label: '油卡余额(元)',
        initValue: this.oilCard === undefined ? '' : String(this.oilCardBalance),
      },
      { ...ofOilCard, label: '操作人', initValue: AuthStore.authData?.enterpriseDetail?.contact ?? '' },
      {
        rowType: 'picker',
        label: '付款方式',
        placeholder: '请选择付款方式',
        select: paymentMode?.label ?? '',
        // A function, as `init` may not have run yet.
        callBack: () => this.showBankModal(),
        hideRow: isOnline,
      },
      {
        rowType: 'comTime',
        label: '支付时间',
        name: 'paymentTime',
        placeholder: '请选择时间',
        select: paymentTime,
        format: 'YY-MM-DD HH:mm:SS',
        timeType: 's',
        hideRow: isOnline,
      },
      {
        rowType: 'input',
        label: '财务记账号',
        name: 'finance',
        placeholder: '请选择财务记账号',
        maxLength: 100,
        keyboardType: 'email-address',
        hideRow: isOnline,
      },
      {
        rowType: 'input',
        label: '备注',
        name: 'remarks',
        placeholder: '请输入备注',
        maxLength: 50,
        multiline: true,
        isChineseInput: true,
        hideRow: payType === 0,
      },
    ];
  }

  /** Checks the form. If something is wrong, a toast says so. */
  checkParam() {
    const { payType, isCheckAgree, oilCard, oilCardBalance, paymentMode, paymentTime } = this;
    const needsCard = payType === 1 && !isCheckAgree;
    const faults: Fault[] = [
      [needsCard && oilCard === undefined, '请等待数据获取完成'],
      [needsCard && !oilCard?.id, '当前油卡未开户!'],
      [needsCard && oilCardBalance <= 0, '余额不足请充值!'],
      [payType === 2 && !paymentMode?.label, '请选择付款方式!'],
      [payType === 2 && !paymentTime, '请选择支付时间!'],
    ];
    return passes(faults, Toast.info);
  }

  getPayWay() {
    return DispathStore.payWay;
  }

  getPayInfo(): PrePayInfo {
    const { paymentTime, finance, remarks, paymentMode, isCheckAgree } = this;
    return {
      dataFrom: ConsignmentDataFrom.APP,
      payWay: this.getPayWay(),
      splitPoint: DispathStore.arrivalNode.value as PrePayInfo['splitPoint'],
      payDate: paymentTime,
      bankTradeNo: finance,
      remark: remarks,
      payWayCode: paymentMode?.value,
      isNeedPlatformHelpPay: isCheckAgree,
    };
  }

  clearData() {
    this.oilCard = undefined;
    this.showBankModal = () => {};
    this.paymentMode = undefined;
    this.paymentTime = '';
    this.finance = '';
    this.remarks = '';
    this.isCheckAgree = false;
    ConsignmentPayStore.setPayType('');
  }
}

export const PrePayStore = new PrePay();
