import type { SceneKey, Scenes } from '../src/platform/SceneTable';
import type { Phone } from './Phone';

/** Opens every scene, on the simulated phone or in the browser. */
export type Visitor = Pick<Phone, 'open' | 'press' | 'rest' | 'told'>;

type Visit<Key extends SceneKey> = (visitor: Visitor) => Scenes[Key] | Promise<Scenes[Key]> | Promise<void>;

type Visits = { [Key in SceneKey as object extends Scenes[Key] ? never : Key]: Visit<Key> } & {
  [Key in SceneKey]?: Visit<Key>;
};

const done = () => {};
const personalCard = { accountType: 'personal', cardNum: '6222021602001234567', name: '张伟' } as const;

const list = { isDoubleRole: true, orderIdentity: 'carrier' } as const;
const waybill = (visitor: Visitor) => visitor.told('Consignment/GetConsignmentListApp');
const returnBill = (visitor: Visitor) => visitor.told('Receipt/GetReceiptList');
const source = (visitor: Visitor) => visitor.told('SourceOrder/GetSourceOrderList');
const offer = (visitor: Visitor) => visitor.told('SourceOrderBidding/GetWaitBiddingOrderList');
const order = (visitor: Visitor) => visitor.told('CarrierOrder/GetListForApp');
const card = (visitor: Visitor) => visitor.told('Wallet/GetBankCardList');
const car = (visitor: Visitor) => visitor.told('Car/GetAvailableCarList');

async function openEntry(visitor: Visitor, kind: string) {
  await visitor.open('BalanceList');
  await visitor.press('筛选');
  await visitor.press(kind);
  await visitor.rest();
  await visitor.press(kind);
}

/** The parameters of scenes that need some, taken from earlier answers, or the presses that open the scene. */
export const visits: Visits = {
  MsgDetail: async visitor => ({ item: await visitor.told('MessageService/GetMessages') }),
  FeedbackProcess: async visitor => ({ item: await visitor.told('FeedBack/GetList') }),
  AgreementWebview: () => ({ title: '运输合同', html: '&lt;p&gt;运输合同&lt;/p&gt;' }),

  CarsScene: () => ({ title: '车辆管理' }),
  DriverScene: () => ({ title: '司机管理' }),
  AddCardPage: () => ({ updateList: done }),
  AddDriverPage: () => ({ updateList: done }),
  RelationDriver: async visitor => ({ carId: (await car(visitor)).id }),
  AddRelationDriver: async visitor => ({ carId: (await car(visitor)).id }),

  SelectGoods: () => ({ chooseBack: done }),
  ShipperList: () => ({ chooseBack: done }),
  AddGoods: () => ({ chooseBack: done }),
  async AddCompany(visitor) {
    await visitor.open('Create');
    await visitor.press('添加收货单位');
  },
  PublicSource: async visitor => ({ order: await source(visitor) }),
  SourceDetail: async visitor => ({ orderId: (await source(visitor)).id }),
  OrderQRCode: async visitor => ({
    dataSource: await source(visitor),
    scrambleIdentify: 'scramble-1',
    orderLabel: '货源单号：',
  }),
  BiddingDetail: async visitor => ({ orderDetail: await offer(visitor), biddingType: 0 }),
  Bidding: async visitor => ({ item: await offer(visitor), again: false }),
  async BiddingList(visitor) {
    await visitor.open('OrderSourceList');
    await visitor.press('竞价池');
  },
  async CarrierUnitList(visitor) {
    await visitor.open('OrderSourceList');
    await visitor.press('发布货源');
  },
  async ChooseCarrier(visitor) {
    await visitor.open('OrderSourceList');
    await visitor.press('发布货源');
    await visitor.press('济南顺达物流有限公司');
    await visitor.press('确定');
  },
  AddUser: () => ({ carrierInfo: { id: 'enterprise-2', name: '济南顺达物流有限公司' } }),

  CarrierDetail: async visitor => ({ orderId: (await order(visitor)).id, orderIdentity: 'carrier' }),
  Dispatch: async visitor => ({ orderId: (await order(visitor)).id }),
  ShiperDispatch: async visitor => ({ orderId: (await source(visitor)).id }),
  ChooseDriver: () => ({}),
  ChooseCar: () => ({ isHeader: true }),
  async SubscribePool(visitor) {
    await visitor.open('OrderSourceList');
    await visitor.press('全部');
    await visitor.press('司机抢单');
    await visitor.press('预约池');
  },
  async SendCar(visitor) {
    await visits.SubscribePool(visitor);
    await visitor.press('派车');
  },
  PrePay: () => ({ callType: 1 }),

  WayBillListTab: () => ({ ...list, status: 'onRoad' }),
  ReturnOrderListTab: () => ({ ...list, status: 'unconfirmed', title: '未确认' }),
  WayBillDetail: async visitor => ({ consignmentId: (await waybill(visitor)).id }),
  WayBillProgress: async visitor => ({ consignmentId: (await waybill(visitor)).id }),
  WaybillTrack: async visitor => ({ title: '运单轨迹', consignmentId: (await waybill(visitor)).id }),
  UpdateAddress: async visitor => ({ info: await waybill(visitor) }),
  Evaluate: async visitor => ({ ConsignmentId: (await waybill(visitor)).id, order: await waybill(visitor) }),
  EvaluateTab: async visitor => ({
    ConsignmentId: (await waybill(visitor)).id,
    order: await waybill(visitor),
  }),
  ReturnOrderEdit: async visitor => ({
    consignmentId: (await returnBill(visitor)).consignmentId,
    role: 'carrier',
  }),
  DriverExceptionDetail: async visitor => ({ source: await visitor.told('Abnormal/GetDriverExceptionList') }),
  ExceptionDispatch: async visitor => ({
    orderId: (await visitor.told('Abnormal/GetDriverExceptionList')).id,
  }),
  async CarrierExceptionDetail(visitor) {
    await visitor.open('ExceptionTabs');
    await visitor.press('承运处理');
    await visitor.rest();
    const order = await visitor.told('Abnormal/CarrierOrderAbnormalList');
    return { id: order.carrierOrderId, source: order };
  },
  async ConsignmentExceptionDetail(visitor) {
    await visitor.open('ExceptionTabs');
    await visitor.press('运单处理');
    await visitor.rest();
    const waybill = await visitor.told('Abnormal/ConsignmentAbnormalList');
    return { id: waybill.consignmentId, source: waybill };
  },
  ExceptiomSignOrder: async visitor => ({ ConsignmentId: (await waybill(visitor)).id }),

  CommonWebPage: () => ({ url: 'https://bank.example.com', title: '电子合同' }),
  BankDetails: async visitor => ({ item: await card(visitor) }),
  BankCardInfo: () => ({ param: personalCard }),
  VerifyPhoneNumber: () => ({
    param: { ...personalCard, phone: '13800000003', cardType: '中国工商银行', code: 'ICBC' },
  }),
  BalanceCash: async visitor => ({ bankData: [await card(visitor)] }),
  BalanceCharge: async visitor => ({ bankData: [await card(visitor)] }),
  BillReceivablesDetails: async visitor => ({ item: await visitor.told('Wallet/GetPaymentList') }),
  BalanceCashDetail: visitor => openEntry(visitor, '提现'),
  RechargeDetail: visitor => openEntry(visitor, '充值'),
  BalanceChargeResult: () => ({
    chargeMoney: '100',
    bankName: '中国工商银行',
    bankNumber: '6222021602001234567',
    chargeStatus: '成功',
  }),
  OilList: async visitor => ({ cardNum: (await visitor.told('OilCard/GetOwnOilCardList')).cardNum }),
  AccountAdjustment: async visitor => ({
    itemData: await visitor.told('SettleAccount/GetWaitPayConsignmentList'),
  }),
  GetPayData: async visitor => ({
    payWay: 'balance',
    driverId: (await visitor.told('SettleAccount/GetWaitPayConsignmentList')).driverId,
  }),

  WXBindPhoe: () => ({ openId: 'open-1' }),
  MailList: () => ({}),
  SelectDate: () => ({ startTime: '2026-01-01', endTime: '2026-01-31', callBack: done }),
};
