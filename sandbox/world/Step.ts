import { notAllowed, outOfTurn } from './Refusal';
import type { Caller } from './rights';

/** The conditions of a step: the caller's right, and the allowed states of the record. */
export interface Step<Status extends string> {
  right: string;
  from: readonly Status[];
}

/** Call it before any change, so that a refused step changes nothing. */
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
