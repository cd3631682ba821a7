import { minus, sum } from './decimals';
import type { Move, Purse } from './Records';
import { Refusal } from './Refusal';
import type { World } from './World';

/** Whoever they are, these two are never empty. */
const isBottomless = (purse: Purse) => purse === 'platform' || purse === 'outside';

export const balanceOf = (world: World, purse: Purse) =>
  minus(
    sum(world.moves.of('to', purse).map(move => move.money)),
    sum(world.moves.of('from', purse).map(move => move.money)),
  );

export function checkBalance(world: World, purse: Purse, money: number) {
  if (!isBottomless(purse) && balanceOf(world, purse) < money) throw new Refusal('账户余额不足');
}

/** The only way in which money changes its holder. */
export function move(world: World, given: Omit<Move, 'id' | 'time'>) {
  checkBalance(world, given.from, given.money);
  return world.moves.add({ ...given, time: world.now() });
}
