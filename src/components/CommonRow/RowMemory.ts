import { compareStructural } from 'mobx';
import { isValidElement } from 'react';
import type { RowConfig } from './RowConfig';

type Fields = Record<string, unknown>;
type Action = (...values: unknown[]) => unknown;

function looksSame(one: unknown, other: unknown) {
  if (one === other || (typeof one === 'function' && typeof other === 'function')) return true;
  return !isValidElement(one) && !isValidElement(other) && compareStructural(one, other);
}

/**
 * Forms build all their rows anew at every keystroke. A row that looks as before is answered as the same object,
 * so that it is not drawn again; its actions always run the newest ones of the form.
 */
export class RowMemory {
  private readonly rows = new Map<string, { newest: Fields; row: RowConfig }>();

  recall(key: string, config: RowConfig): RowConfig {
    const newest = { ...config } as Fields;
    const known = this.rows.get(key);
    const fields = Object.keys({ ...known?.newest, ...newest });
    if (known && fields.every(field => looksSame(known.newest[field], newest[field]))) {
      known.newest = newest;
      return known.row;
    }

    const entry = { newest, row: {} as RowConfig };
    for (const [field, value] of Object.entries(newest)) {
      const run: Action = (...values) => (entry.newest[field] as Action)(...values);
      (entry.row as Fields)[field] = typeof value === 'function' ? run : value;
    }
    this.rows.set(key, entry);
    return entry.row;
  }
}
