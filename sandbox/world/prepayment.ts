import type { PrePayInfo, TruckListItem } from '../../src/api/bill/Dispatch';
import type { PreMoneySplitPointEnum } from '../../src/enums/SharedEnums';
import { toNumber } from './decimals';
import { checkBalance, move, notePayment } from './money';
import type { Payment, Purse, Waybill } from './Records';
import { Refusal } from './Refusal';
import type { World } from './World';
import { purseOf } from './wallet';

interface Advance extends Pick<Payment, 'payerId' | 'receiverId' | 'to' | 'money' | 'payWay'> {
  from: Purse;
  isNeedPlatformHelpPay: boolean;
  remark: string;
}

/** The prepayment of a dispatch, or nothing. Throws if it cannot be paid. */
export function advanceOf(
  world: World,
  { payerId, belong }: { payerId: string; belong: string },
  truck: TruckListItem,
  info: PrePayInfo | null,
): Advance | undefined {
  if (!truck.isPrePay) return undefined;
  const payWay = info?.payWay ?? 'balance';
  const money = toNumber(truck.preMoney);
  if (money <= 0) throw new Refusal('请输入预付金额');
  if (money > toNumber(truck.total)) throw new Refusal('预付金额不能超过运费总价');
  const isNeedPlatformHelpPay = payWay === 'bankcard' || !!info?.isNeedPlatformHelpPay;
  const from = isNeedPlatformHelpPay ? 'platform' : purseOf(world, payerId, payWay, belong);
  if (!from) throw new Refusal('付款账户未开通');
  checkBalance(world, from, money);
  const to = purseOf(world, truck.driverId, payWay);
  if (!to) throw new Refusal('司机收款账户未开通');
  const remark = info?.remark ?? '';
  return { payerId, receiverId: truck.driverId, from, to, money, payWay, isNeedPlatformHelpPay, remark };
}

/** Moves the prepayment to "hold". If the platform is to pay it, no money moves yet. */
export function holdAdvance(world: World, waybill: Waybill, { from, ...advance }: Advance) {
  const payment = notePayment(world, {
    ...advance,
    reason: 'prepayment',
    waybillId: waybill.id,
    status: 'paying',
  });
  if (!advance.isNeedPlatformHelpPay)
    move(world, { from, to: 'hold', money: advance.money, reason: 'prepayment', paymentId: payment.id });
}

export const prepaymentOf = (world: World, waybill: Waybill) =>
  world.payments.of('waybillId', waybill.id).find(payment => payment.reason === 'prepayment');

/** The truck has reached a node. If the prepayment is due there, the driver gets it. */
export function reachSplitPoint(world: World, waybill: Waybill, point: PreMoneySplitPointEnum) {
  const payment = prepaymentOf(world, waybill);
  if (payment?.status !== 'paying' || payment.isNeedPlatformHelpPay || waybill.splitPoint !== point) return;
  move(world, {
    from: 'hold',
    to: payment.to,
    money: payment.money,
    reason: 'prepayment',
    paymentId: payment.id,
  });
  payment.status = 'payed';
}

/** The truck was cancelled: returns a prepayment that the driver has not got yet. */
export function returnAdvance(world: World, waybill: Waybill) {
  const payment = prepaymentOf(world, waybill);
  if (payment?.status !== 'paying') return;
  const [held] = world.moves.of('paymentId', payment.id);
  if (held)
    move(world, {
      from: 'hold',
      to: held.from,
      money: held.money,
      reason: 'prepayment',
      paymentId: payment.id,
    });
  payment.status = 'none';
}
