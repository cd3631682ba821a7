import type { Move, Payment, Purse } from './Records';
import { OutOfTurn } from './Refusal';
import type { World } from './World';

/** Whoever they are, these two are never empty. */
const isBottomless = (purse: Purse) => purse === 'platform' || purse === 'outside';

/** Money has whole cents, which add up exactly. */
const centsOf = (moves: Move[]) => moves.reduce((total, move) => total + Math.round(move.money * 100), 0);

/** What a purse holds, or held at some time. */
export function balanceOf(world: World, purse: Purse, at?: string) {
  const sides = [world.moves.of('to', purse), world.moves.of('from', purse)];
  const [come, gone] = sides.map(moves => centsOf(at ? moves.filter(({ time }) => time <= at) : moves));
  return (come - gone) / 100;
}

export function checkBalance(world: World, purse: Purse, money: number) {
  if (!isBottomless(purse) && balanceOf(world, purse) < money) throw new OutOfTurn('账户余额不足');
}

/** The enterprise or the driver to whom a purse belongs. */
function ownerOf(world: World, purse: Purse) {
  const [kind, id] = purse.split(/\/(.*)/);
  const tables = { wallet: world.wallets, card: world.bankCards, oil: world.oilCards };
  return tables[kind as keyof typeof tables]?.get(id)?.ownerId;
}

/** The only way in which money changes its holder. */
export function move(world: World, given: Omit<Move, 'id' | 'time'>) {
  // What is under way was checked when it left, and nobody looks for it among thousands.
  if (given.from !== 'hold') checkBalance(world, given.from, given.money);
  const waybillId = given.waybillId ?? world.payments.get(given.paymentId)?.waybillId;
  const made = world.moves.add({ ...given, waybillId, time: world.now() });
  for (const purse of [given.from, given.to]) {
    const enterpriseId = ownerOf(world, purse);
    if (enterpriseId) world.tell({ enterpriseId, event: 'Pay' });
  }
  return made;
}

type Due = Pick<Payment, 'reason' | 'payerId' | 'receiverId' | 'to' | 'money'>;

/** Notes a payment: from the balance, at once and without a fee, unless told otherwise. The money moves by itself. */
export const notePayment = (world: World, payment: Due & Partial<Payment>) =>
  world.payments.add({
    billCode: world.number('JS'),
    fee: 0,
    payWay: 'balance',
    isNeedPlatformHelpPay: false,
    status: 'payed',
    remark: '',
    time: world.now(),
    ...payment,
  });
