/*
 * Describes waybills for lists, details and the progress view, and supplies the truck and load
 * fields that return bills and reported problems reuse. Much depends on who asks: price, payment
 * text and rating all compare the caller with the dispatcher or the shipper of the waybill. The
 * detail builds on the row, and the row on the load, so a change to the load reaches all of them.
 * Times and weighed amounts come from the transport nodes and stay undefined until the node
 * exists.
 */
import type {
  ConsignmentDetail,
  ConsignmentProgress,
  ConsignmentRow,
} from '../../../src/api/bill/ConsignmentServiceProxy';
import type { Call } from '../../Service';
import { evaluationOf } from '../../world/evaluation';
import { identityOfWaybill, shownStatus } from '../../world/lists';
import type { Waybill } from '../../world/Records';
import { isSettledWithCarrier, stateOfSettlement } from '../../world/settlement';
import { dispatcherOf, isShipper, orderOf, sourceOf } from '../../world/state';
import type { World } from '../../world/World';
import { unitOfWaybill } from '../../world/waybill';
import { addressOf, describeGoods, describeShipper, describeTerms } from './load';
import { waybillTexts } from './statusTexts';

/** The shipper can rate the driver after the goods were signed for. */
function evaluateVisibility({ world, caller }: Call<unknown>, waybill: Waybill) {
  // Both conditions are needed: other enterprises, and the shipper before the signature, get
  // disabledEvaluate. After that, an existing evaluation by the shipper switches from
  // allowEvaluate to evaluated.
  const isRating =
    isShipper(sourceOf(world, waybill), caller.enterpriseId) && waybill.status === 'acceptance';
  if (!isRating) return 'disabledEvaluate';
  return evaluationOf(world, waybill.id, 'shipper') ? 'evaluated' : 'allowEvaluate';
}

/**
 * Gives undefined if the waybill has no such node yet, which is why the callers use optional
 * chaining. If a name occurs twice, the first node counts.
 */
const nodeOf = (waybill: Waybill, name: string) => waybill.nodes.find(({ node }) => node === name);

/**
 * Passes the time of the onRoad node to describeTerms, or undefined while the truck hasn't
 * departed.
 */
const termsOf = (world: World, waybill: Waybill) =>
  describeTerms(sourceOf(world, waybill), nodeOf(waybill, 'onRoad')?.transportTime);

/**
 * The driver and the car must exist, or this throws. The trailer is optional: without one
 * trailerNo is undefined.
 */
export function describeTruck(world: World, { driverId, carId, trailerId }: Waybill) {
  const driver = world.drivers.get(driverId)!;
  return {
    driverName: driver.name,
    driverMobileNo: driver.phone,
    carNo: world.cars.get(carId)!.plateNumber,
    trailerNo: world.cars.get(trailerId)?.plateNumber,
  };
}

/** The load of a truck: the common fields of waybills, return bills and reported problems. */
export function describeTruckLoad({ world, caller }: Call<unknown>, waybill: Waybill) {
  const order = orderOf(world, waybill);
  const { planQty, receiving } = waybill;
  // Example: the carrier order has a price of 100 and the waybill one of 80. The carrier that
  // dispatched the truck gets 80, and everyone else gets 100. Without a carrier order the
  // waybill's own price is used for every caller. The price unit is taken from the same record as
  // the price, so the two always fit together.
  const isDispatcher = dispatcherOf(world, waybill) === caller.enterpriseId;
  // If a carrier has dispatched the truck, the shipper sees the carrier's price, not the driver's.
  const { price, priceUnit } = order && !isDispatcher ? order : waybill;
  // The goods come from the source, but the unit is that of the waybill. A receiving address set
  // on the waybill later replaces the one from the source.
  const goods = describeGoods(world, sourceOf(world, waybill), unitOfWaybill(world, waybill), priceUnit);
  return {
    ...goods,
    planQty,
    freightPrice: price,
    receivingAddress: receiving ? addressOf(receiving) : goods.receivingAddress,
    carrierName: world.enterprises.get(dispatcherOf(world, waybill))!.name,
  };
}

export function describeWaybill(call: Call<unknown>, waybill: Waybill): ConsignmentRow {
  const { world, caller } = call;
  const { id, billCode, statusTime, vehiclesType, orderDate } = waybill;
  // The row shows this state, whereas the rating above is decided by the stored status.
  const status = shownStatus(world, waybill);
  const { driverName, carNo } = describeTruck(world, waybill);
  return {
    ...describeTruckLoad(call, waybill),
    id,
    billCode,
    status,
    status_Text: waybillTexts[status],
    statusTime,
    vehiclesType,
    orderDate,
    driverName,
    carNo,
    evaluateVisibility: evaluateVisibility(call, waybill),
    orderIdentity: identityOfWaybill(world, waybill, caller.enterpriseId),
    insuredStatus_Text: '未投保',
    deliveryTime: termsOf(world, waybill).deliveryTime,
    acceptanceTime: nodeOf(waybill, 'acceptance')?.transportTime,
  };
}

/** The state of the payment: to the driver for the dispatcher, to the carrier for the shipper. */
function settledText({ world, caller }: Call<unknown>, waybill: Waybill) {
  // Only the first settlement of the waybill is considered. Without one, the step stays without a
  // payment text.
  const [settlement] = world.settlements.of('waybillId', waybill.id);
  if (!settlement) return '';
  // Callers other than the dispatcher leave here, so they learn nothing about how far the driver
  // has been paid.
  if (dispatcherOf(world, waybill) !== caller.enterpriseId)
    return isSettledWithCarrier(world, waybill) ? '，运费已结算' : '，等待结算';
  // The order of the checks matters: the pay status comes first, and the amount counts only if it
  // is neither payed nor paying. An amount of 0 then reads as waiting for settlement.
  const { payStatus, alreadyPayMoney } = stateOfSettlement(world, settlement);
  if (payStatus === 'payed') return '，运费已付清';
  if (payStatus === 'paying') return '，运费支付中';
  return alreadyPayMoney ? '，已付部分运费' : '，等待结算';
}

/** All steps of the transport, newest first. */
const stepsOf = (call: Call<unknown>, waybill: Waybill) =>
  waybill.log
    .toReversed()
    .map((step, at) => (at ? step : { ...step, describe: step.describe + settledText(call, waybill) }));

export function describeWaybillDetail(call: Call<unknown>, waybill: Waybill): ConsignmentDetail {
  const { world } = call;
  const source = sourceOf(world, waybill);
  const order = orderOf(world, waybill);
  const { orderDelivery, orderReceiving } = source.form;
  // Fallback for a waybill without a carrier order: the contact and phone are then those of the
  // dispatching enterprise.
  const carrier = world.enterprises.get(dispatcherOf(world, waybill))!;
  // The last spread adds the driver's phone and the trailer, which the row leaves out. The comment
  // uses || so that an empty one on the waybill gives way to that of the source; the carrier
  // contacts use ??, which keeps an empty string.
  return {
    ...termsOf(world, waybill),
    ...describeWaybill(call, waybill),
    ...describeShipper(world, source),
    ...describeTruck(world, waybill),
    statusContent: stepsOf(call, waybill)[0]?.describe,
    refuseReason: waybill.refuseReason,
    loadingAmount: nodeOf(waybill, 'onRoad')?.unitAmount,
    acceptanceAmount: nodeOf(waybill, 'acceptance')?.unitAmount,
    arrivedTime: nodeOf(waybill, 'arrived')?.transportTime,
    deliveryContacts: orderDelivery.contacts,
    deliveryTel: orderDelivery.mobileNo,
    receivingContacts: orderReceiving.contacts,
    receivingTel: orderReceiving.mobileNo,
    receivingArea: (waybill.receiving ?? orderReceiving).areaName,
    carrierContacts: order?.carrierContacts ?? carrier.contact,
    carrierTel: order?.carrierTel ?? carrier.contactPhone,
    carrierOrderCode: order?.billCode,
    comment: waybill.comment || source.form.comment,
  };
}

/**
 * The first item is the newest step, and it alone carries the payment text. The text is added to a
 * copy, so the stored log doesn't grow with each request. The detail shows this same first step as
 * its statusContent.
 */
export const describeProgress = (call: Call<unknown>, waybill: Waybill): ConsignmentProgress => ({
  orderIdentity: identityOfWaybill(call.world, waybill, call.caller.enterpriseId) ?? 'none',
  items: stepsOf(call, waybill),
});
