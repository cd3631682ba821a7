import { DateUtil } from '../format/DateUtil';
import { getContent } from '../format/getContent';
import { type InfoRow, infoRows } from '../format/infoRows';
import { NumberFormatRules } from '../format/NumberFormatRules';
import { showPriceUnitText, showUnitNameText } from '../format/UnitTexts';
import { GlobalDataUtils } from '../settings/GlobalDataUtils';

const {
  formatMoneyNumber: money,
  formatWeightNumber: weight,
  formatAmountNumber: count,
  formatMeterNumber: meters,
  formatVolumeNumber: volume,
} = NumberFormatRules;

type Text = string | null;
type Quantity = number | string | null;

/** What the cards read of goods sources, carrier orders, waybills and return bills; every record has a part of it. */
interface Bill {
  id?: string;
  billCode?: Text;
  status?: string;
  status_Text?: Text;
  statusTime?: Text;
  statusContent?: Text;
  orderIdentity?: string;
  orderDate?: Text;
  lastModificationTime?: Text;

  deliveryName?: Text;
  deliveryAddress?: Text;
  deliveryContacts?: Text;
  deliveryTel?: Text;
  deliveryMobileNo?: Text;
  receivingName?: Text;
  receivingAddress?: Text;
  receivingContacts?: Text;
  receivingTel?: Text;
  receivingMobileNo?: Text;
  receivingDistance?: Text;
  receivingTime?: Text;
  arrivedTime?: Text;

  goodsName?: Text;
  planQty?: Quantity;
  loadingAmount?: Quantity;
  acceptanceAmount?: Quantity;
  unitType?: string;
  unitType_Text?: Text;
  unitName?: Text;
  freightPrice?: Quantity;
  containTaxPrice?: Quantity;
  priceUnit_txt?: Text;
  freightUnit_Text?: Text;

  carrierName?: Text;
  carrierContacts?: Text;
  carrierTel?: Text;
  carrierOrderCode?: Text;
  shipperName?: Text;
  shipperContacts?: Text;
  shipperTel?: Text;
  driverName?: Text;
  driverMobileNo?: Text;
  carNo?: Text;
  trailerNo?: Text;
  vehiclesType?: string;
  evaluateVisibility?: string;

  projectName?: Text;
  lossRate?: Quantity;
  lossRate_Text?: Text;
  deliveryTime?: Text;
  transitDay?: Quantity;
  goodsPrice?: Quantity;
  payWay?: string;
  payWay_Text?: Text;
  axisNumber?: Quantity;
  driveAge?: Text;
  carAge?: Text;
  carTypeName?: Text;
  carLength?: Quantity;
  capacity?: Quantity;
  comment?: Text;
  /** Of the contract or attachment. */
  url?: Text;

  residueQty?: Quantity;
  assignableQty?: Quantity;
  scrambleResidueQty?: Quantity;
  publishUnitType?: string;
  publishUnitType_Text?: Text;
}

const unitName = (bill: Bill) => showUnitNameText(bill, bill.unitType_Text);
const priceUnit = (bill: Bill) => showPriceUnitText(bill, bill.freightUnit_Text);
const priceWithUnit = (bill: Bill) => money(bill.freightPrice) + priceUnit(bill);

/** A vehicle load counts as one, whatever it weighs. */
function plannedQuantity(bill: Bill) {
  const quantity = bill.unitType === 'cube' ? 1 : Number(bill.planQty ?? 0);
  return quantity ? weight(quantity) + unitName(bill) : '';
}

const listCard = (bill: Bill) => ({
  carNum: bill.carNo,
  pick_up_company: bill.deliveryName,
  pickupAddress: bill.deliveryAddress,
  dischargeCompany: bill.receivingName,
  dischargeAddress: bill.receivingAddress,
  carrierName: bill.orderIdentity === 'carrier' ? '' : bill.carrierName,
  goods: bill.goodsName,
  unit: plannedQuantity(bill),
  price: priceWithUnit(bill),
});

const detailCard = (bill: Bill) => ({
  status: bill.status_Text,
  pickupCompany: bill.deliveryName,
  pickupAddress: bill.deliveryAddress,
  pickupContact: bill.deliveryContacts,
  dischargeCompany: bill.receivingName,
  dischargeAddress: bill.receivingAddress,
  dischargeContact: bill.receivingContacts,
  goods: bill.goodsName,
  unit: unitName(bill),
  priceUnit: priceUnit(bill),
});

function terms(bill: Bill, transitTime: string, payTitle: string, contractTitle?: string): InfoRow[] {
  return infoRows([
    ['项目名称', bill.projectName],
    ['允许损耗', bill.lossRate ? bill.lossRate_Text : ''],
    ['提货时间', bill.deliveryTime],
    ['在途时间', transitTime],
    ['货品价值', bill.goodsPrice ? `${money(bill.goodsPrice)}元/吨` : ''],
    [payTitle, bill.payWay && bill.payWay !== 'none' ? bill.payWay_Text : ''],
    ['轴数', bill.axisNumber ? `${count(bill.axisNumber)} 轴` : ''],
    ['驾龄', bill.driveAge],
    ['车龄', bill.carAge],
    ['车型', bill.carTypeName],
    ['车长', bill.carLength ? `${meters(bill.carLength)} 米` : ''],
    ['载重', bill.capacity ? `${weight(bill.capacity)} 吨` : ''],
    ['备注', bill.comment],
    [contractTitle ?? '', contractTitle ? bill.url : ''],
  ]);
}

const days = ({ transitDay }: Bill) => (transitDay ? `${transitDay}天` : '');

/** How long a waybill may take, by when it must arrive, or whether it was in time. */
function transit(waybill: Bill) {
  const { status = '', receivingTime, arrivedTime, transitDay } = waybill;
  if (['waitAccept', 'goingLoad', 'loadable'].includes(status)) return days(waybill);
  if (status === 'onRoad') return receivingTime ? `${receivingTime}截止` : '';
  if (!receivingTime || !arrivedTime || !transitDay) return '';
  const isLate = DateUtil.getCurrentTimeStamp(arrivedTime) > DateUtil.getCurrentTimeStamp(receivingTime);
  return isLate ? '超时' : '准时';
}

/**
 * Turns records of the server into what cards and blocks of rows show. A detail whose record has not come yet is
 * empty.
 */
export class CardDataBuilder {
  /** A row of the waybill list. */
  static handleNewWayBillCardData<Waybill extends Bill>(waybill: Waybill) {
    const { status, vehiclesType = '', evaluateVisibility = '' } = waybill;
    return {
      ...waybill,
      ...listCard(waybill),
      isReturnItem: false,
      consignmentId: waybill.id,
      status: waybill.status_Text,
      publishTime:
        status === 'waitAccept'
          ? DateUtil.convertBusinessTime(waybill.orderDate, waybill.deliveryTime)
          : DateUtil.serviceTimeConvertTimeWithoutSecond(waybill.statusTime),
      price: Number(waybill.freightPrice) ? priceWithUnit(waybill) : '',
      dischargeDistance: waybill.receivingDistance,
      showButton: status !== 'waitAccept' && !['cargoPlane', 'cargoVessel'].includes(vehiclesType),
      showJudgeBtn: ['allowEvaluate', 'evaluated'].includes(evaluateVisibility),
    };
  }

  /** A row of the return-bill list. */
  static handleRuturnOrderCardData<ReturnBill extends Bill>(returnBill: ReturnBill, status: string) {
    return {
      ...returnBill,
      ...listCard(returnBill),
      isReturnItem: true,
      status,
      publishTime: DateUtil.serviceTimeConvertTimeWithoutSecond(returnBill.lastModificationTime),
      dischargeDistance: '',
      showButton: true,
      showJudgeBtn: false,
    };
  }

  static handleWayBillDetailInfoCardData(waybill: Bill = {}) {
    const { status = '', loadingAmount, acceptanceAmount } = waybill;
    const isTons = waybill.unitType_Text === '吨';
    const amount = (sign: string, quantity?: Quantity) =>
      quantity ? sign + (isTons ? weight(quantity) : quantity) : '';
    return {
      ...detailCard(waybill),
      pickupTel: waybill.deliveryTel,
      dischargeTel: waybill.receivingTel,
      amount: (isTons ? weight : count)(waybill.planQty),
      price: waybill.freightPrice,
      zhuang: ['onRoad', 'arrived', 'acceptance'].includes(status) ? amount('+', loadingAmount) : '',
      xie: status === 'acceptance' ? amount('-', acceptanceAmount) : '',
    };
  }

  static handleCarrierBasicInfo<CarrierOrder extends Bill>(order = {} as CarrierOrder) {
    return {
      ...order,
      ...detailCard(order),
      pickupTel: order.deliveryMobileNo,
      dischargeTel: order.receivingMobileNo,
      amount: order.planQty,
      price: money(order.containTaxPrice),
    };
  }

  /** The terms of a waybill. */
  static handleDeliveryInfoCardData(waybill: Bill = {}) {
    return terms(waybill, transit(waybill), '付款', '电子合同');
  }

  /** The terms of a goods source or a carrier order. */
  static handleDeliveryInfo(order: Bill = {}, contractTitle?: string) {
    return terms(order, days(order), '付款方式', contractTitle);
  }

  static handleTaskCardData(waybill: Bill = {}) {
    return {
      TransportStatus: waybill.status,
      consignmentId: waybill.id,
      status: waybill.status_Text,
      publishTime: waybill.statusTime,
      taskDescribe: waybill.statusContent,
    };
  }

  static handleCarrierInfoCardData(waybill: Bill = {}) {
    const { carrierName, carrierContacts, carrierTel, carrierOrderCode: billCode } = waybill;
    return { carrierName, carrierContacts, carrierTel, billCode };
  }

  static handleDriverInfoCardData(waybill: Bill = {}) {
    return {
      name: waybill.driverName,
      plateNum: [waybill.carNo, waybill.trailerNo].filter(Boolean).join('-'),
      phone: waybill.driverMobileNo,
      orderNum: waybill.billCode,
    };
  }

  static handleShipperInfo({ shipperName, shipperContacts, shipperTel, billCode }: Bill = {}) {
    return { shipperName, name: shipperContacts, phone: shipperTel, orderNum: billCode };
  }

  static handleAddressData<Reservation extends Bill>(reservation: Reservation) {
    return {
      ...reservation,
      deliveryContacts: getContent(reservation.deliveryContacts, 10),
      receivingContacts: getContent(reservation.receivingContacts, 10),
    };
  }

  /** A driver's reservation together with the order that it is for; what both have is the reservation's. */
  static handlePoolData<Order extends object, Reservation extends object>(
    order: Order,
    reservation: Reservation,
  ) {
    return { ...order, ...reservation };
  }

  static handleDeliveryCarInfo(bill: Bill): InfoRow[] {
    const quantity = `${bill.planQty ?? 0}${unitName(bill)}`;
    const price = `${bill.freightPrice ?? ''}${priceUnit(bill)}`;
    return [
      { title: '承运单号', value: bill.billCode ?? '' },
      { title: '货物信息', value: [bill.goodsName ?? '', quantity, price].join(' | ') },
    ];
  }

  /** What is left of a carrier order, and how much of it can still be dispatched or grabbed. */
  static handleCarrierDetailYellowBackgroundText(order?: Bill, isShort = false) {
    if (!order) return '';
    const unit = unitName(order);
    const left = `剩余${weight(order.residueQty)}${unit}`;
    if (isShort) return left;
    const scrambled = Number(order.scrambleResidueQty) ? weight(order.scrambleResidueQty) : '';
    const scrambleUnit =
      order.publishUnitType === 'none' ? unit : showUnitNameText(order, order.publishUnitType_Text);
    return `${left}，可调度${weight(order.assignableQty)}${unit}，可抢${scrambled}${scrambleUnit}。`;
  }

  /** The unit in which a load is weighed. */
  static getWeightUnit(record?: Pick<Bill, 'unitName'>, unitType?: string) {
    if (!unitType) return '';
    if (unitType === 'ton' || unitType === 'cube') return '吨';
    return unitType === 'square' ? '方' : showUnitNameText(record);
  }

  /** A quantity in tons. The proportion is the weight of one unit. */
  static getTransportTonCount(unitType: string | undefined, quantity: Quantity, proportion?: Quantity) {
    if (!unitType) return 0;
    if (unitType === 'ton' || unitType === 'cube') return Number(weight(quantity));
    return Number(volume(Number(quantity) * Number(proportion || 1)));
  }

  /** The largest quantity that one vehicle can take. */
  static getInputLimit(unitType: string | undefined, proportion?: Quantity) {
    const tons = GlobalDataUtils.getMaximumTonnage();
    if (!unitType || unitType === 'ton' || unitType === 'cube') return tons;
    return Number(volume(tons / Number(proportion || 1)));
  }
}
