import { makeAutoObservable, observableRef } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import { BillReview } from '../../api/BillReview';
import type { DispatchAnswer, PrePayInfo, TruckListItem } from '../../api/bill/Dispatch';
import { PayCenter } from '../../api/PayCenter';
import { untold } from '../../api/Refusal';
import { ActionLocks } from '../../components/buttons/ActionLocks';
import type { DealData } from '../../components/buttons/DealData';
import type { ModalConfig } from '../../components/dialogs/ModalConfig';
import type { ContainerLine } from '../../components/forms/CommonRow/ContainerList';
import type { SettleAccountPayWayEnum } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { balanceTotal, type PricedLoad } from '../../model/format/balanceTotal';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayStore, oilCardOffer, payWays } from '../pay/ConsignmentPayStore';
import { PayStore } from '../pay/PayStore';
import { availableCars, availableDrivers } from './availableFleet';
import { certificateExpired } from './certificateExpired';
import type { DispatchedOrder, DispatchInterface } from './DispatchInterface';
import { dispatchBody } from './dispatchBody';
import { type DispatchForm, noForm } from './dispatchForm';
import { SentTrucks } from './SentTrucks';

/** The ways to prepay. */
export const payNames = ['余额支付', '电子油卡支付', '线下支付'];

const scenes = { 1: 'ShiperDispatch', 2: 'Dispatch', 3: 'ExceptionDispatch' } as const;

/** 1 goods source, 2 carrier order, 3 a load whose truck is in trouble. */
export type CallType = keyof typeof scenes;

const carInfo = ({ plateNumber, carryCapacity }: Partial<DispatchCar>) =>
  plateNumber && carryCapacity ? `${plateNumber}  ${carryCapacity}吨` : '';

/** The fields that answers of the server fill in, too. */
type Answered =
  | 'dataSource'
  | 'selectDriver'
  | 'selectCar'
  | 'selectTruck'
  | 'isPrePay'
  | 'arrivalNode'
  | 'driverProceedsOutput';

/** The form of one truck: who drives it, what it carries and for how much. All dispatch screens share it. */
class Dispath implements DispatchForm {
  dataSource = noForm().dataSource;
  isFailed = false;
  selectDriver = noForm().selectDriver;
  selectCar = noForm().selectCar;
  selectTruck = noForm().selectTruck;
  unitPrice = '';
  weight = '';
  totlePrice = '';
  isAdd = false;
  isCar = true;
  isPrePay = false;
  arrivalNode = noForm().arrivalNode;
  preMoney = '';
  comment = '';
  containerList = noForm().containerList;
  driverProceedsOutput = noForm().driverProceedsOutput;
  /** How a prepayment is paid. The next form starts with the last choice. */
  payName = payNames[0];

  dispathInterface?: DispatchInterface;
  private showQuestion = (_question: ModalConfig) => {};
  private clearContainer = () => {};
  private readonly sentTrucks = new SentTrucks();
  /** What the user has chosen goes before every answer that was asked for earlier. */
  private readonly answers = new Map<Answered, LatestAnswer>();

  constructor() {
    makeAutoObservable<this, 'showQuestion' | 'clearContainer' | 'sentTrucks' | 'answers'>(
      this,
      {
        dataSource: observableRef,
        selectDriver: observableRef,
        selectCar: observableRef,
        selectTruck: observableRef,
        dispathInterface: false,
        showQuestion: false,
        clearContainer: false,
        sentTrucks: false,
        answers: false,
      },
      { autoBind: true },
    );
    AccountSession.onEnd(() => {
      this.clearData();
      this.sentTrucks.clear();
      this.payName = payNames[0];
    });
  }

  get getSelectCarInfo() {
    return carInfo(this.selectCar);
  }
  get getSelectTruckInfo() {
    return carInfo(this.selectTruck);
  }

  /** Nothing would be left for another truck. */
  get hideBtn() {
    const { residueQty, unitType } = this.dataSource;
    if (this.weight) return !!residueQty && Number(this.weight) >= residueQty;
    return residueQty === 1 && unitType !== 'ton';
  }

  /** Without the platform's wallet there is nothing to prepay with. */
  get isPrepaid() {
    return this.isPrePay && !!PayStore.isOpenPay;
  }

  get payWay() {
    return payWays[this.payName] ?? 'balance';
  }

  /** All buttons that send a truck for this order are locked together. */
  get subject() {
    return `dispatch/${this.dataSource.id}`;
  }

  /** Gets the dialog of the screen. */
  initOpenOilModal(showModal: (question: ModalConfig) => void) {
    this.showQuestion = showModal;
  }

  private oilModal() {
    const { driverId = '' } = this.selectDriver;
    const { belong = '' } = this.dataSource;
    this.showQuestion(oilCardOffer(() => ConsignmentPayStore.createDriverOilCard(driverId, belong)));
  }

  /** Gets what brings the lines of containers back to one empty line. */
  onClear(reset: () => void) {
    this.clearContainer = reset;
  }

  private answersTo(field: Answered) {
    const answers = this.answers.get(field) ?? new LatestAnswer();
    this.answers.set(field, answers);
    return answers;
  }

  async getDetail(flow: DispatchInterface, fillWeight = false) {
    if (this.dispathInterface && this.dispathInterface !== flow) this.dataSource = {};
    this.dispathInterface = flow;
    const endLoading = Toast.loading('请稍后···');
    const isLoaded = await this.answersTo('dataSource').take(flow.getDetail(), order => {
      if (!order) return;
      this.dataSource = order;
      if (fillWeight) this.weight = String(order.residueQty ?? '');
    });
    endLoading();
    if (flow === this.dispathInterface) this.setFailed(!isLoaded || !this.dataSource.id);
  }

  private setFailed(isFailed: boolean) {
    this.isFailed = isFailed;
  }

  reload() {
    if (this.dispathInterface) this.getDetail(this.dispathInterface);
  }

  /** Shows what is known of the order until it has been loaded anew. */
  initSource(order: DispatchedOrder) {
    this.dataSource = order;
    this.getSetting();
  }

  getSetting() {
    this.getSettings('AdvancePayOpened');
    this.getSettings('AdvancePayTransferNode');
  }

  getSettings(key: 'AdvancePayOpened' | 'AdvancePayTransferNode') {
    const setting = BillReview.getSettingService().getSetting('业务设置', key);
    if (key === 'AdvancePayOpened')
      return this.answersTo('isPrePay').take(setting, value => {
        this.isPrePay = value === '2';
      });
    return this.answersTo('arrivalNode').take(setting, value => {
      const node = GlobalDataUtils.getPreArrivalNodeEnum().find(item => item.value === value);
      if (node) this.arrivalNode = node;
    });
  }

  ChooseDriver() {
    const { driveAge, dropShipId } = this.dataSource;
    Router.push('ChooseDriver', {
      chooseBack: this.chooseBack,
      plateNumber: (this.isCar ? this.selectCar : this.selectTruck).plateNumber,
      isHeader: this.isCar,
      driveAge,
      shipperId: dropShipId,
    });
  }

  ChooseCar(isHeader = true) {
    const { carAge, carTypeName, shipperId } = this.dataSource;
    Router.push('ChooseCar', {
      chooseBack: this.chooseCarBack,
      isHeader,
      driverId: this.selectDriver.driverId,
      carAge,
      carTypeName,
      shipperId,
    });
  }

  chooseBack(driver: DispatchDriver) {
    this.answersTo('selectDriver').forget();
    this.setDriver(driver);
    this.getTrucks(true);
    this.getTrucks(false);
  }

  private setDriver(driver: DispatchDriver) {
    this.selectDriver = driver;
    this.driverProceedsOutput = undefined;
    this.checkOilCard();
    this.getDriverProceedsStatistic(driver.driverId);
  }

  /** `auto` is a car that nobody has chosen: the one that belongs to the driver. */
  chooseCarBack(car: DispatchCar, isHeader: boolean, auto = false) {
    const field = isHeader ? 'selectCar' : 'selectTruck';
    this[field] = car;
    if (auto) return;
    this.answersTo(field).forget();
    this.isCar = isHeader;
    if (!this.selectDriver.driverId) this.getDrivers(isHeader);
  }

  clearDriver() {
    for (const field of ['selectDriver', 'selectCar', 'selectTruck'] as const) this.answersTo(field).forget();
    this.selectDriver = {};
  }

  clearCar(isHeader: boolean) {
    const field = isHeader ? 'selectCar' : 'selectTruck';
    this.answersTo(field).forget();
    this[field] = {};
  }

  /** Finds the driver of the car that was just chosen. */
  getDrivers(isHeader: boolean) {
    const { driveAge, shipperId } = this.dataSource;
    const { plateNumber } = isHeader ? this.selectCar : this.selectTruck;
    const question = { isHeader, plateNumber, driveAge, shipperId };
    return this.answersTo('selectDriver').take(availableDrivers(question), drivers => {
      const driver = drivers.find(each => each.plateNumber === plateNumber);
      if (!driver) return;
      this.setDriver(driver);
      if (!this.selectCar.carId) this.getTrucks(true);
      if (!this.selectTruck.carId) this.getTrucks(false);
    });
  }

  /** Finds the car or the trailer of the driver. */
  getTrucks(isHeader = false) {
    const { carAge, carTypeName, shipperId } = this.dataSource;
    const { driverId } = this.selectDriver;
    const question = { isHeader, driverId, carAge, carTypeName, shipperId };
    return this.answersTo(isHeader ? 'selectCar' : 'selectTruck').take(availableCars(question), cars => {
      const car = cars.find(each => each.driverId === driverId);
      if (car) this.chooseCarBack(car, isHeader, true);
    });
  }

  getDriverProceedsStatistic(driverId: string) {
    return this.answersTo('driverProceedsOutput').take(
      BillReview.getPayServiceProxy().getDriverProceedsStatistic(driverId),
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

  /** Offers an oil card to a driver who would be paid with one and has none. */
  async checkOilCard() {
    const { driverId } = this.selectDriver;
    if (!this.isPrepaid || this.payName !== '电子油卡支付' || !driverId) return;
    const wallet = await this.findWallet('oilcard').catch(() => undefined);
    if (wallet === null && driverId === this.selectDriver.driverId) this.oilModal();
  }

  /** Tells whether the driver can be paid in this way, and says why not. */
  async getWalletInfo(payWay: SettleAccountPayWayEnum) {
    if (payWay === 'offonline' || (await this.findWallet(payWay))) return true;
    if (payWay === 'oilcard') this.oilModal();
    else Toast.info('所选司机该支付方式未开户!');
    return false;
  }

  /** Tells whether the papers and the account of the driver let him go, and says why not. */
  async checkDriver() {
    if (await certificateExpired(this.selectDriver.driverId, this.selectCar.carId)) return false;
    return !this.isPrepaid || this.getWalletInfo(this.payWay);
  }

  /** Takes an edit of the form by the name of its row; a choice comes with its position. */
  onChangeText(name: string, value: string | ContainerLine[], index = 0) {
    const text = value as string;
    switch (name) {
      case 'weight':
        return this.setLoad('quantity', text);
      case 'price':
        return this.setLoad('price', text);
      case 'totlePrice':
        return this.setLoad('total', text);
      case 'isPrePay':
        this.answersTo('isPrePay').forget();
        this.isPrePay = text === '是';
        this.checkOilCard();
        return;
      case 'payWay':
        this.payName = text;
        this.checkOilCard();
        return;
      case 'arrivalNode':
        this.answersTo('arrivalNode').forget();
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

  /** What was typed stays; the third of quantity, price and total follows. */
  private setLoad(typed: keyof PricedLoad, text: string) {
    const { weight: quantity, unitPrice: price, totlePrice: total } = this;
    const load = balanceTotal({ quantity, price, total, [typed]: text }, typed);
    this.weight = load.quantity;
    this.unitPrice = load.price;
    this.totlePrice = load.total;
  }

  /**
   * Gives a submit button what it sends. A truck with a prepayment is paid first: the payment screen then sends it.
   * `isPop` keeps the form open for the next truck.
   */
  submitActionHandler(
    callType: CallType = 1,
    dispatchCallBack?: () => void,
    isPop = false,
  ): DealData<DispatchAnswer> | undefined {
    const flow = this.dispathInterface;
    if (!flow?.filterData()) return;
    if (this.isPrepaid) {
      Router.push('PrePay', { callType, dispatchCallBack, isPop });
      return;
    }
    const dispatch = this.send(flow, null);
    return {
      ...dispatch,
      dealResponse: () =>
        this.finish(flow, dispatch.truck, dispatchCallBack, () => {
          // A late answer may find the user choosing the next driver.
          if (isPop || Router.currentScene !== scenes[callType]) this.submitActionHandlerAgainCB();
          else this.submitActionHandlerCB();
        }),
    };
  }

  /** The same for a truck whose prepayment was confirmed. `onPaid` leads on, when need be from a page of the bank. */
  payActionHandler(
    prePayInfo: PrePayInfo,
    dispatchCallBack: (() => void) | undefined,
    onPaid: () => void,
  ): DealData<DispatchAnswer> | undefined {
    const flow = this.dispathInterface;
    if (!flow) return;
    const { subject } = this;
    const dispatch = this.send(flow, prePayInfo);
    const payOk = () =>
      this.finish(flow, dispatch.truck, dispatchCallBack, () => {
        this.submitActionHandlerAgainCB();
        Toast.success('支付成功');
        onPaid();
      });
    return {
      ...dispatch,
      dealResponse: answer => {
        if (!answer?.redirectUrl) return payOk();
        Toast.hideLoading();
        ActionLocks.doubt(subject);
        Router.push('CommonWebPage', { url: answer.redirectUrl, title: '单车结算', callBack: payOk });
      },
    };
  }

  /** A truck has left. `done` deals with its form, unless that is gone or already filled in for another truck. */
  private finish(
    flow: DispatchInterface,
    truck: TruckListItem,
    dispatchCallBack: (() => void) | undefined,
    done: () => void,
  ) {
    if (flow !== this.dispathInterface) {
      // Who has left the form meanwhile wants to see the truck where he is.
      dispatchCallBack?.();
      Toast.info('提交成功');
    } else if (!this.holds(truck)) Toast.info(this.noteSent(truck));
    else done();
  }

  private send(flow: DispatchInterface, prePayInfo: PrePayInfo | null) {
    const body = dispatchBody(this, prePayInfo);
    const send = flow.assginTurck(body);
    const order = this.dataSource;
    const [truck] = body.truckList;
    Toast.loading('请稍后···');
    return {
      truck,
      requestPromise: () => {
        this.sentTrucks.note(body.id, { truck, order, flow });
        return send();
      },
      lookUp: flow.getWaybills && (() => this.findSent(body.id, flow)),
    };
  }

  /** A truck that has left though no answer came is the answer, unless the form is filled in for another one. */
  private async findSent(orderId: string, flow: DispatchInterface): Promise<DispatchAnswer | undefined> {
    const sent = await this.sentTrucks.find(orderId, flow);
    if (!sent) return;
    if (flow === sent.flow && this.holds(sent.truck)) return {};
    throw untold(this.noteSent(sent.truck));
  }

  private holds({ driverId, carId }: TruckListItem) {
    return driverId === this.selectDriver.driverId && carId === this.selectCar.carId;
  }

  /** The answer came when the form was already filled in for another truck, which stays there. */
  private noteSent({ driverName, plateNumber }: TruckListItem) {
    this.isAdd = true;
    this.reload();
    return `${driverName}（${plateNumber}）已派车成功，请核对后再提交`;
  }

  submitActionHandlerCB() {
    Toast.info('提交成功');
    this.isAdd = true;
    (this.dispathInterface?.leave ?? Router.pop)();
  }

  /** Empties the form for the next truck of the same order. */
  submitActionHandlerAgainCB() {
    const { unitPrice, weight, totlePrice, preMoney, comment } = noForm();
    Object.assign(this, { unitPrice, weight, totlePrice, preMoney, comment });
    this.clearDriver();
    this.clearCar(true);
    this.clearCar(false);
    this.clearContainer();
    this.isAdd = true;
    this.reload();
    Toast.info('提交成功');
  }

  clearData() {
    for (const answers of this.answers.values()) answers.forget();
    Object.assign(this, noForm());
    this.dispathInterface = undefined;
    this.showQuestion = () => {};
    this.clearContainer = () => {};
  }
}

export const DispathStore = new Dispath();
