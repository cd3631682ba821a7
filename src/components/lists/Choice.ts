import { makeAutoObservable, observable } from 'mobx';

type Key = string | number;

/** The chosen records of a list, in the order of the user's choice. A new search does not change them. */
export class Choice<Row> {
  private readonly chosen = observable.map<Key, Row>(undefined, { deep: false });

  constructor(readonly rowKey = (row: Row) => (row as { id: Key }).id) {
    makeAutoObservable<this, 'chosen'>(this, { chosen: false, rowKey: false }, { autoBind: true });
  }

  get items() {
    return [...this.chosen.values()];
  }

  has(row: Row) {
    return this.chosen.has(this.rowKey(row));
  }

  toggle(row: Row) {
    if (!this.chosen.delete(this.rowKey(row))) this.chosen.set(this.rowKey(row), row);
  }

  /** Removes all chosen records that are not in `rows`. */
  keep(rows: readonly Row[]) {
    const keys = new Set(rows.map(this.rowKey));
    for (const key of this.chosen.keys()) if (!keys.has(key)) this.chosen.delete(key);
  }

  clear() {
    this.chosen.clear();
  }
}
