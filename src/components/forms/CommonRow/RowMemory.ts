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
 * Forms build all their rows anew at every keystroke. A row that looks as before is answered as the same object,
 * so that it is not drawn again; its actions always run the newest ones of the form.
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
