import type { Move, Payment, Purse } from './Records';
import { OutOfTurn } from './Refusal';
import type { World } from './World';

/** These purses always have enough money. */
const isBottomless = (purse: Purse) => purse === 'platform' || purse === 'outside';

/** The sum in cents, as whole numbers add up exactly. */
const centsOf = (moves: Move[]) => moves.reduce((total, move) => total + Math.round(move.money * 100), 0);

/** The balance of a purse, now or at an earlier time. */
export function balanceOf(world: World, purse: Purse, at?: string) {
  const sides = [world.moves.of('to', purse), world.moves.of('from', purse)];
  const [come, gone] = sides.map(moves => centsOf(at ? moves.filter(({ time }) => time <= at) : moves));
  return (come - gone) / 100;
}

export function checkBalance(world: World, purse: Purse, money: number) {
  if (!isBottomless(purse) && balanceOf(world, purse) < money) throw new OutOfTurn('账户余额不足');
}

/** The enterprise or driver that owns a purse. */
function ownerOf(world: World, purse: Purse) {
  const [kind, id] = purse.split(/\/(.*)/);
  const tables = { wallet: world.wallets, card: world.bankCards, oil: world.oilCards };
  return tables[kind as keyof typeof tables]?.get(id)?.ownerId;
}

/** Moves money from one purse to another. All money moves through this function. */
export function move(world: World, given: Omit<Move, 'id' | 'time'>) {
  // Money in "hold" was checked when it got there, and adding up its many moves is slow.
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

/** Adds a payment. The default is a finished one from the wallet without a fee. Call `move` for its money. */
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
