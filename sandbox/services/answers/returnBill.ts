/*
 * Turns a return bill into the row and the detail that the app receives. Both functions go from
 * the bill to its waybill and borrow the truck and load fields from the waybill helpers, so goods
 * and prices follow the same rules as in the waybill lists. The state, the modification time and
 * the refusal reason come from the bill itself.
 */
import type { ReceiptDetail, ReceiptRow } from '../../../src/api/bill/ReceiptServiceProxy';
import type { Call } from '../../Service';
import { identityOfWaybill } from '../../world/lists';
import type { ReturnBill } from '../../world/Records';
import { blockReasonOf } from '../../world/returnBill';
import { sourceOf } from '../../world/state';
import { describeTruck, describeTruckLoad } from './waybill';

export function describeReturnBill(call: Call<unknown>, bill: ReturnBill): ReceiptRow {
  const { world, caller } = call;
  const waybill = world.waybills.get(bill.waybillId)!;
  // Decides two fields: without a reason isAllowFinish is true, and with one it is false and the
  // reason is sent along.
  const blockReason = blockReasonOf(world, waybill);
  const { driverName, carNo } = describeTruck(world, waybill);
  return {
    ...describeTruckLoad(call, waybill),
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

export function describeReturnBillDetail(call: Call<unknown>, bill: ReturnBill): ReceiptDetail {
  const { world } = call;
  const waybill = world.waybills.get(bill.waybillId)!;
  // Picks four goods fields instead of spreading the load, which keeps the price and the carrier
  // name out of the detail.
  const { unitType, unitName, proportion, goodsName } = describeTruckLoad(call, waybill);
  const { driverName, carNo } = describeTruck(world, waybill);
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
