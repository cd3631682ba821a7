import { makeAutoObservable, observableRef } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import { BillReview } from '../../api/BillReview';
import type { DispatchAnswer, PrePayInfo } from '../../api/bill/Dispatch';
import { mustExist } from '../../api/mustExist';
import { PayCenter } from '../../api/PayCenter';
import { silently } from '../../api/silently';
import type { ModalConfig } from '../../components/dialogs/ModalConfig';
import type { ContainerLine } from '../../components/forms/CommonRow/ContainerItem';
import type { SettleAccountPayWayEnum } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import type { DealData, Once } from '../../model/actions/DealData';
import { FilledIn } from '../../model/FilledIn';
import { balanceTotal, type PricedLoad } from '../../model/format/balanceTotal';
import { named, withUnit } from '../../model/format/UnitTexts';
import { BusinessSettings } from '../../model/settings/BusinessSettings';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayStore, NO_OIL_CARD, oilCardOffer, payWays } from '../pay/ConsignmentPayStore';
import { PayStore } from '../pay/PayStore';
import { certificateExpired } from './certificateExpired';
import type { DispatchInterface } from './DispatchInterface';
import { DispatchSending } from './DispatchSending';
import { dispatchBody } from './dispatchBody';
import { type DispatchedOrder, type DispatchForm, emptyForm } from './dispatchForm';
import { TruckAndDriver } from './TruckAndDriver';

const carInfo = ({ plateNumber, carryCapacity }: Partial<DispatchCar>) =>
  plateNumber ? `${plateNumber}  ${withUnit(carryCapacity, '吨')}`.trim() : '';

/** 1: for a goods source. 2: for a carrier order. 3: to replace a truck with a problem. */
export type CallType = 1 | 2 | 3;

/** The form that sends one truck: driver, car, load and price. All dispatch screens share it. */
class Dispath implements DispatchForm {
  dataSource = emptyForm().dataSource;
  selectDriver = emptyForm().selectDriver;
  selectCar = emptyForm().selectCar;
  selectTruck = emptyForm().selectTruck;
  unitPrice = '';
  weight = '';
  totlePrice = '';
  isAdd = false;
  isAllSent = false;
  isCar = true;
  isPrePay = false;
  arrivalNode = emptyForm().arrivalNode;
  preMoney = '';
  payName = emptyForm().payName;
  comment = '';
  containerList = emptyForm().containerList;
  driverProceedsOutput = emptyForm().driverProceedsOutput;

  dispathInterface?: DispatchInterface;
  private askAbout = (_driverId: string, _question: ModalConfig) => {};
  private clearContainer = () => {};
  private readonly answers = {
    dataSource: new LatestAnswer(),
    isPrePay: new LatestAnswer(),
    arrivalNode: new LatestAnswer(),
    driverProceedsOutput: new LatestAnswer(),
  };
  private readonly filledIn = new FilledIn();
  private readonly pair = new TruckAndDriver(this, () => this.meetDriver());
  private readonly sending = new DispatchSending(this);

  ChooseDriver = this.pair.openDrivers;
  ChooseCar = this.pair.openCars;
  chooseBack = this.pair.chooseDriver;
  chooseCarBack = this.pair.chooseCar;
  clearDriver = this.pair.clearDriver;
  clearCar = this.pair.clearCar;
  getDrivers = this.pair.findDriver;
  getTrucks = this.pair.findCar;

  constructor() {
    makeAutoObservable<this, 'askAbout' | 'clearContainer' | 'answers' | 'pair' | 'sending'>(
      this,
      {
        dataSource: observableRef,
        selectDriver: observableRef,
        selectCar: observableRef,
        selectTruck: observableRef,
        dispathInterface: false,
        askAbout: false,
        clearContainer: false,
        answers: false,
        pair: false,
        sending: false,
      },
      { autoBind: true },
    );
    AccountSession.onEnd(this.clearData);
  }

  get getSelectCarInfo() {
    return carInfo(this.selectCar);
  }
  get getSelectTruckInfo() {
    return carInfo(this.selectTruck);
  }

  /** Hides the button for the next truck: this one takes the whole remaining quantity. */
  get hideBtn() {
    const { residueQty, unitType } = this.dataSource;
    if (this.weight) return !!residueQty && Number(this.weight) >= residueQty;
    return residueQty === 1 && unitType !== 'ton';
  }

  /** A prepayment needs the platform's wallet. */
  get isPrepaid() {
    return this.isPrePay && !!PayStore.isOpenPay;
  }

  get payWay() {
    return payWays[this.payName] ?? 'balance';
  }

  /** All buttons that send a truck for this order share one lock. */
  get subject() {
    return `dispatch/${this.dataSource.id}`;
  }

  /** `showModal` opens a dialog on the current screen. */
  initOpenOilModal(showModal: (question: ModalConfig) => void) {
    const { lead } = Router.here();
    // The user may be about to choose another driver. The question does not name him.
    this.askAbout = (driverId, question) =>
      lead(() => driverId === this.selectDriver.driverId && showModal(question));
  }

  /** Offers to open an oil card for the driver. Unless the platform pays, the company needs its own oil card first. */
  private async oilModal() {
    const { driverId = '' } = this.selectDriver;
    const { belong = '' } = this.dataSource;
    if (!LogisticsSettingStore.paymentSetting.includes('4')) {
      const own = await BillReview.getOilCardService().getMyOilCard(belong);
      if (own?.status !== 'valid') return Toast.info(NO_OIL_CARD);
    }
    this.askAbout(
      driverId,
      oilCardOffer(() => ConsignmentPayStore.createDriverOilCard(driverId, belong)),
    );
  }

  /** `reset` empties the list of containers. */
  onClear(reset: () => void) {
    this.clearContainer = reset;
  }

  getDetail(flow: DispatchInterface, fillWeight = false) {
    if (this.dispathInterface && this.dispathInterface !== flow) this.dataSource = {};
    this.dispathInterface = flow;
    this.sending.begin(flow);
    const detail = this.answers.dataSource.take(mustExist(flow.getDetail()), order => {
      this.dataSource = order;
      if (fillWeight) this.weight = String(order.residueQty ?? '');
    });
    return detail.finally(Toast.loading('请稍后···'));
  }

  /** The reason why the order could not be loaded. */
  get failure() {
    return this.answers.dataSource.failure;
  }

  reload() {
    if (this.dispathInterface) this.getDetail(this.dispathInterface);
  }

  follow(order: DispatchedOrder) {
    this.dataSource = order;
  }

  /** Shows the known data of the order until the new data is loaded. */
  initSource(order: DispatchedOrder) {
    this.dataSource = order;
    this.getSetting();
  }

  getSetting() {
    this.getSettings('AdvancePayOpened');
    this.getSettings('AdvancePayTransferNode');
  }

  /**
   * Presets a field from the platform's setting. When the newest setting is loaded, presets it again, unless the user
   * has changed it.
   */
  getSettings(key: 'AdvancePayOpened' | 'AdvancePayTransferNode') {
    const preset = () => {
      const value = BusinessSettings.text(key);
      if (key === 'AdvancePayOpened') this.isPrePay = value === '2';
      else
        this.arrivalNode = GlobalDataUtils.getPreArrivalNodeEnum().find(item => item.value === value) ?? {};
    };
    preset();
    const answers = key === 'AdvancePayOpened' ? this.answers.isPrePay : this.answers.arrivalNode;
    return answers.take(BusinessSettings.renew(key), preset);
  }

  private meetDriver() {
    const { driverId } = this.selectDriver;
    this.answers.driverProceedsOutput.forget();
    this.driverProceedsOutput = undefined;
    if (!driverId) return;
    this.checkOilCard();
    this.getDriverProceedsStatistic(driverId);
  }

  getDriverProceedsStatistic(driverId: string) {
    return this.answers.driverProceedsOutput.take(
      silently(() => BillReview.getPayServiceProxy().getDriverProceedsStatistic(driverId)),
      proceeds => {
        this.driverProceedsOutput = proceeds;
      },
    );
  }

  private findWallet(payWay: SettleAccountPayWayEnum) {
    const { driverId } = this.selectDriver;
    return PayCenter.getWalletService().getWalletInfo(
      driverId,
      payWay,
      this.dataSource.belong,
      'driverSettle',
    );
  }

  /** Offers an oil card to a driver who has none, if he is to be paid with one. */
  async checkOilCard() {
    const { driverId } = this.selectDriver;
    if (!this.isPrepaid || this.payName !== '电子油卡支付' || !driverId) return;
    const wallet = await this.findWallet('oilcard').catch(() => undefined);
    if (wallet === null && driverId === this.selectDriver.driverId) await this.oilModal().catch(() => {});
  }

  /** Checks whether the driver can be paid in this way. If not, the user is told. */
  async getWalletInfo(payWay: SettleAccountPayWayEnum) {
    if (payWay === 'offonline' || (await this.findWallet(payWay))) return true;
    if (payWay === 'oilcard') await this.oilModal();
    else Toast.info('所选司机该支付方式未开户!');
    return false;
  }

  /** Checks the papers and, for a prepayment, the driver's account. If something is wrong, the user is told. */
  async checkDriver() {
    const { selectDriver, selectCar } = this;
    const [isExpired, isPayable] = await Promise.all([
      certificateExpired(selectDriver.driverId, selectCar.carId),
      !this.isPrepaid || this.getWalletInfo(this.payWay),
    ]);
    return !isExpired && isPayable;
  }

  /** Checks the form first, as that needs no request. Without a prepayment, `seen` checks the driver. */
  private async mayGo() {
    return !!this.dispathInterface?.filterData(this) && (!this.isPrepaid || this.checkDriver());
  }

  /** Called after each edit. `name` is the row, `index` the position of a chosen option. */
  onChangeText(name: string, value: string | ContainerLine[], index = 0) {
    const text = value as string;
    // A late preset must not hide the prepayment that the user fills in.
    if (['isPrePay', 'payWay', 'arrivalNode', 'preMoney'].includes(name)) this.answers.isPrePay.forget();
    switch (name) {
      case 'weight':
        return this.setLoad('quantity', text);
      case 'price':
        return this.setLoad('price', text);
      case 'totlePrice':
        return this.setLoad('total', text);
      case 'isPrePay':
        this.isPrePay = text === '是';
        this.checkOilCard();
        return;
      case 'payWay':
        this.payName = text;
        this.checkOilCard();
        return;
      case 'arrivalNode':
        this.answers.arrivalNode.forget();
        this.arrivalNode = GlobalDataUtils.getPreArrivalNodeEnum()[index] ?? {};
        return;
      case 'preMoney':
      case 'comment':
        this[name] = text;
        return;
      case 'container':
        this.containerList = value as ContainerLine[];
    }
  }

  /** Updates total or price too, see `balanceTotal`. */
  private setLoad(typed: keyof PricedLoad, text: string) {
    const { weight: quantity, unitPrice: price, totlePrice: total } = this;
    const load = { quantity, price, total, [typed]: text };
    Object.assign(load, balanceTotal(load, typed, this.filledIn));
    this.weight = load.quantity;
    this.unitPrice = load.price;
    this.totlePrice = load.total;
  }

  /** Waits for the order and the driver's trailer. */
  defaults() {
    return Promise.all([this.pair.found(), this.answers.dataSource.settled()]);
  }

  /** A truck must not be sent twice, and a driver not prepaid twice. */
  once(): Once {
    const { selectDriver, selectCar, isPrepaid, preMoney } = this;
    const payment = isPrepaid ? `预付${preMoney}元并` : '';
    return {
      name: `${payment}派出${named(selectDriver.driverName, selectCar.plateNumber)}`,
      newest: this.sending.newest,
    };
  }

  seen() {
    return this.sending.seen();
  }

  /**
   * The props of a button that calls `submitActionHandler`. With a prepayment, the questions are asked on the payment
   * page.
   */
  submission(callType?: CallType, dispatchCallBack?: () => void, isPop?: boolean) {
    return {
      subject: this.subject,
      input: () => dispatchBody(this, null),
      defaults: this.defaults,
      isCanRequest: this.mayGo,
      action: () => this.submitActionHandler(callType, dispatchCallBack, isPop),
      ...(!this.isPrepaid && { once: this.once, seen: this.seen }),
    };
  }

  /**
   * Sends the truck. With a prepayment, it opens the payment page instead, which then sends the truck. `isPop`: the
   * form stays open for the next truck.
   */
  submitActionHandler(
    callType: CallType = 1,
    dispatchCallBack?: () => void,
    isPop = false,
  ): DealData<DispatchAnswer> | undefined {
    const flow = this.dispathInterface;
    if (!flow?.filterData(this)) return;
    if (this.isPrepaid) {
      // A late preset must not change the prepayment that the user is about to pay.
      this.answers.arrivalNode.forget();
      Router.push('PrePay', { callType, dispatchCallBack, isPop });
      return;
    }
    return this.sending.submit(flow, dispatchCallBack, isPop);
  }

  /** Sends the truck together with its prepayment, see `DispatchSending.pay`. */
  payActionHandler(
    prePayInfo: PrePayInfo,
    dispatchCallBack: (() => void) | undefined,
    onPaid: () => void,
  ): DealData<DispatchAnswer> | undefined {
    const flow = this.dispathInterface;
    if (flow?.filterData(this)) return this.sending.pay(flow, prePayInfo, dispatchCallBack, onPaid);
  }

  submitActionHandlerCB() {
    this.isAdd = true;
    this.isAllSent = !!this.weight && this.hideBtn;
    Toast.info('提交成功');
  }

  clearLoad() {
    this.weight = '';
    this.unitPrice = '';
    this.totlePrice = '';
  }

  /** Clears the form for the next truck of the order. */
  submitActionHandlerAgainCB() {
    this.clearLoad();
    this.preMoney = '';
    this.comment = '';
    this.clearDriver();
    this.clearCar(true);
    this.clearCar(false);
    this.clearContainer();
    this.reload();
    this.submitActionHandlerCB();
  }

  clearData() {
    this.pair.forget();
    for (const answers of Object.values(this.answers)) answers.forget();
    Object.assign(this, emptyForm());
    this.dispathInterface = undefined;
    this.askAbout = () => {};
    this.clearContainer = () => {};
  }
}

export const DispathStore = new Dispath();
