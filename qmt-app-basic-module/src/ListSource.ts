import type { ReactNode } from 'react';

/** The request for one page of a list. */
export interface ListQuery {
  /** The number of rows before this page, and of rows on it. */
  skip: number;
  take: number;
  search: string;
  startTime: string;
  endTime: string;
  /** The list refreshes by itself, not because of the user. */
  isRenewal?: boolean;
}

/** The rows, and other fields of the server's answer such as sums. */
export type ListAnswer<Row, Extra> = Extra & { items?: Row[] | null };

/** The result of an action on a record: it has left the list, or it has these new values. */
export type Outcome<Row> = 'gone' | Partial<Row>;

export interface Counted {
  totalCount?: number;
}

/** How a list loads and draws its records. Methods, not properties: so one array can hold tabs of different records. */
export interface ListSource<Row, Extra = Counted> {
  /** The default is 10. */
  pageSize?: number;
  /**
   * Loads one page. A page that is not full is the last one. A rejection shows the error page, so answer `{}` where
   * there is nothing to load.
   */
  onFetch: (query: ListQuery) => Promise<ListAnswer<Row, Extra>>;
  /**
   * `refresh` loads the shown rows again and keeps the scroll position. A button should wait for it: until then its row
   * shows old data and must not be pressed again. With `now`, the row shows the result of an action at once, so that the
   * user can go on with the next row.
   */
  renderItem(item: Row, list: { index: number; refresh: (now?: Outcome<Row>) => Promise<void> }): ReactNode;
  /** The unique key of a record, if it has no `id`. */
  rowKey?(item: Row, index: number): string | number;
  /** The kind of card, such as the order's state. A card is reused only for records of the same kind. */
  partsOf?(row: Row): string | undefined;
  /** Gets the whole answer for the first page when it is shown, for counts and sums outside of the list. */
  onAnswer?(answer: ListAnswer<Row, Extra>): void;
}
