/*
 * Describes what can go wrong in a transport: problems reported by drivers, and carrier orders and
 * waybills that can be or were revoked. Each function starts from the general description of the
 * order or the truck load and then renames or adds fields for the app's own types. State texts
 * come from the shared tables, while the permitted actions are worked out anew at each call.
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
import { describeCarrierOrder } from './carrierOrder';
import { orderTexts, troubleTexts, waybillTexts } from './statusTexts';
import { describeTruck, describeTruckLoad } from './waybill';

/** A problem that a driver has reported. */
export function describeTrouble(call: Call<unknown>, trouble: Trouble) {
  const { world, caller } = call;
  const waybill = world.waybills.get(trouble.waybillId)!;
  // The app expects the plate as plateNumber here, so carNo is taken out before the rest of the
  // truck is spread.
  const { carNo, ...truck } = describeTruck(world, waybill);
  const isDispatcher = dispatcherOf(world, waybill) === caller.enterpriseId;
  // The load must be spread first, so that the undefined price can replace its freightPrice. For
  // the dispatcher the condition is false, which spreads nothing, and the price stays. The waybill
  // state is the stored one here, not that of shownStatus.
  return {
    ...describeTruckLoad(call, waybill),
    // The app shows this as the driver's pay, which only the dispatcher may see.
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

/** A carrier order that can be revoked, or was revoked. */
export function describeTroubledOrder(call: Call<unknown>, order: CarrierOrder): CarrierOrderException {
  // The order's description already contains the state and the carrier name, but its type allows
  // them to be missing, hence the assertions below. The text is looked up with the same state that
  // is sent, so the two can't disagree.
  const fields = describeCarrierOrder(call, order);
  return {
    ...fields,
    billCode: order.billCode,
    carrierName: fields.carrierName!,
    carrierOrderId: order.id,
    status: fields.status!,
    status_Text: orderTexts[fields.status!],
    createTime: order.orderDate,
  };
}

/** A waybill that can be revoked or signed with 一键签收, or was revoked. */
export function describeTroubledWaybill(call: Call<unknown>, waybill: Waybill): ConsignmentException {
  const { world, caller } = call;
  const { carNo, ...truck } = describeTruck(world, waybill);
  // Used for both the state and its text. It may differ from the status stored on the waybill, so
  // don't mix the two.
  const status = shownStatus(world, waybill);
  // Being revocable depends on the waybill alone, while being signable also needs a right of the
  // caller. Two users can therefore get different answers for the same waybill.
  return {
    ...describeTruckLoad(call, waybill),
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
