/*
 * Builds the answers for carrier orders and for the reservations that drivers make on a
 * publication. Both follow the ids in the record through the world's tables to the goods source,
 * and take the status from functions that work it out from the world, not from the record. The
 * text of a status is then looked up by that value.
 */
import type { CarrierOrderRecord } from '../../../src/api/bill/CarrierOrderServiceProxy';
import type { DriverScrambleRecord } from '../../../src/api/bill/ScrambleServiceProxy';
import type { Call } from '../../Service';
import { identityOfOrder } from '../../world/lists';
import type { CarrierOrder, Reservation } from '../../world/Records';
import { parentSource, publicationOf, stateOfOrder, stateOfReservation, unitNameOf } from '../../world/state';
import { describeOrder, describePriceUnit } from './load';
import { orderTexts, reservationTexts } from './statusTexts';

/**
 * The caller matters here: the same order can have a different orderIdentity for another
 * enterprise.
 */
export function describeCarrierOrder(
  { world, caller }: Call<unknown>,
  order: CarrierOrder,
): CarrierOrderRecord {
  // An order without its source or its carrier is not expected: both lookups are used without a
  // check.
  const source = world.sources.get(order.sourceId)!;
  const { status, ...state } = stateOfOrder(world, order);
  // Undefined if the order has no publication. The answer then has publishUnitType "none" and no
  // public price or quantity.
  const publication = publicationOf(world, order.id);
  const { id, billCode, orderDate, refuseReason, price, planQty, publicMode, assignor } = order;
  // The order of the spreads counts, as later fields replace earlier ones. describeOrder brings
  // the agreementStatus of the goods source, and the order's own value below takes its place.
  return {
    ...describeOrder(world, source, order.unit, order.priceUnit),
    ...state,
    id,
    billCode,
    orderDate,
    refuseReason,
    planQty,
    publicMode,
    assignor,
    status,
    status_Text: orderTexts[status],
    orderIdentity: identityOfOrder(world, order, caller.enterpriseId),
    // "delegate" means a contract with the platform, "assign" one with the shipper.
    assignMode: source.form.assignMode === 'delegate' ? 'delegate' : 'assign',
    agreementStatus: order.agreementStatus,
    // Empty: otherwise the app offers the shipper's trucks when the carrier dispatches.
    shipperId: '',
    dropShipId: '',
    carrierName: world.enterprises.get(order.carrierId)!.name,
    carrierContacts: order.carrierContacts,
    carrierTel: order.carrierTel,
    containTaxPrice: price,
    freightPrice: price,
    publishUnitType: publication?.unit ?? 'none',
    publicPrice: publication?.price,
    scramblePlanQty: publication?.quantity,
    scrambleIdentify: publication?.scrambleIdentify,
    scrambleInfoId: publication?.id,
    startAreaName: source.form.orderDelivery.areaName,
    endAreaName: source.form.orderReceiving.areaName,
  };
}

export function describeReservation(
  { world }: Call<unknown>,
  reservation: Reservation,
): DriverScrambleRecord & { status_Text: string; adPrice: number } {
  // Driver, car and publication must exist for each reservation. Only the trailer may be absent,
  // and then its plate number is undefined.
  const driver = world.drivers.get(reservation.driverId)!;
  const car = world.cars.get(reservation.carId)!;
  // The parent of a publication can be a carrier order or a goods source; parentSource finds the
  // source from its id.
  const { parentId, quantity, unit } = world.publications.get(reservation.publicationId)!;
  const source = parentSource(world, parentId);
  const status = stateOfReservation(world, reservation);
  // The papers have kilograms and the answer tonnes, so 32000 becomes 32, and a missing capacity
  // 0. If the parent is not a carrier order, the conditional spread adds nothing and publishQty
  // and unitName are absent.
  return {
    id: reservation.id,
    status,
    status_Text: reservationTexts[status],
    driverName: driver.name,
    driverMobileNo: driver.phone,
    plateNumber: car.plateNumber,
    trailerPlateNumber: world.cars.get(reservation.trailerId)?.plateNumber,
    carType: car.papers.carType ?? '',
    carryCapacity: Number(car.papers.carryCapacity ?? 0) / 1000,
    creationTime: reservation.time,
    carId: car.id,
    sourceOrderCode: source.billCode,
    // The app shows these in place of the order's quantity, unit and price.
    ...(world.orders.get(parentId) && { publishQty: quantity, unitName: unitNameOf(world, source, unit) }),
    adPrice: reservation.price,
    ...describePriceUnit(world, source, reservation.priceUnit),
  };
}
