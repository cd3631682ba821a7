/**
 * The records of one kind, in the order of their creation. `get` finds one by id. `of` quickly finds all with the same
 * parent, such as the waybills of an order. A record must never change its parents.
 */
export class Table<Row extends { id: string }, Parent extends keyof Row & string = never> {
  private readonly rows = new Map<string, Row>();
  private readonly children = new Map<string, Set<Row>>();
  /** The number of the newest record. It only grows, so that no id is used twice. */
  born = 0;

  constructor(
    private readonly name: string,
    private readonly parents: readonly Parent[] = [],
  ) {}

  /** Adds a record. Without an id, it gets the next free one. */
  add(record: Omit<Row, 'id'> & { id?: string }) {
    do this.born++;
    while (!record.id && this.rows.has(`${this.name}-${this.born}`));
    const row = { ...record, id: record.id ?? `${this.name}-${this.born}` } as Row;
    this.rows.set(row.id, row);
    for (const parent of this.parents) {
      const key = `${parent}/${row[parent]}`;
      const siblings = this.children.get(key);
      if (siblings) siblings.add(row);
      else this.children.set(key, new Set([row]));
    }
    return row;
  }

  delete(row: Row) {
    this.rows.delete(row.id);
    for (const parent of this.parents) this.children.get(`${parent}/${row[parent]}`)?.delete(row);
  }

  get = (id: string) => this.rows.get(id);
  all = () => [...this.rows.values()];
  of = (parent: Parent, id: string): Row[] => [...(this.children.get(`${parent}/${id}`) ?? [])];

  /** Copies the records of another table. */
  copyFrom(other: Pick<Table<Row>, 'all' | 'born'>) {
    for (const row of other.all()) this.add(structuredClone(row));
    this.born = other.born;
  }
}
