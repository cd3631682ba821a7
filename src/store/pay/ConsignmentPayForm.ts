import { makeAutoObservable, observableRef } from 'mobx';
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
import type { BalanceTypeEnum } from '../../enums/SharedEnums';
import { ActionLocks } from '../../model/actions/ActionLocks';
import type { DealData, Once } from '../../model/actions/DealData';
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
import { payment } from './payment';
import { readFreight, stateOfFreight } from './readFreight';
import { receiversOf } from './receiversOf';
import { NO_TAX_RATE, TaxStore } from './TaxStore';

/** The fields that a payment or a correction by the platform changes. */
const termsOf = (item: WaitPayConsignment) => {
  const { payStatus, realFee, increaseFee, reduceFee, damageFee } = item;
  return { payStatus, paid: paidOf(item), realFee, increaseFee, reduceFee, damageFee };
};

/** The freight is counted by loaded weight, by signed weight, or is a fixed price. */
export const balanceTypes: BalanceTypeEnum[] = ['load', 'sign', 'pricing'];

const NO_PAY_WAY = '无支付方式';

const { formatMoneyNumber: money } = NumberFormatRules;

/** The form that pays the freight of one driver, or a part of it. */
export class ConsignmentPayForm {
  balanceType: BalanceTypeEnum;
  /** Whether the service fee is paid too. Undefined until the user chooses. */
  isTax?: boolean = undefined;
  /** For each way of paying, whether the platform pays for the user. It always makes the payments from bank cards. */
  private readonly byPlatform: Record<string, boolean> = { 银行卡支付: true };
  /** The amount that the user typed. Undefined: all that is still due is paid. */
  basePrice?: string = undefined;
  receiver?: ReceiverAccount = undefined;
  /** The person whom the user has chosen. */
  private payeeId = '';
  /** The accounts that the user has chosen, by way of paying. */
  private readonly bankIds: Record<string, string> = {};
  /** The oil card of the enterprise. Undefined until it is loaded. */
  oilData?: Partial<OilCard> = undefined;
  /** The receiver's income of this month. */
  proceeds?: DriverProceeds = undefined;

  /** The way of an offline payment, such as cash. */
  payMode?: PayType = undefined;
  paymentTime = '';
  financeNumber = '';
  remarks = '';

  isLeft = false;
  private readonly here = Router.here();
  /** Ends when the receiving account and the oil card are loaded. */
  private accounts = Promise.resolve();
  private readonly answers = {
    receiver: new LatestAnswer(),
    driverCard: new LatestAnswer(),
    proceeds: new LatestAnswer(),
  };

  /**
   * `offerOilCard` asks whether to open an oil card for the driver. `onPaid` refreshes the page that opened this
   * form. If a part is left to pay, `now` is undefined.
   */
  constructor(
    public itemData: WaitPayConsignment,
    private readonly offerOilCard: (open: () => Promise<void>) => void,
    private readonly onPaid?: (now?: 'paid' | 'paying') => void,
  ) {
    const { calculateFeeType, taxValueMode } = itemData;
    this.balanceType = balanceTypes.includes(calculateFeeType) ? calculateFeeType : 'load';
    if (taxValueMode !== 'haveTax' && TaxStore.isNotTax) this.isTax = false;
    makeAutoObservable<this, 'here' | 'accounts' | 'answers' | 'offerOilCard' | 'onPaid'>(
      this,
      {
        itemData: observableRef,
        receiver: observableRef,
        isLeft: false,
        here: false,
        accounts: false,
        answers: false,
        offerOilCard: false,
        onPaid: false,
      },
      { autoBind: true },
    );
    this.payType = LogisticsSettingStore.paymentMethod[0] ?? NO_PAY_WAY;
  }

  /** It is stored in `ConsignmentPayStore`, because the check of the pay password depends on it. */
  get payType() {
    return ConsignmentPayStore.payType;
  }
  private set payType(payType: string) {
    ConsignmentPayStore.setPayType(payType);
  }

  /** The platform pays for the user. */
  get isCheckAgree() {
    return !!this.byPlatform[this.payType];
  }
  set isCheckAgree(isAsked: boolean) {
    this.byPlatform[this.payType] = isAsked;
  }

  getPayWay() {
    return payWays[this.payType] ?? 'balance';
  }

  /** All buttons that pay this freight share one lock. */
  get subject() {
    return `pay/${this.itemData.feeId}`;
  }

  /** Until the user has chosen, the fee counts as agreed for the waybill. */
  private get hasFee() {
    const { isDirectAssign, taxValueMode } = this.itemData;
    return this.isTax ?? (!!isDirectAssign && taxValueMode === 'haveTax');
  }
  private get calculator() {
    return this.hasFee ? TaxFeeCalculator : NoTaxFeeCalculator;
  }
  private get due() {
    return this.calculator.calculation(this.itemData, this.balanceType);
  }
  /** The whole freight, without the service fee. */
  get copeWith() {
    return this.due.net;
  }
  get payPrice() {
    return money(paidOf(this.itemData));
  }
  /** The amount that is still due, without the service fee. */
  private get rest() {
    return money(difference(this.copeWith, paidOf(this.itemData)));
  }
  /** The amount of this payment, without the service fee. */
  get actualPayment() {
    return this.basePrice ?? this.rest;
  }
  set actualPayment(typed: string) {
    this.basePrice = typed;
  }
  /** The service fee counts for the whole freight, so the parts paid before matter. */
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

  /** Loads the data for the chosen way of paying. */
  async load() {
    const { payType } = this;
    this.answers.receiver.forget();
    this.setReceiver(undefined);
    if (payType === '线下支付') {
      if (!ConsignmentPayStore.offlineTypes.length) await ConsignmentPayStore.getOfflineTypes();
    } else if (payWays[payType]) await this.loadAccounts().finally(Toast.loading('加载中...'));
  }

  /** A payment waits for these defaults, see `SubmitButton`. */
  defaults() {
    this.renewAccounts();
    return this.accounts.then(this.checkOilCard);
  }

  /** Loads the receiving account again if that has failed. */
  renewAccounts() {
    if (this.answers.receiver.failure) this.loadAccounts();
  }

  choosePayWay(payType: string) {
    if (payType === this.payType) return;
    if (this.isTax && payType === '电子油卡支付') {
      Toast.info('含服务费时不允许选择电子油卡支付!');
      this.payType = '';
      return;
    }
    this.payType = payType;
    this.payMode = undefined;
    this.paymentTime = '';
    this.financeNumber = '';
    this.load();
  }

  setBalanceType(balanceType: BalanceTypeEnum) {
    const due = this.copeWith;
    this.balanceType = balanceType;
    if (this.copeWith !== due) this.basePrice = undefined;
  }

  setPayMode(payMode: PayType) {
    this.payMode = payMode;
  }

  toggleAgree() {
    this.isCheckAgree = !this.isCheckAgree;
  }

  /** The reason why this freight cannot be paid with the service fee, or without it. */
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
    const isOilCard = withFee && this.payType === '电子油卡支付';
    const refusal = this.refusalOfPlatform(withFee) || (isOilCard && '油卡支付不允许选择含服务费！');
    if (refusal) return Toast.info(refusal);
    this.isTax = withFee;
  }

  /** If both choices are refused, the user need not choose. */
  private get mustChooseTax() {
    const isOpen = (withFee: boolean) => !this.refusalOfWaybill(withFee) && !this.refusalOfPlatform(withFee);
    return this.isTax === undefined && (isOpen(true) || isOpen(false));
  }

  setReceiver(account?: ReceiverAccount) {
    this.receiver = account;
    this.proceeds = undefined;
    this.getProceeds();
  }

  chooseReceiver(account: ReceiverAccount) {
    this.answers.receiver.forget();
    this.payeeId = account.receiverId;
    this.bankIds[this.payType] = account.bankId;
    this.setReceiver(account);
    this.checkOilCard();
  }

  /** The chosen person stays the receiver. If he has no account for this way of paying, the user must choose again. */
  private receiverAmong(accounts: ReceiverAccount[]) {
    const { payeeId, bankIds, payType } = this;
    const chosenId = bankIds[payType];
    const own = accounts.filter(({ receiverId }) => !payeeId || receiverId === payeeId);
    return (
      own.find(({ bankId }) => chosenId && bankId === chosenId) ??
      own.find(({ isDefaultReceiver }) => isDefaultReceiver) ??
      (payeeId ? own[0] : undefined)
    );
  }

  private loadAccounts() {
    const { driverId, belong } = this.itemData;
    const receiver = this.answers.receiver.take(receiversOf(this.getPayWay(), driverId, belong), accounts =>
      this.setReceiver(this.receiverAmong(accounts)),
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

  /** The monthly income matters only for persons, not for companies. */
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

  /** The money goes from the company's oil card to the driver's. If the driver has none, the app offers to open one. */
  checkOilCard() {
    if (this.isLeft || this.payType !== '电子油卡支付' || !this.oilData) return;
    if (this.oilData.status !== 'valid') return Toast.info(NO_OIL_CARD);
    const { belong } = this.itemData;
    const ownerId = this.cardOwner;
    const wallet = PayCenter.getWalletService().getWalletInfo(ownerId, 'oilcard', belong, 'driverSettle');
    this.answers.driverCard.take(wallet, answer => {
      if (answer !== null || this.isLeft || this.payType !== '电子油卡支付') return;
      // The user may be about to choose another person. The question does not name him.
      this.here.lead(() => {
        if (ownerId !== this.cardOwner) return;
        this.offerOilCard(() =>
          ConsignmentPayStore.createDriverOilCard(ownerId, belong, () => {
            if (!this.receiver && !this.isLeft) this.loadAccounts();
          }),
        );
      });
    });
  }

  private get cardOwner() {
    // If the chosen person has no card, there is no receiver.
    return this.receiver?.receiverId || this.payeeId || this.itemData.driverId;
  }

  /** Checks the form. If something is wrong, a toast says so. */
  checkParame() {
    const { payType, oilData, payMode, receiver } = this;
    const price = Number(this.actualPayment);
    const isOffline = payType === '线下支付';
    const isOilCard = payType === '电子油卡支付';
    if (isOilCard && oilData === undefined) this.getOilData();
    return passes([
      [this.mustChooseTax, '请选择是否含服务费!'],
      [!payWays[payType], '请选择支付方式!'],
      [!LogisticsSettingStore.paymentMethod.includes(payType), '系统未开启此支付方式!'],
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

  once(): Once {
    const { actualPayment, payPrice } = this;
    return {
      // A user may type 928, and a new form fills in 928.00.
      name: `支付${Number(actualPayment)}元`,
      newest: async () => (Number(payPrice) ? `已付${payPrice}元` : undefined),
    };
  }

  /**
   * The freight as the user sees it. A colleague may have paid a part since, or the platform may have corrected it. A
   * payment by the user himself may also have arrived, although its answer was lost. So he is asked before he pays more.
   */
  seen(): Seen<object> {
    let now = this.itemData;
    return {
      record: termsOf(now),
      read: async () => {
        now = await readFreight(this.itemData);
        return termsOf(now);
      },
      follow: () => {
        if (now.canPay) return this.follow(now);
        this.onPaid?.('paying');
        Router.popTo('SettlementTab');
        Toast.info(stateOfFreight(now));
        return undefined;
      },
    };
  }

  pay(): DealData<{ redirectUrl?: string }> {
    const input = this.getParame();
    Toast.loading('加载中...');
    return payment({
      subject: this.subject,
      requestPromise: () => BillReview.getSettleAccountService().submitConsignmentPay(input),
      tellPaid: () => this.notePaid(input),
      tellUnpaid: () => Toast.info(`${this.whose}尚未支付，请重新支付`),
      goOn: () => Router.popTo('SettlementTab'),
    });
  }

  /** Shows the changed freight, and asks whether to pay the amount that now stands in the form. */
  private follow(itemData: WaitPayConsignment) {
    const paid = difference(paidOf(itemData), paidOf(this.itemData));
    this.itemData = itemData;
    this.getProceeds();
    // If the user has not typed an amount, it is what is left. That may be nothing now.
    if (!this.checkParame()) return;
    const [news, again] = Number(paid) > 0 ? [`刚刚已付${money(paid)}元`, '再'] : ['已有变动', ''];
    return { content: `该运费${news}，剩余应付${this.rest}元，是否${again}${this.once().name}？` };
  }

  private get whose() {
    const { driverName, plateNumber } = this.itemData;
    return `${named(driverName, plateNumber)}的运费`;
  }

  private notePaid({ payWay, payMoney, receivableFee, isNeedPlatformHelpPay }: ConsignmentPayInput) {
    if (payWay === 'oilcard') OilCardStore.refreshOilCard();
    const rest = difference(receivableFee, paidOf(this.itemData), payMoney);
    // The platform pays some time later.
    this.onPaid?.(isNeedPlatformHelpPay ? 'paying' : Number(rest) <= 0 ? 'paid' : undefined);
    // When a late answer comes, the user may already be typing the next payment.
    const isShown = !this.isLeft && !ActionLocks.isOverdue(this.subject);
    Toast.success(isShown ? '支付成功!' : `${this.whose}${payMoney}元支付成功!`);
  }

  /** Ignores late answers. Clears `payType`, so that the next password check is for a wallet again. */
  leave() {
    this.isLeft = true;
    for (const answer of Object.values(this.answers)) answer.forget();
    this.payType = '';
  }
}
