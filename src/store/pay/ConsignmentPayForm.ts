import { compareStructural, makeAutoObservable, observableRef } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { PayType } from '../../api/bill/BankCardServiceProxy';
import type { OilCard } from '../../api/bill/OilCardServiceProxy';
import type { DriverProceeds } from '../../api/bill/PayServiceProxy';
import type {
  ConsignmentPayInput,
  ReceiverAccount,
  WaitPayConsignment,
} from '../../api/bill/SettleAccountServiceProxy';
import { PayCenter } from '../../api/PayCenter';
import { untold } from '../../api/Refusal';
import type { BalanceTypeEnum } from '../../enums/SharedEnums';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData } from '../../model/actions/DealData';
import type { Seen } from '../../model/actions/Seen';
import { passes } from '../../model/checks/passes';
import { difference, sum } from '../../model/format/arithmetic';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { named, whole } from '../../model/format/UnitTexts';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayStore, NO_OIL_CARD, payWays } from './ConsignmentPayStore';
import { NoTaxFeeCalculator, paidOf, TaxFeeCalculator } from './freightCalculators';
import { OilCardStore } from './OilCardStore';
import { receiversOf } from './receiversOf';
import { NO_TAX_RATE, TaxStore } from './TaxStore';

/** What changes when a freight is paid or corrected. */
const termsOf = (item: WaitPayConsignment) => {
  const { payStatus, realFee, increaseFee, reduceFee, damageFee } = item;
  return { payStatus, paid: paidOf(item), realFee, increaseFee, reduceFee, damageFee };
};

const CHANGED = '该运费已有变动，请核对后再支付';

/** What a freight can be counted by, as it is offered. */
export const balanceTypes: BalanceTypeEnum[] = ['load', 'sign', 'pricing'];

const NO_PAY_WAY = '无支付方式';

const { formatMoneyNumber: money } = NumberFormatRules;

/** The payment of one driver's freight, or of a part of it, while its screen is open. */
export class ConsignmentPayForm {
  /** By what the freight is counted. */
  balanceType: BalanceTypeEnum;
  /** Whether the service fee is paid too; nothing until that is chosen. */
  isTax?: boolean = undefined;
  /** The platform pays on the user's behalf. */
  isCheckAgree = false;
  /** What was typed in place of all that is left. */
  basePrice?: string = undefined;
  receiver?: ReceiverAccount = undefined;
  /** The card of the enterprise; nothing until it is known. */
  oilData?: Partial<OilCard> = undefined;
  /** What the receiver has got this month. */
  proceeds?: DriverProceeds = undefined;

  /** The way of an offline payment. */
  payMode?: PayType = undefined;
  paymentTime = '';
  financeNumber = '';
  remarks = '';

  isLeft = false;
  /** Ends when the account has come that is paid unless the user chooses another one, and the oil card that pays. */
  private accounts = Promise.resolve();
  private readonly answers = {
    receiver: new LatestAnswer(),
    driverCard: new LatestAnswer(),
    proceeds: new LatestAnswer(),
  };

  /** `offerOilCard` asks whether to open one for a driver who has none; `onPaid` renews what the opener shows. */
  constructor(
    public itemData: WaitPayConsignment,
    private readonly offerOilCard: (open: () => Promise<void>) => void,
    private readonly onPaid?: () => void,
  ) {
    const { calculateFeeType, taxValueMode } = itemData;
    this.balanceType = balanceTypes.includes(calculateFeeType) ? calculateFeeType : 'load';
    if (taxValueMode !== 'haveTax' && TaxStore.isNotTax) this.isTax = false;
    makeAutoObservable<this, 'accounts' | 'answers' | 'offerOilCard' | 'onPaid'>(
      this,
      {
        itemData: observableRef,
        receiver: observableRef,
        isLeft: false,
        accounts: false,
        answers: false,
        offerOilCard: false,
        onPaid: false,
      },
      { autoBind: true },
    );
    this.payType = LogisticsSettingStore.paymentMethod[0] ?? NO_PAY_WAY;
  }

  /** The chosen way of paying, as it is shown. The pay password follows it. */
  get payType() {
    return ConsignmentPayStore.payType;
  }
  private set payType(payType: string) {
    ConsignmentPayStore.setPayType(payType);
  }

  getPayWay() {
    return payWays[this.payType] ?? 'balance';
  }

  /** The buttons of one freight are locked together. */
  get subject() {
    return `pay/${this.itemData.feeId}`;
  }

  private get calculator() {
    const { isDirectAssign, taxValueMode } = this.itemData;
    const hasFee = this.isTax ?? (isDirectAssign && taxValueMode === 'haveTax');
    return hasFee ? TaxFeeCalculator : NoTaxFeeCalculator;
  }
  private get due() {
    return this.calculator.calculation(this.itemData, this.balanceType);
  }
  /** All that is due, without the fee. */
  get copeWith() {
    return this.due.net;
  }
  get payPrice() {
    return money(paidOf(this.itemData));
  }
  /** What is paid now, without the fee. */
  get actualPayment() {
    return this.basePrice ?? money(difference(this.copeWith, paidOf(this.itemData)));
  }
  set actualPayment(typed: string) {
    this.basePrice = typed;
  }
  /** The fee is taken on the whole freight, whatever was paid of it. */
  get tax() {
    if (this.basePrice === undefined) return this.due.fee;
    return this.isTax === false ? '0' : this.calculator.taxPrice(this.basePrice, paidOf(this.itemData));
  }
  get sumNumber() {
    return money(sum(this.actualPayment, this.tax));
  }

  get payName() {
    if (!this.receiver) return '';
    const { cardNumber, phone, holderName, isBelongtoDriver } = this.receiver;
    if (this.payType === '银行卡支付') return cardNumber ?? '';
    const names = (holderName ?? '') + (isBelongtoDriver ? '(司机本人账户)' : '');
    return [phone, names].filter(Boolean).join('  ');
  }
  get describe() {
    if (!this.proceeds) return '';
    const { walletAmount, offonlineAmount } = this.proceeds;
    return whole`该司机当月已收款：${this.payType === '线下支付' ? offonlineAmount : walletAmount}元`;
  }

  /** Loads what the chosen way of paying needs. */
  async load() {
    const { payType } = this;
    this.answers.receiver.forget();
    this.setReceiver(undefined);
    if (payType === '线下支付') {
      if (!ConsignmentPayStore.offlineTypes.length) await ConsignmentPayStore.getOfflineTypes();
    } else if (payWays[payType]) {
      const endLoading = Toast.loading('加载中...');
      await this.loadAccounts();
      endLoading();
    }
  }

  /** What a payment waits for. */
  defaults() {
    this.renewAccounts();
    return this.accounts.then(this.checkOilCard);
  }

  /** Whom the money goes to was asked without a line: asks again. */
  renewAccounts() {
    if (this.answers.receiver.failure) this.loadAccounts();
  }

  choosePayWay(payType: string) {
    if (this.isTax && payType === '电子油卡支付') {
      Toast.info('含服务费时不允许选择电子油卡支付!');
      this.payType = '';
      return;
    }
    // A card is always charged by the platform. A way that does not offer its help must not keep the tick.
    if (payType !== '余额支付') this.isCheckAgree = payType === '银行卡支付';
    this.payType = payType;
    this.payMode = undefined;
    this.paymentTime = '';
    this.financeNumber = '';
    this.load();
  }

  setBalanceType(balanceType: BalanceTypeEnum) {
    this.basePrice = undefined;
    this.balanceType = balanceType;
  }

  setPayMode(payMode: PayType) {
    this.payMode = payMode;
  }

  toggleAgree() {
    this.isCheckAgree = !this.isCheckAgree;
  }

  /** Why this freight cannot be paid with the fee, or without it. */
  private refusalOfWaybill(withFee: boolean) {
    const { isDirectAssign, taxValueMode } = this.itemData;
    if (withFee) return isDirectAssign ? '' : '非直发运单不允许操作服务费！';
    return taxValueMode === 'haveTax' ? '运单已经含服务费，不允许设置不含服务费！' : '';
  }
  private refusalOfPlatform(withFee: boolean) {
    const { haveTax, noTax, taxRateByPlatform } = TaxStore;
    if (!withFee) return noTax ? '' : '平台未开启不含服务费功能！';
    if (!haveTax) return '平台未开启含服务费功能！';
    return taxRateByPlatform >= 0 ? '' : NO_TAX_RATE;
  }

  checkTax(withFee: boolean) {
    const isRefused = this.refusalOfWaybill(withFee);
    if (isRefused) return Toast.info(isRefused);
    this.basePrice = undefined;
    const isOilCard = withFee && this.payType === '电子油卡支付';
    const refusal = this.refusalOfPlatform(withFee) || (isOilCard && '油卡支付不允许选择含服务费！');
    if (refusal) return Toast.info(refusal);
    this.isTax = withFee;
  }

  /** Nobody is asked for a choice when both answers would be refused. */
  private get mustChooseTax() {
    const isOpen = (withFee: boolean) => !this.refusalOfWaybill(withFee) && !this.refusalOfPlatform(withFee);
    return this.isTax === undefined && (isOpen(true) || isOpen(false));
  }

  setReceiver(account?: ReceiverAccount) {
    this.receiver = account;
    this.proceeds = undefined;
    this.getProceeds();
  }

  /** Takes the account that the user has chosen. */
  chooseReceiver(account: ReceiverAccount) {
    this.answers.receiver.forget();
    this.setReceiver(account);
    this.checkOilCard();
  }

  private loadAccounts() {
    const { driverId, belong } = this.itemData;
    const receiver = this.answers.receiver.take(receiversOf(this.getPayWay(), driverId, belong), accounts =>
      this.setReceiver(accounts.find(({ isDefaultReceiver }) => isDefaultReceiver)),
    );
    const ownCard = this.payType === '电子油卡支付' && this.getOilData();
    this.accounts = Promise.all([receiver, ownCard]).then(([isTaken]) => {
      if (isTaken) this.checkOilCard();
    });
    return this.accounts;
  }

  private getOilData() {
    return OilCardStore.getMyOilCard(this.itemData.belong, card => {
      this.oilData = card;
    });
  }

  /** Only a person's receipts are of interest. */
  private getProceeds() {
    const { receiver, itemData } = this;
    const isOffline = this.payType === '线下支付';
    const { cardType } = (isOffline ? itemData : receiver) ?? {};
    this.answers.proceeds.forget();
    if (cardType !== 'personal') return;
    const payeeId = isOffline ? itemData.driverId : receiver?.receiverId;
    const proceeds = BillReview.getPayServiceProxy().getDriverProceedsStatistic(payeeId);
    this.answers.proceeds.take(proceeds, answer => {
      this.proceeds = answer;
    });
  }

  /** An oil card pays from that of the company to that of the driver, who is offered one where he has none. */
  checkOilCard() {
    if (this.isLeft || this.payType !== '电子油卡支付' || !this.oilData) return;
    if (this.oilData.status !== 'valid') return Toast.info(NO_OIL_CARD);
    const { driverId, belong } = this.itemData;
    const ownerId = this.receiver?.receiverId ?? driverId;
    const wallet = PayCenter.getWalletService().getWalletInfo(ownerId, 'oilcard', belong, 'driverSettle');
    this.answers.driverCard.take(wallet, answer => {
      if (answer === null && !this.isLeft && this.payType === '电子油卡支付')
        this.offerOilCard(() =>
          ConsignmentPayStore.createDriverOilCard(ownerId, belong, () => {
            if (!this.receiver && !this.isLeft) this.loadAccounts();
          }),
        );
    });
  }

  /** Tells whether the payment may be made, and says why not. */
  checkParame() {
    const { payType, oilData, payMode, receiver } = this;
    const price = Number(this.actualPayment);
    const isOffline = payType === '线下支付';
    const isOilCard = payType === '电子油卡支付';
    if (isOilCard && oilData === undefined) this.getOilData();
    return passes([
      [this.mustChooseTax, '请选择是否含服务费!'],
      [!payWays[payType], '请选择支付方式!'],
      [!(price > 0 && price < 50_000), '运费范围必须大于0且小于5万'],
      [isOffline && !payMode, '请选择付款方式'],
      [isOffline && !this.paymentTime, '请选择支付时间'],
      [isOffline && !this.financeNumber, '请输入财务记账号'],
      [!isOffline && !isOilCard && !receiver?.bankId, '请选择收款账户'],
      [payType === '银行卡支付' && !this.isCheckAgree, '银行卡支付必须为平台付款'],
      [isOilCard && oilData === undefined, '请等待数据获取完成'],
      [isOilCard && oilData?.status !== 'valid', NO_OIL_CARD],
      [isOilCard && !this.payName, '请选择收款银行卡'],
    ]);
  }

  getParame(): ConsignmentPayInput {
    const { receiver } = this;
    return {
      feeId: this.itemData.feeId,
      calculateFeeType: this.balanceType,
      payWay: this.getPayWay(),
      receivableFee: Number(this.copeWith),
      payMoney: Number(this.actualPayment),
      payWayCode: this.payMode?.value,
      payDate: this.paymentTime,
      bankTradeNo: this.financeNumber,
      remark: this.remarks,
      isNeedPlatformHelpPay: this.isCheckAgree,
      reveiverCardId: receiver?.bankId,
      realReceiverId: receiver?.receiverId,
      realReceiverName: receiver?.holderName ?? '',
      realReceiverPhone: receiver?.phone ?? '',
      isContainTax: !!this.isTax,
      taxMoney: Number(this.tax),
    };
  }

  /**
   * What the user pays: a colleague may have paid a part of it since, or the platform have corrected it. So may he himself
   * with a payment of which no answer has told: nobody can tell the two apart but him.
   */
  seen(): Seen<object> {
    let now = this.itemData;
    return {
      record: termsOf(now),
      read: async () => {
        now = await this.readAgain();
        return termsOf(now);
      },
      differs: () => {
        this.renew(now);
        Toast.info(CHANGED);
        return undefined;
      },
    };
  }

  pay(): DealData<{ redirectUrl?: string }> {
    const input = this.getParame();
    /** Another payment may stand in the form by the time an answer comes. */
    const isShown = () => !this.isLeft && compareStructural(input, this.getParame());
    const tellUnpaid = () => Toast.info(`${this.whose}尚未支付，请重新支付`);
    Toast.loading('加载中...');
    return {
      requestPromise: () => BillReview.getSettleAccountService().submitConsignmentPay(input),
      dealResponse: answer => {
        if (!answer?.redirectUrl) return this.notePaid(input, isShown());
        Toast.hideLoading();
        if (!isShown()) tellUnpaid();
      },
      goesOn: answer => !!answer?.redirectUrl && isShown(),
      leadOn: answer => {
        if (!isShown()) return answer?.redirectUrl ? tellUnpaid() : undefined;
        const leave = () => Router.popTo('SettlementTab');
        if (!answer?.redirectUrl) return leave();
        Router.push('CommonWebPage', {
          url: answer.redirectUrl,
          title: '单车结算',
          callBack: () => {
            ActionLocks.settle(this.subject);
            this.notePaid(input, true);
            leave();
          },
        });
      },
    };
  }

  private async readAgain() {
    const { plateNumber, feeId } = this.itemData;
    const { items } = await BillReview.getSettleAccountService().getWaitPayConsignmentList(
      'none',
      plateNumber,
      undefined,
      undefined,
      0,
      1000,
    );
    const now = items.find(item => item.feeId === feeId);
    if (!now) throw untold('暂时无法核对该运费，请稍后再试');
    return now;
  }

  /** The sum is typed anew: neither the old one nor all that is left is what the user has answered. */
  private renew(itemData: WaitPayConsignment, typed = '') {
    this.itemData = itemData;
    this.basePrice = typed;
    this.getProceeds();
  }

  private get whose() {
    const { driverName, plateNumber } = this.itemData;
    return `${named(driverName, plateNumber)}的运费`;
  }

  private notePaid({ payWay, payMoney }: ConsignmentPayInput, isShown: boolean) {
    if (payWay === 'oilcard') OilCardStore.refreshOilCard();
    this.onPaid?.();
    Toast.success(isShown ? '支付成功!' : `${this.whose}${payMoney}元支付成功!`);
    // The next part may stand in the form already.
    if (!isShown && !this.isLeft)
      this.readAgain().then(
        now => this.renew(now, this.basePrice),
        () => {},
      );
  }

  /** Late answers reach nobody any more, and the next password is that of a wallet again. */
  leave() {
    this.isLeft = true;
    for (const answer of Object.values(this.answers)) answer.forget();
    this.payType = '';
  }
}
