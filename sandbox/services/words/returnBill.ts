/*
 * Converts a stored return bill into two answers: a row for lists and the detail of one bill. The
 * bill holds little more than its own state, so both functions follow waybillId to the waybill and
 * take goods, driver and truck from there.
 */
import type { ReceiptDetail, ReceiptRow } from '../../../src/api/bill/ReceiptServiceProxy';
import type { Call } from '../../Service';
import { identityOfWaybill } from '../../world/lists';
import type { ReturnBill } from '../../world/Records';
import { blockReasonOf } from '../../world/returnBill';
import { sourceOf } from '../../world/state';
import { wordTruck, wordTruckLoad } from './waybill';

export function wordReturnBill(call: Call<unknown>, bill: ReturnBill): ReceiptRow {
  const { world, caller } = call;
  // The waybill must exist: the ! only tells the compiler so.
  const waybill = world.waybills.get(bill.waybillId)!;
  const blockReason = blockReasonOf(world, waybill);
  const { driverName, carNo } = wordTruck(world, waybill);
  // isAllowFinish derives from blockReason, so the two cannot disagree. Fields after the spread
  // replace those of the same name in the load.
  return {
    ...wordTruckLoad(call, waybill),
    consignmentId: waybill.id,
    receiptStatus: bill.status,
    orderIdentity: identityOfWaybill(world, waybill, caller.enterpriseId) ?? 'none',
    lastModificationTime: bill.lastModificationTime,
    isAllowFinish: !blockReason,
    blockReason,
    driverName,
    carNo,
  };
}

export function wordReturnBillDetail(call: Call<unknown>, bill: ReturnBill): ReceiptDetail {
  const { world } = call;
  const waybill = world.waybills.get(bill.waybillId)!;
  const { unitType, unitName, proportion, goodsName } = wordTruckLoad(call, waybill);
  const { driverName, carNo } = wordTruck(world, waybill);
  return {
    unitType,
    unitName,
    proportion,
    goodsName,
    driverName,
    carNo,
    refusedReason: bill.refusedReason,
    orderPattern: sourceOf(world, waybill).form.orderPattern,
    containerList: waybill.containerList,
  };
}
