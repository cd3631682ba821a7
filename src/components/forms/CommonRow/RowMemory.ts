import { compareShallow, compareStructural, runInAction } from 'mobx';
import { isValidElement } from 'react';
import type { FieldRow } from './RowConfig';

type Fields = Record<string, unknown>;
type Action = (...values: unknown[]) => unknown;

interface Held {
  newest: Fields;
  row?: FieldRow;
}

function looksSame(one: unknown, other: unknown) {
  if (typeof one === 'function' && typeof other === 'function') return true;
  if (!isValidElement(one) || !isValidElement(other)) return compareStructural(one, other);
  return one.type === other.type && compareShallow(one.props, other.props);
}

/**
 * Forms create all their row objects again at every keystroke. If a row looks the same as before, `recall` answers the
 * old object, so that the row is not redrawn. Its functions call the newest ones of the form.
 */
export class RowMemory {
  private readonly rows = new Map<string, Held>();

  recall(key: string, config: FieldRow): FieldRow {
    const newest = { ...config } as Fields;
    const held = this.rows.get(key) ?? { newest: {} };
    const earlier = held.newest;
    held.newest = newest;

    const fields = Object.keys(newest);
    const isAsBefore =
      fields.length === Object.keys(earlier).length &&
      fields.every(field => looksSame(earlier[field], newest[field]));
    if (held.row && isAsBefore) return held.row;

    this.rows.set(key, held);
    held.row = Object.fromEntries(
      fields.map(field => {
        const run: Action = (...values) =>
          runInAction(() => (held.newest[field] as Action | undefined)?.(...values));
        return [field, typeof newest[field] === 'function' ? run : newest[field]];
      }),
    ) as unknown as FieldRow;
    return held.row;
  }
}
