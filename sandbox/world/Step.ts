import { notAllowed, outOfTurn } from './Refusal';
import type { Caller } from './rights';

/** What a step needs: a right of whoever takes it, and a record in one of these states. */
export interface Step<Status extends string> {
  right: string;
  from: readonly Status[];
}

/** Everything is checked before anything is written, so that a refused step leaves no trace. */
export function check<Status extends string>(
  caller: Caller,
  { right, from }: Step<Status>,
  status: Status,
  why?: string,
) {
  if (!caller.rights.has(right)) throw notAllowed();
  checkTurn(from, status, why);
}

export function checkTurn<Status extends string>(from: readonly Status[], status: Status, why?: string) {
  if (!from.includes(status)) throw outOfTurn(why);
}
