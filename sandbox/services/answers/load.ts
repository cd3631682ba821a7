/*
 * Describes the goods, route, price unit, requirements and shipper of a load, in pieces that other
 * answers combine. The facts come mainly from the form of the goods source, while unit and price
 * unit are passed in, because a carrier order or a waybill can have others than the source.
 * Optional numbers of the form go through one helper that turns empty, zero or unreadable input
 * into undefined, so the app gets no false zeros.
 */
import dayjs from 'dayjs';
import type { TransportGoods, TransportTerms } from '../../../src/api/bill/OrderFields';
import type { OrderSide } from '../../../src/api/bill/SourceOrderServiceProxy';
import type { GoodsUnitTypeEnum, PriceUnitEnum } from '../../../src/enums/SharedEnums';
import { timeText } from '../../Lists';
import type { Source } from '../../world/Records';
import { priceUnitName, unitNameOf } from '../../world/state';
import type { World } from '../../world/World';

/** An optional number from the form. */
const typed = (value: unknown) => Number(value) || undefined;

/**
 * The hyphens between the levels of an area are removed: area A-B-C with address D gives ABCD.
 */
export const addressOf = ({ areaName, address }: Pick<OrderSide, 'areaName' | 'address'>) =>
  areaName.replaceAll('-', '') + address;

/** The unit of a price. Records have several fields for it. */
export function describePriceUnit(world: World, source: Source, priceUnit: PriceUnitEnum) {
  // One text fills all the name fields, so they can't differ from each other.
  const text = priceUnitName(world, source, priceUnit);
  return {
    priceUnit,
    priceUnit_txt: text,
    priceUnit_Text: text,
    freightUnit: priceUnit,
    freightUnit_Text: text,
  };
}

/** The fields of every card: goods, unit, price and route. */
export function describeGoods(
  world: World,
  source: Source,
  unit: GoodsUnitTypeEnum,
  priceUnit: PriceUnitEnum,
) {
  const { orderDetails, orderDelivery, orderReceiving, receivingDistance } = source.form;
  const unitName = unitNameOf(world, source, unit);
  // The proportion was typed for the unit in the form. For a load counted in another unit it would
  // be wrong, so it is left out.
  return {
    ...describePriceUnit(world, source, priceUnit),
    goodsName: orderDetails.goodsName,
    unitType: unit,
    unitName,
    goodsUnit_txt: unitName,
    proportion: unit === orderDetails.unitType ? typed(orderDetails.proportion) : undefined,
    deliveryName: orderDelivery.name,
    deliveryAddress: addressOf(orderDelivery),
    receivingName: orderReceiving.name,
    receivingAddress: addressOf(orderReceiving),
    receivingDistance,
  } satisfies TransportGoods & { goodsUnit_txt: string };
}

/** The shipper's requirements. After loading, `deliveryTime` is the real time, not the planned one. */
export function describeTerms({ form }: Source, loadingTime?: string) {
  const { orderDetails, orderRequire, projectName, comment } = form;
  const { deliveryTime: plannedTime, carTypeName } = orderRequire;
  // The real loading time also moves the expected arrival, which is calculated from this value.
  const deliveryTime = loadingTime ?? plannedTime;
  const transitDay = typed(orderRequire.transitDay);
  const lossRate = typed(orderDetails.lossRate);
  // Loaded on Monday at 08:00 with 2 days of transit, the goods are expected on Wednesday at
  // 08:00. If the time or the days are missing, there is no receivingTime. A loss rate of 3 is
  // shown as 3kg or 3‰, depending on lossUnit, and a missing one as an empty text.
  return {
    projectName,
    lossRate,
    lossRate_Text: lossRate ? `${lossRate}${orderDetails.lossUnit === 'kg' ? 'kg' : '‰'}` : '',
    deliveryTime,
    receivingTime:
      deliveryTime && transitDay ? timeText(dayjs(deliveryTime).add(transitDay, 'day')) : undefined,
    transitDay,
    goodsPrice: typed(orderDetails.price),
    payWay: orderRequire.payWay.toLowerCase(),
    axisNumber: typed(orderRequire.axisNumber),
    driveAge: typed(orderRequire.driveAge),
    carAge: typed(orderRequire.carAge),
    carTypeName,
    carLength: typed(orderRequire.carLength),
    capacity: typed(orderRequire.capacity),
    comment,
  } satisfies TransportTerms & { receivingTime?: string };
}

export function describeShipper(world: World, { ownerId }: Source) {
  // The owner of a source must be a known enterprise, as its fields are read without a check.
  const owner = world.enterprises.get(ownerId)!;
  return { shipperName: owner.name, shipperContacts: owner.contact, shipperTel: owner.contactPhone };
}

/** The common fields of goods sources and carrier orders. */
export function describeOrder(
  world: World,
  source: Source,
  unit: GoodsUnitTypeEnum,
  priceUnit: PriceUnitEnum,
) {
  const { orderDelivery, orderReceiving, isTransportPriceShow, agreementStatus } = source.form;
  // describeTerms gets no loading time here, so deliveryTime is the planned one. A carrier order
  // replaces the agreementStatus with its own.
  return {
    ...describeGoods(world, source, unit, priceUnit),
    ...describeTerms(source),
    ...describeShipper(world, source),
    belong: source.belong,
    deliveryContacts: orderDelivery.contacts,
    deliveryMobileNo: orderDelivery.mobileNo,
    receivingContacts: orderReceiving.contacts,
    receivingMobileNo: orderReceiving.mobileNo,
    isTransportPriceShow,
    agreementStatus,
  };
}
