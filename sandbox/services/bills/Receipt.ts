/*
 * Serves the return bills of waybills: a filtered list, one detail, counts for the app, and
 * confirming or refusing as carrier or shipper. Reads pick their records through the caller and
 * then describe them for the answer. The posts differ only in the function of the return bill
 * module that they call, so the side that acts is fixed by the route and not by the input.
 */
import type {
  ConfirmReceiptInput,
  ReceiptStatistics,
  RefuseReceiptInput,
} from '../../../src/api/bill/ReceiptServiceProxy';
import type { Call, Service } from '../../Service';
import { returnBillsOf } from '../../world/lists';
import { found } from '../../world/Refusal';
import * as returnBill from '../../world/returnBill';
import { returnBillOf } from '../../world/state';
import { visibleWaybill } from '../../world/waybill';
import { filterOf, itemsOf, type Query } from '../answers/listQuery';
import { describeReturnBill, describeReturnBillDetail } from '../answers/returnBill';

export const Receipt: Service = {
  get: {
    GetReceiptList(call: Call<Query>) {
      const { input, world, caller } = call;
      const asked = filterOf(input);
      const status = input['Condition.FilterStatus'];
      // With `||`, an empty number also falls back to the general search text.
      const text = input['Condition.ConsignmentNo'] || asked.text;
      // Status and text stand after the spread, so they replace those from filterOf, even when the
      // status is undefined.
      return itemsOf(call, returnBillsOf(world, caller, { ...asked, status, text }), describeReturnBill);
    },
    GetDetail(call: Call<{ consignmentId: string }>) {
      const { world, caller, input } = call;
      const waybill = visibleWaybill(world, caller, input.consignmentId);
      return describeReturnBillDetail(call, found(returnBillOf(world, waybill)));
    },
    GetAppReceiptStatistics({
      world,
      caller,
      input: { TimeStart: from, TimeEnd: to },
    }: Call<{ TimeStart: string; TimeEnd: string }>): ReceiptStatistics {
      // Counting uses the same returnBillsOf as the list, so a change to its status filter changes
      // both. It runs once for each status.
      const count = (status: string) => returnBillsOf(world, caller, { status, from, to }).length;
      return { unconfirmed: count('unconfirmed'), rejected: count('rejected'), finish: count('finish') };
    },
  },
  post: {
    UpdateStatusToCarrierConfirm: ({ world, caller, input }: Call<ConfirmReceiptInput>) =>
      returnBill.confirmAsCarrier(world, caller, input),
    UpdateStatusToCarrierRefusing: ({ world, caller, input }: Call<RefuseReceiptInput>) =>
      returnBill.refuseAsCarrier(world, caller, input),
    UpdateStatusToShipperConfirm: ({ world, caller, input }: Call<ConfirmReceiptInput>) =>
      returnBill.confirmAsShipper(world, caller, input),
    UpdateStatusToShipperRefusing: ({ world, caller, input }: Call<RefuseReceiptInput>) =>
      returnBill.refuseAsShipper(world, caller, input),
  },
};
