/*
 * Converts troubles, carrier orders and waybills into the app's answers about exceptions. Each
 * function starts from the general wording of an order or a truck, then adds or renames fields for
 * this service. Some fields depend on the caller, so two enterprises can get different answers for
 * the same record.
 */
import type {
  CarrierOrderException,
  ConsignmentException,
  DriverException,
} from '../../../src/api/bill/AbnormalServiceProxy';
import type { Call } from '../../Service';
import { shownStatus } from '../../world/lists';
import type { CarrierOrder, Trouble, Waybill } from '../../world/Records';
import { dispatcherOf, isRevocable, isSignable, orderOf, sourceOf } from '../../world/state';
import { wordCarrierOrder } from './carrierOrder';
import { orderTexts, troubleTexts, waybillTexts } from './statusTexts';
import { wordTruck, wordTruckLoad } from './waybill';

/** What a driver reported. */
export function wordTrouble(call: Call<unknown>, trouble: Trouble) {
  const { world, caller } = call;
  const waybill = world.waybills.get(trouble.waybillId)!;
  // carNo is split off because this answer calls it plateNumber.
  const { carNo, ...truck } = wordTruck(world, waybill);
  const isDispatcher = dispatcherOf(world, waybill) === caller.enterpriseId;
  // The order of the spreads matters: the undefined freightPrice must follow the load to replace
  // its price. For the dispatcher the condition is false, which spreads nothing, so the price
  // stays.
  return {
    ...wordTruckLoad(call, waybill),
    // It is shown as what the driver gets.
    ...(!isDispatcher && { freightPrice: undefined }),
    ...truck,
    plateNumber: carNo,
    id: trouble.id,
    billCode: waybill.billCode,
    consignmentId: waybill.id,
    consignmentStatus: waybill.status,
    consignmentStatus_Text: waybillTexts[waybill.status],
    replyerStatus: trouble.replyerStatus,
    replyerStatus_Text: troubleTexts[trouble.replyerStatus],
    shipperConfirmStatus: trouble.shipperStatus,
    exceptionType: trouble.type,
    exceptionContent: trouble.content,
    exceptionTime: trouble.time,
    orderDate: waybill.orderDate,
    sourceOrderCode: sourceOf(world, waybill).billCode,
    carrierOrderCode: orderOf(world, waybill)?.billCode ?? '',
    replyTime: trouble.replyTime,
    replyer: trouble.replyer,
    exceptionReply: trouble.reply,
  } satisfies Omit<DriverException, 'exceptionType_Text'> & { exceptionType: Trouble['type'] };
}

/** An order that its carrier may revoke, or has revoked. */
export function wordTroubledOrder(call: Call<unknown>, order: CarrierOrder): CarrierOrderException {
  const words = wordCarrierOrder(call, order);
  // The order's own fields come after the general wording and win over it. status_Text is looked
  // up from the worded status, so code and text match.
  return {
    ...words,
    billCode: order.billCode,
    carrierName: words.carrierName!,
    carrierOrderId: order.id,
    status: words.status!,
    status_Text: orderTexts[words.status!],
    createTime: order.orderDate,
  };
}

/** A truck that may be revoked or signed for, or was revoked. */
export function wordTroubledWaybill(call: Call<unknown>, waybill: Waybill): ConsignmentException {
  const { world, caller } = call;
  const { carNo, ...truck } = wordTruck(world, waybill);
  // Unlike in wordTrouble, the status is worked out by shownStatus and not read from the record.
  // Its text uses the same value.
  const status = shownStatus(world, waybill);
  // revocable depends on the waybill's state alone, while signable also needs the caller's right.
  return {
    ...wordTruckLoad(call, waybill),
    ...truck,
    plateNumber: carNo,
    billCode: waybill.billCode,
    consignmentId: waybill.id,
    status,
    status_Text: waybillTexts[status],
    creationTime: waybill.orderDate,
    revocable: isRevocable(world, waybill),
    signable: isSignable(world, waybill) && caller.rights.has('AbnormalLimit.AddCarrierAcceptance'),
  };
}
