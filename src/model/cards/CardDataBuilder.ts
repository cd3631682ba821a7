import type { CarrierOrderRecord } from '../../api/bill/CarrierOrderServiceProxy';
import type { ConsignmentDetail, ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import type { OrderFields, TransportGoods, TransportTerms } from '../../api/bill/OrderFields';
import type { ReceiptRow } from '../../api/bill/ReceiptServiceProxy';
import { type Amount, product, quotient } from '../format/arithmetic';
import { DateUtil } from '../format/DateUtil';
import { getContent } from '../format/getContent';
import { type Attachment, type InfoRow, infoRows } from '../format/infoRows';
import { NumberFormatRules } from '../format/NumberFormatRules';
import {
  priceText,
  publishedUnit,
  showPriceUnitText,
  showUnitNameText,
  whole,
  withUnit,
} from '../format/UnitTexts';
import { GlobalDataUtils } from '../settings/GlobalDataUtils';

const {
  formatMoneyNumber: money,
  formatWeightNumber: weight,
  formatAmountNumber: count,
  formatMeterNumber: meters,
  formatVolumeNumber: volume,
} = NumberFormatRules;

/** The record is not loaded yet, or does not exist. Its card is empty. */
type Maybe<Bill> = Partial<Bill> | null;

/** `url` is the contract: an address or an attachment. */
type WithFile<Bill> = Bill & { url?: string | Attachment };

const unitName = (bill: TransportGoods) => showUnitNameText(bill, bill.unitType_Text);
const priceUnit = (bill: TransportGoods) => showPriceUnitText(bill, bill.freightUnit_Text);
const priceWithUnit = (bill: TransportGoods) => priceText(bill.freightPrice, priceUnit(bill));

/** An order by the vehicle (unit "cube") counts as 1. */
function plannedQuantity(bill: TransportGoods) {
  const quantity = bill.unitType === 'cube' ? 1 : Number(bill.planQty ?? 0);
  return quantity ? weight(quantity) + unitName(bill) : '';
}

const listCard = (bill: ConsignmentRow | ReceiptRow) => ({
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

const detailCard = (bill: Partial<ConsignmentDetail | CarrierOrderRecord>, price: Amount) => ({
  status: bill.status_Text,
  pickupCompany: bill.deliveryName,
  pickupAddress: bill.deliveryAddress,
  pickupContact: bill.deliveryContacts,
  dischargeCompany: bill.receivingName,
  dischargeAddress: bill.receivingAddress,
  dischargeContact: bill.receivingContacts,
  goods: bill.goodsName,
  unit: unitName(bill),
  price,
  priceUnit: price == null || price === '' ? '' : priceUnit(bill),
});

function terms(
  bill: WithFile<TransportTerms>,
  transitTime: string,
  payTitle: string,
  fileTitle?: string,
): InfoRow[] {
  return infoRows([
    ['项目名称', bill.projectName],
    ['允许损耗', bill.lossRate ? bill.lossRate_Text : ''],
    ['提货时间', DateUtil.serviceTimeConvertTimeWithoutSecond(bill.deliveryTime)],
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
    [fileTitle ?? '', fileTitle ? bill.url : ''],
  ]);
}

const days = ({ transitDay }: TransportTerms) => (transitDay ? `${transitDay}天` : '');

/** The planned days before the start, the deadline on the road, and afterwards whether the waybill was on time. */
function transit(waybill: Partial<ConsignmentDetail>) {
  const { status = '', receivingTime, arrivedTime, transitDay } = waybill;
  if (['waitAccept', 'goingLoad', 'loadable'].includes(status)) return days(waybill);
  if (status === 'onRoad')
    return receivingTime ? `${DateUtil.serviceTimeConvertTimeWithoutSecond(receivingTime)}截止` : '';
  if (!receivingTime || !arrivedTime || !transitDay) return '';
  const isLate = DateUtil.getCurrentTimeStamp(arrivedTime) > DateUtil.getCurrentTimeStamp(receivingTime);
  return isLate ? '超时' : '准时';
}

/** Turns records of the server into the texts of cards and detail pages. */
export class CardDataBuilder {
  /** A card in the list of waybills. */
  static handleNewWayBillCardData(waybill: ConsignmentRow) {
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

  /** A card in the list of return bills. */
  static handleRuturnOrderCardData(returnBill: ReceiptRow, status: string) {
    const { orderIdentity, receiptStatus } = returnBill;
    return {
      ...returnBill,
      ...listCard(returnBill),
      isReturnItem: true,
      status,
      waitsFor: orderIdentity === 'carrier' && receiptStatus === 'carrierSended' ? '待货主确认' : '',
      publishTime: DateUtil.serviceTimeConvertTimeWithoutSecond(returnBill.lastModificationTime),
      dischargeDistance: '',
      showButton: true,
      showJudgeBtn: false,
    };
  }

  static handleWayBillDetailInfoCardData(record?: Maybe<ConsignmentDetail>) {
    const waybill = record ?? {};
    const { status = '', loadingAmount, acceptanceAmount } = waybill;
    const amount = (sign: string, quantity?: number) => (quantity ? sign + weight(quantity) : '');
    return {
      ...detailCard(waybill, waybill.freightPrice),
      pickupTel: waybill.deliveryTel,
      dischargeTel: waybill.receivingTel,
      amount: weight(waybill.planQty),
      zhuang: ['onRoad', 'arrived', 'acceptance'].includes(status) ? amount('+', loadingAmount) : '',
      xie: status === 'acceptance' ? amount('-', acceptanceAmount) : '',
    };
  }

  static handleCarrierBasicInfo(record?: Maybe<CarrierOrderRecord>) {
    const order = record ?? {};
    return {
      ...order,
      ...detailCard(order, money(order.containTaxPrice)),
      pickupTel: order.deliveryMobileNo,
      dischargeTel: order.receivingMobileNo,
      amount: order.planQty,
    };
  }

  /** The terms on the page of a waybill, such as deadline, payment and contract. */
  static handleDeliveryInfoCardData(record?: Maybe<WithFile<ConsignmentDetail>>) {
    const waybill = record ?? {};
    return terms(waybill, transit(waybill), '付款', '电子合同');
  }

  /** The terms on the page of a goods source or a carrier order. */
  static handleDeliveryInfo(record?: Maybe<WithFile<OrderFields>>, fileTitle?: string) {
    const order = record ?? {};
    return terms(order, days(order), '付款方式', fileTitle);
  }

  static handleTaskCardData(waybill?: Maybe<ConsignmentDetail>) {
    return {
      TransportStatus: waybill?.status,
      consignmentId: waybill?.id,
      status: waybill?.status_Text,
      publishTime: waybill?.statusTime,
      taskDescribe: waybill?.statusContent,
    };
  }

  static handleCarrierInfoCardData(waybill?: Maybe<ConsignmentDetail>) {
    const { carrierName, carrierContacts, carrierTel, carrierOrderCode: billCode } = waybill ?? {};
    return { carrierName, carrierContacts, carrierTel, billCode };
  }

  static handleDriverInfoCardData(waybill?: Maybe<ConsignmentDetail>) {
    return {
      name: waybill?.driverName,
      plateNum: [waybill?.carNo, waybill?.trailerNo].filter(Boolean).join('-'),
      phone: waybill?.driverMobileNo,
      orderNum: waybill?.billCode,
    };
  }

  static handleShipperInfo(bill?: Maybe<ConsignmentDetail | OrderFields>) {
    const { shipperName, shipperContacts, shipperTel, billCode } = bill ?? {};
    return { shipperName, name: shipperContacts, phone: shipperTel, orderNum: billCode };
  }

  static handleAddressData<Reservation extends Partial<OrderFields>>(reservation: Reservation) {
    return {
      ...reservation,
      deliveryContacts: getContent(reservation.deliveryContacts, 10),
      receivingContacts: getContent(reservation.receivingContacts, 10),
    };
  }

  /** A driver's reservation with the fields of its order. If both have a field, the reservation's counts. */
  static handlePoolData<Order extends object, Reservation extends object>(
    order: Order,
    reservation: Reservation,
  ) {
    return { ...order, ...reservation };
  }

  static handleDeliveryCarInfo(bill: Partial<OrderFields>): InfoRow[] {
    const quantity = withUnit(bill.planQty || '', unitName(bill));
    return [
      { title: '承运单号', value: bill.billCode ?? '' },
      {
        title: '货物信息',
        value: [bill.goodsName, quantity, priceWithUnit(bill)].filter(Boolean).join(' | '),
      },
    ];
  }

  /** The remaining quantity of a carrier order, and how much of it can still be dispatched or grabbed by drivers. */
  static handleCarrierDetailYellowBackgroundText(order?: Maybe<CarrierOrderRecord>, isShort = false) {
    if (!order) return '';
    const unit = unitName(order);
    const left = whole`剩余${withUnit(weight(order.residueQty), unit)}`;
    if (isShort) return left;
    const assignable = whole`可调度${withUnit(weight(order.assignableQty), unit)}`;
    const scrambled = Number(order.scrambleResidueQty) ? weight(order.scrambleResidueQty) : '';
    return `${[left, assignable, `可抢${scrambled}${publishedUnit(order).name}`].filter(Boolean).join('，')}。`;
  }

  /** The unit of a load's weight. */
  static getWeightUnit(record?: Pick<TransportGoods, 'unitName'>, unitType?: string) {
    if (!unitType) return '';
    if (unitType === 'ton' || unitType === 'cube') return '吨';
    return showUnitNameText(record, unitType === 'square' ? '方' : '');
  }

  /** A quantity in tons. `proportion` is the weight of one unit. */
  static getTransportTonCount(unitType: string | undefined, quantity: Amount, proportion?: Amount) {
    if (!unitType) return 0;
    if (unitType === 'ton' || unitType === 'cube') return Number(weight(quantity));
    return Number(volume(product(quantity, proportion || 1)));
  }

  /** The largest quantity for one vehicle. */
  static getInputLimit(unitType: string | undefined, proportion?: Amount) {
    const tons = GlobalDataUtils.getMaximumTonnage();
    if (!unitType || unitType === 'ton' || unitType === 'cube') return tons;
    return Number(volume(quotient(tons, proportion || 1)));
  }
}
