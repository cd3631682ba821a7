/*
 * Builds the order form for a goods source from records already in the world. loadForm finds the
 * goods by name, then a unit of their category, then a delivery and a receiving unit in the
 * shipper's address book, and flattens both with sideOf. Nothing is stored here; the caller gets
 * the finished form. Goods and address books must have been added before.
 */
import dayjs from 'dayjs';
import type { OrderSide, SourceOrderInput } from '../../../src/api/bill/SourceOrderServiceProxy';
import type { SourceOrderImplementWay, SourceOrderTrend } from '../../../src/enums/SharedEnums';
import { kilometres } from '../distances';
import type { ContactUnit } from '../Records';
import type { World } from '../World';

/**
 * The Record type demands an entry for each way, so a new way doesn't compile until it has a
 * trend.
 */
const trends: Record<SourceOrderImplementWay, SourceOrderTrend> = {
  none: 'none',
  assign: 'carrierOrder',
  bidding: 'carrierOrder',
  scramble: 'consignment',
  driver: 'consignment',
  delegate: 'platformAppoint',
};

/**
 * Takes the first person and the first address. A unit that lacks either makes this throw.
 */
const sideOf = (unit: ContactUnit): OrderSide => {
  const [person] = unit.persons;
  const [address] = unit.addresses;
  return {
    contactUnitId: unit.id,
    name: unit.name,
    idCardNo: unit.idCardNo,
    shortArea: address.addressAbbreviation,
    contactAddressId: address.id,
    areaName: address.areaName,
    provinceID: address.provinceID,
    cityID: address.cityID,
    districtID: address.districtID,
    address: address.address,
    longitude: address.longitude,
    latitude: address.latitude,
    contactId: person.id,
    contacts: person.name,
    mobileNo: person.mobileNo,
  };
};

export interface SampleLoad {
  goods: string;
  /** The name of a unit. The default is the first one for these goods. */
  unit?: string;
  /**
   * Left out or 0, it becomes null in planQty; otherwise it is sent as text.
   */
  quantity?: number;
  mode: SourceOrderImplementWay;
  /** The position in the shipper's address book. */
  from?: number;
  to?: number;
}

/** The form of a goods source, as the app sends it. */
export function loadForm(
  world: World,
  shipperId: string,
  { goods: name, unit, quantity, mode, from = 0, to = 0 }: SampleLoad,
  rest: Partial<SourceOrderInput> = {},
): SourceOrderInput {
  const goods = world.goods.of('enterpriseId', shipperId).find(each => each.name === name)!;
  const units = world.goodsUnits.of('categoryId', goods.goodsCategoryId);
  // An unknown unit name falls back to the first unit without an error, just like a missing one.
  const {
    id: goodsUnitId,
    unitName,
    unitCompany,
    proportion,
  } = units.find(each => each.unitName === unit) ?? units[0];
  const book = world.contactUnits.of('enterpriseId', shipperId);
  // The position counts within one type: for enterprise-1, a to of 1 means 济南天桥钢材市场, its second
  // receivor. A position past the end yields undefined, and sideOf then throws.
  const orderDelivery = sideOf(book.filter(({ type }) => type === 'delivery')[from]);
  const orderReceiving = sideOf(book.filter(({ type }) => type === 'receivor')[to]);
  const distance = kilometres(orderDelivery, orderReceiving);
  return {
    assignMode: mode,
    sourceOrderTrend: trends[mode],
    orderPattern: 'normal',
    projectId: '',
    projectName: '',
    taxValueMode: 'noTax',
    comment: '',
    receivingDistance: `${distance}公里`,
    receivingDistanceMetre: distance * 1000,
    summary: '',
    agreementStatus: 'unuse',
    agEnclosureID: '',
    isTransportPriceShow: true,
    shipperId: '',
    shipperName: '',
    orderDelivery,
    orderReceiving,
    orderDetails: {
      goodsCategoryId: goods.goodsCategoryId,
      goodsCategoryName: goods.goodsCategoryName,
      goodsId: goods.id,
      goodsName: goods.name,
      planQty: quantity ? String(quantity) : null,
      unitType: unitCompany,
      price: null,
      lossRate: goods.lossRate,
      typeCode: goods.typeCode,
      lossUnit: goods.lossUnit_Text === 'kg' ? 'kg' : 'milli',
      density: '',
      goodsUnitId,
      unitName,
      proportion: proportion ?? '',
    },
    orderRequire: {
      carType: '',
      carTypeName: '',
      carLength: null,
      axisNumber: '',
      capacity: null,
      deliveryTime: dayjs(world.clock).add(3, 'day').format('YYYY-MM-DD 08:00:00'),
      transitDay: '1',
      payWay: 'None',
      driveAge: null,
      carAge: null,
    },
    ...rest,
  };
}
