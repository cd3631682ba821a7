import { makeAutoObservable, observable } from 'mobx';

type Key = string | number;

/** The records that are ticked in a list, in the order in which they were. They stay through searches and pages. */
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

  clear() {
    this.chosen.clear();
  }
}
