import type { Platform } from '../Platform';
import { notFound, OutOfTurn } from '../world/Refusal';

/** Plays one of the other sides: takes the body of a POST and answers the record that it changed. */
// biome-ignore lint/suspicious/noExplicitAny: every command names its own body
export type Command = (platform: Platform, input: any) => unknown;

/**
 * Takes a step with the record of this id or number or, without one, with the newest that it fits: a step out of
 * turn changes nothing, and so can be tried.
 */
export function take<Row extends { id: string; billCode?: string; orderDate?: string }, Result>(
  rows: Row[],
  name: string | undefined,
  step: (row: Row) => Result,
): Result {
  const named = name
    ? rows.filter(({ id, billCode }) => id === name || billCode === name)
    : rows.toReversed();
  let refusal: Error = notFound();
  for (const row of named)
    try {
      return step(row);
    } catch (error) {
      if (!(error instanceof OutOfTurn)) throw error;
      refusal = error;
    }
  throw refusal;
}

/** An enterprise by its id, its name or the phone of one of its accounts. */
export function enterpriseNamed(platform: Platform, name: string) {
  const { enterprises } = platform.world;
  const found =
    platform.enterprise(platform.accountNamed(name)?.enterpriseId ?? name) ??
    enterprises.all().find(each => each.name === name);
  if (!found) throw notFound();
  return found;
}
