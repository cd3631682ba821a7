import type { SceneKey, Scenes } from '../../src/platform/SceneTable';
import type { Phone } from '../Phone';

type Visit<Key extends SceneKey> = (phone: Phone) => Scenes[Key] | Promise<Scenes[Key]> | Promise<void>;

type Visits = { [Key in SceneKey as object extends Scenes[Key] ? never : Key]: Visit<Key> } & {
  [Key in SceneKey]?: Visit<Key>;
};

const done = () => {};
const personalCard = { accountType: 'personal', cardNum: '6222021602001234567', name: '张伟' } as const;

const list = { isDoubleRole: true, orderIdentity: 'carrier' } as const;
const waybill = (phone: Phone) => phone.told('Consignment/GetConsignmentListApp');
const returnBill = (phone: Phone) => phone.told('Receipt/GetReceiptList');
const source = (phone: Phone) => phone.told('SourceOrder/GetSourceOrderList');
const offer = (phone: Phone) => phone.told('SourceOrderBidding/GetWaitBiddingOrderList');
const order = (phone: Phone) => phone.told('CarrierOrder/GetListForApp');
const card = (phone: Phone) => phone.told('Wallet/GetBankCardList');
const car = (phone: Phone) => phone.told('Car/GetAvailableCarList');

async function openEntry(phone: Phone, kind: string) {
  await phone.open('BalanceList');
  await phone.press('筛选');
  await phone.press(kind);
  await phone.rest();
  await phone.press(kind);
}

/**
 * With what the scenes are opened that need more than their name: records that the lists before them were told, or
 * presses that lead there.
 */
export const visits: Visits = {
  MsgDetail: async phone => ({ item: await phone.told('MessageService/GetMessages') }),
  FeedbackProcess: async phone => ({ item: await phone.told('FeedBack/GetList') }),
  AgreementWebview: () => ({ title: '运输合同', html: '&lt;p&gt;运输合同&lt;/p&gt;' }),

  CarsScene: () => ({ title: '车辆管理' }),
  DriverScene: () => ({ title: '司机管理' }),
  AddCardPage: () => ({ updateList: done }),
  AddDriverPage: () => ({ updateList: done }),
  RelationDriver: async phone => ({ carId: (await car(phone)).id }),
  AddRelationDriver: async phone => ({ carId: (await car(phone)).id }),

  SelectGoods: () => ({ chooseBack: done }),
  ShipperList: () => ({ chooseBack: done }),
  AddGoods: () => ({ chooseBack: done }),
  async AddCompany(phone) {
    await phone.open('Create');
    await phone.press('添加收货单位');
  },
  PublicSource: async phone => ({ order: await source(phone) }),
  SourceDetail: async phone => ({ orderId: (await source(phone)).id }),
  OrderQRCode: async phone => ({
    dataSource: await source(phone),
    scrambleIdentify: 'scramble-1',
    orderLabel: '货源单号：',
  }),
  BiddingDetail: async phone => ({ orderDetail: await offer(phone), biddingType: 0 }),
  Bidding: async phone => ({ item: await offer(phone), again: false }),
  async BiddingList(phone) {
    await phone.open('OrderSourceList');
    await phone.press('竞价池');
  },
  async CarrierUnitList(phone) {
    await phone.open('OrderSourceList');
    await phone.press('发布货源');
  },
  async ChooseCarrier(phone) {
    await phone.open('OrderSourceList');
    await phone.press('发布货源');
    await phone.press('济南顺达物流有限公司');
    await phone.press('确定');
  },
  AddUser: () => ({ carrierInfo: { id: 'enterprise-2', name: '济南顺达物流有限公司' } }),

  CarrierDetail: async phone => ({ orderId: (await order(phone)).id, orderIdentity: 'carrier' }),
  Dispatch: async phone => ({ orderId: (await order(phone)).id }),
  ShiperDispatch: async phone => ({ orderId: (await source(phone)).id }),
  ChooseDriver: () => ({}),
  ChooseCar: () => ({ isHeader: true }),
  async SubscribePool(phone) {
    await phone.open('OrderSourceList');
    await phone.press('全部');
    await phone.press('司机抢单');
    await phone.press('预约池');
  },
  async SendCar(phone) {
    await visits.SubscribePool(phone);
    await phone.press('派车');
  },
  PrePay: () => ({ callType: 1 }),

  WayBillListTab: () => ({ ...list, status: 'onRoad' }),
  ReturnOrderListTab: () => ({ ...list, status: 'unconfirmed', title: '未确认' }),
  WayBillDetail: async phone => ({ consignmentId: (await waybill(phone)).id }),
  WayBillProgress: async phone => ({ consignmentId: (await waybill(phone)).id }),
  WaybillTrack: async phone => ({ title: '运单轨迹', consignmentId: (await waybill(phone)).id }),
  UpdateAddress: async phone => ({ info: await waybill(phone) }),
  Evaluate: async phone => ({ ConsignmentId: (await waybill(phone)).id, order: await waybill(phone) }),
  EvaluateTab: async phone => ({ ConsignmentId: (await waybill(phone)).id, order: await waybill(phone) }),
  ReturnOrderEdit: async phone => ({
    consignmentId: (await returnBill(phone)).consignmentId,
    role: 'carrier',
  }),
  DriverExceptionDetail: async phone => ({ source: await phone.told('Abnormal/GetDriverExceptionList') }),
  ExceptionDispatch: async phone => ({ orderId: (await phone.told('Abnormal/GetDriverExceptionList')).id }),
  async CarrierExceptionDetail(phone) {
    await phone.open('ExceptionTabs');
    await phone.press('承运处理');
    await phone.rest();
    const order = await phone.told('Abnormal/CarrierOrderAbnormalList');
    return { id: order.carrierOrderId, source: order };
  },
  async ConsignmentExceptionDetail(phone) {
    await phone.open('ExceptionTabs');
    await phone.press('运单处理');
    await phone.rest();
    const waybill = await phone.told('Abnormal/ConsignmentAbnormalList');
    return { id: waybill.consignmentId, source: waybill };
  },
  ExceptiomSignOrder: async phone => ({ ConsignmentId: (await waybill(phone)).id }),

  CommonWebPage: () => ({ url: 'https://bank.example.com', title: '电子合同' }),
  BankDetails: async phone => ({ item: await card(phone) }),
  BankCardInfo: () => ({ param: personalCard }),
  VerifyPhoneNumber: () => ({
    param: { ...personalCard, phone: '13800000003', cardType: '中国工商银行', code: 'ICBC' },
  }),
  BalanceCash: async phone => ({ bankData: [await card(phone)] }),
  BalanceCharge: async phone => ({ bankData: [await card(phone)] }),
  BillReceivablesDetails: async phone => ({ item: await phone.told('Wallet/GetPaymentList') }),
  BalanceCashDetail: phone => openEntry(phone, '提现'),
  RechargeDetail: phone => openEntry(phone, '充值'),
  BalanceChargeResult: () => ({
    chargeMoney: '100',
    bankName: '中国工商银行',
    bankNumber: '6222021602001234567',
    chargeStatus: '成功',
  }),
  OilList: async phone => ({ cardNum: (await phone.told('OilCard/GetOwnOilCardList')).cardNum }),
  AccountAdjustment: async phone => ({
    itemData: await phone.told('SettleAccount/GetWaitPayConsignmentList'),
  }),
  GetPayData: async phone => ({
    payWay: 'balance',
    driverId: (await phone.told('SettleAccount/GetWaitPayConsignmentList')).driverId,
  }),

  WXBindPhoe: () => ({ openId: 'open-1' }),
  MailList: () => ({}),
  SelectDate: () => ({ startTime: '2026-01-01', endTime: '2026-01-31', callBack: done }),
};
