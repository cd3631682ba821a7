import type { Platform } from '../Platform';
import { notFound, OutOfTurn } from '../world/Refusal';

/**
 * Acts as somebody who does not use this app, such as a driver. Gets the body of the POST and answers the changed
 * record.
 */
// biome-ignore lint/suspicious/noExplicitAny: every command has its own body
export type Command = (platform: Platform, input: any) => unknown;

/**
 * Takes a step with the record of this id or number. Without a name, it takes the newest record that allows the step.
 * It finds it by trying: a step that is not allowed throws and changes nothing.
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

/** Finds an enterprise by its id, its name or the phone number of one of its accounts. */
export function enterpriseNamed(platform: Platform, name: string) {
  const { enterprises } = platform.world;
  const found =
    platform.enterprise(platform.accountNamed(name)?.enterpriseId ?? name) ??
    enterprises.all().find(each => each.name === name);
  if (!found) throw notFound();
  return found;
}
