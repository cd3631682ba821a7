import type { ReactNode } from 'react';

/** One page of what the reader wants to see. */
export interface ListQuery {
  /** How many rows to pass over, and how many to answer. */
  skip: number;
  take: number;
  search: string;
  startTime: string;
  endTime: string;
  /** The list renews itself; the reader has asked for nothing. */
  isRenewal?: boolean;
}

/** The rows, and what else the server says beside them. */
export type ListAnswer<Row, Extra> = Extra & { items?: Row[] | null };

export interface Counted {
  totalCount?: number;
}

/** What a list knows of its records. Written as methods, so that tabs of different records stand side by side. */
export interface ListSource<Row, Extra = Counted> {
  /** 10 unless it is given. */
  pageSize?: number;
  /**
   * Asks for one page; one that is not full is the last. A rejection is a failure: who has nothing to ask for
   * answers `{}`.
   */
  onFetch: (query: ListQuery) => Promise<ListAnswer<Row, Extra>>;
  /**
   * `refresh` asks for the shown rows again and leaves the reader where he is. A button that waits for it is not pressed
   * for a row that still shows what was before.
   */
  renderItem(item: Row, list: { index: number; refresh: () => Promise<void> }): ReactNode;
  /** What tells the records apart, where it is not their `id`. */
  rowKey?(item: Row, index: number): string | number;
  /** Gets the whole answer with which the list starts, when its rows are shown: for counts and sums beside them. */
  onAnswer?(answer: ListAnswer<Row, Extra>): void;
}
