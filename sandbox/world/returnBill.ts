/*
 * Takes a return bill through its confirmation by carrier and shipper. The four confirming and
 * refusing functions start with `take`, which finds the waybill and bill and checks side, right
 * and status; `answer` then writes the new status and `note` records the step. Confirmations also
 * check the prepayment and the nodes before they change any data. A refused bill comes back
 * through `resend` or, after the shipper's refusal, through the carrier. The shipper's
 * confirmation ends the path: it triggers a prepayment due at that point and adds the settlement.
 */
import type { ConfirmReceiptInput, RefuseReceiptInput } from '../../src/api/bill/ReceiptServiceProxy';
import type { ReceiptStatusEnum } from '../../src/enums/SharedEnums';
import { note } from './dispatch';
import { prepaymentOf, reachSplitPoint } from './prepayment';
import type { ReturnBill, Waybill } from './Records';
import { notAllowed, outOfTurn, Refusal } from './Refusal';
import type { Caller } from './rights';
import { check, checkTurn, type Step } from './Step';
import { dispatcherOf, isShipper, orderOf, returnBillOf, sourceOf } from './state';
import type { World } from './World';
import { checkNodes, correctNodes, type Reached, reweigh, visibleWaybill, weightText } from './waybill';

/**
 * The statuses in `from` shape the whole path. From 'driverSended' either side may act, so the
 * shipper need not wait for the carrier. 'carrierRefused' is in no list, as only `resend` leads
 * out of it. 'shipperConfirm' is in none either, which keeps a bill from being settled twice.
 */
const steps = {
  carrierConfirms: {
    right: 'ReceiptLimit.UpdateStatusToCarrierConfirm',
    from: ['driverSended', 'shipperRefused'],
  },
  carrierRefuses: {
    right: 'ReceiptLimit.UpdateStatusToCarrierRefusing',
    from: ['driverSended', 'shipperRefused'],
  },
  shipperConfirms: {
    right: 'ReceiptLimit.UpdateStatusToShipperConfirm',
    from: ['driverSended', 'carrierSended'],
  },
  shipperRefuses: {
    right: 'ReceiptLimit.UpdateStatusToShipperRefusing',
    from: ['driverSended', 'carrierSended'],
  },
} satisfies Record<string, Step<ReceiptStatusEnum>>;

/** Why a return bill cannot be confirmed yet. Empty if it can. */
export function blockReasonOf(world: World, waybill: Waybill) {
  const payment = prepaymentOf(world, waybill);
  // A prepayment due at 'shipperConfirm' must not block: the shipper's confirmation is itself what
  // triggers it, so waiting for it here would never end.
  const isLate = payment?.status === 'paying' && waybill.splitPoint !== 'shipperConfirm';
  return isLate ? '预付款尚未到账，暂时不能回单' : '';
}

const isDinas = (world: World, waybill: Waybill) => sourceOf(world, waybill).form.orderPattern === 'dinas';

/** The return bill, if the caller may take this step, as carrier or as shipper. */
function take(world: World, caller: Caller, waybillId: string, step: keyof typeof steps) {
  const waybill = visibleWaybill(world, caller, waybillId);
  const bill = returnBillOf(world, waybill);
  if (!bill) throw outOfTurn();
  // The prefix of the step's name picks the side, so a new carrier step must also start with
  // 'carrier'. If the waybill has no carrier order, the comparison is with undefined and carrier
  // steps are refused.
  const isOnSide = step.startsWith('carrier')
    ? orderOf(world, waybill)?.carrierId === caller.enterpriseId
    : isShipper(sourceOf(world, waybill), caller.enterpriseId);
  if (!isOnSide) throw notAllowed();
  check<ReceiptStatusEnum>(caller, steps[step], bill.status, '该回单已处理');
  return { waybill, bill };
}

/**
 * Without a reason, the one from an earlier refusal is cleared, so a confirmed or resent bill no
 * longer shows it.
 */
function answer(world: World, bill: ReturnBill, status: ReceiptStatusEnum, refusedReason = '') {
  bill.status = status;
  bill.refusedReason = refusedReason;
  bill.lastModificationTime = world.now();
}

function checkConfirmation(world: World, waybill: Waybill, input: ConfirmReceiptInput) {
  const reason = blockReasonOf(world, waybill);
  if (reason) throw new Refusal(reason);
  checkNodes(input.transportList);
}

/**
 * Fields missing from the input keep their old values. An empty remark still overwrites the old
 * one, and an empty container list replaces the old list.
 */
function correct(world: World, waybill: Waybill, bill: ReturnBill, input: ConfirmReceiptInput) {
  correctNodes(world, waybill, input);
  if (input.containerList) waybill.containerList = input.containerList;
  if (input.remark !== undefined) bill.remark = input.remark;
}

export function confirmAsCarrier(world: World, caller: Caller, input: ConfirmReceiptInput) {
  const { waybill, bill } = take(world, caller, input.consignmentId, 'carrierConfirms');
  // Must stay before `correct`: a confirmation that fails here leaves waybill and bill as they
  // were.
  checkConfirmation(world, waybill, input);
  correct(world, waybill, bill, input);
  answer(world, bill, 'carrierSended');
  // Runs after `correct`, so `weightText` works on the corrected waybill.
  note(world, waybill, '承运方确认回单', `签收${weightText(world, waybill)}，回单已提交给货主`, {
    remark: input.remark ?? '',
  });
  world.writeShippers(
    sourceOf(world, waybill),
    '回单待确认',
    `运单 ${waybill.billCode} 的回单已由承运方确认，请及时核对。`,
  );
}

export function refuseAsCarrier(
  world: World,
  caller: Caller,
  { consignmentId, refusedReason }: RefuseReceiptInput,
) {
  const { waybill, bill } = take(world, caller, consignmentId, 'carrierRefuses');
  // Thrown before `answer`, so the bill keeps its status.
  if (isDinas(world, waybill)) throw new Refusal('砂石/土渣模式的回单不能拒绝');
  answer(world, bill, 'carrierRefused', refusedReason);
  note(world, waybill, '承运方拒绝回单', refusedReason || '等待司机重新提交', {
    refuseReason: refusedReason,
  });
}

/** The shipper confirms a return bill. This creates the `Settlement`, so that the driver can be paid. */
export function confirmAsShipper(world: World, caller: Caller, input: ConfirmReceiptInput) {
  const { waybill, bill } = take(world, caller, input.consignmentId, 'shipperConfirms');
  checkConfirmation(world, waybill, input);
  // With the 'dinas' pattern the shipper only agrees: the containers and remark that he sends are
  // not stored on waybill or bill, though the remark still goes into the note.
  if (!isDinas(world, waybill)) correct(world, waybill, bill, input);
  answer(world, bill, 'shipperConfirm');
  note(world, waybill, '货主确认回单', `签收${weightText(world, waybill)}，回单已确认`, {
    remark: input.remark ?? '',
  });
  // Does nothing unless a prepayment is still 'paying' and this is its split point.
  reachSplitPoint(world, waybill, 'shipperConfirm');
  world.settlements.add({
    billCode: world.number('JS'),
    waybillId: waybill.id,
    time: world.now(),
    increaseFee: 0,
    reduceFee: 0,
    damageFee: 0,
    remark: '',
  });
  world.write(
    dispatcherOf(world, waybill),
    '回单已确认',
    `运单 ${waybill.billCode} 的回单已确认，可以结算运费。`,
  );
}

export function refuseAsShipper(
  world: World,
  caller: Caller,
  { consignmentId, refusedReason }: RefuseReceiptInput,
) {
  const { waybill, bill } = take(world, caller, consignmentId, 'shipperRefuses');
  // Who acts next depends on the waybill: with a carrier order the carrier may confirm or refuse
  // again, without one the driver may call `resend`.
  answer(world, bill, 'shipperRefused', refusedReason);
  note(world, waybill, '货主拒绝回单', refusedReason || '等待重新提交', { refuseReason: refusedReason });
  world.write(
    dispatcherOf(world, waybill),
    '回单被拒绝',
    `运单 ${waybill.billCode} 的回单被拒绝：${refusedReason}`,
  );
}

/** The driver corrects a refused return bill. One refused by the shipper only if there is no carrier to correct it. */
export function resend(world: World, waybill: Waybill, reached: Reached = {}) {
  const bill = returnBillOf(world, waybill);
  if (!bill) throw outOfTurn();
  const from: ReceiptStatusEnum[] = ['carrierRefused'];
  if (!orderOf(world, waybill)) from.push('shipperRefused');
  checkTurn(from, bill.status);
  // Comes after the status check, so a bill that is not open to the driver keeps its weights.
  reweigh(world, waybill, reached);
  answer(world, bill, 'driverSended');
  note(world, waybill, '司机重新提交回单', `签收${weightText(world, waybill)}，等待确认`);
}
