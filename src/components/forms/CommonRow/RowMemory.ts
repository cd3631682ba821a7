import { compareShallow, compareStructural } from 'mobx';
import { isValidElement } from 'react';
import type { RowConfig } from './RowConfig';

type Fields = Record<string, unknown>;
type Action = (...values: unknown[]) => unknown;

interface Held {
  newest: Fields;
  row: RowConfig;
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

  recall(key: string, config: RowConfig): RowConfig {
    const newest = { ...config } as Fields;
    const held = this.rows.get(key) ?? { newest: {}, row: {} };
    const earlier = held.newest;
    held.newest = newest;

    const fields = Object.keys(newest);
    const isAsBefore =
      fields.length === Object.keys(earlier).length &&
      fields.every(field => looksSame(earlier[field], newest[field]));
    if (!isAsBefore) {
      this.rows.set(key, held);
      held.row = Object.fromEntries(
        fields.map(field => {
          const run: Action = (...values) => (held.newest[field] as Action | undefined)?.(...values);
          return [field, typeof newest[field] === 'function' ? run : newest[field]];
        }),
      );
    }
    return held.row;
  }
}
