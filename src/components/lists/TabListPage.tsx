import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListDateInfo } from 'qmt-app-basic-module/src/ListDateUtils';
import { type ReactElement, useRef } from 'react';

export interface ListQuery {
  /** Counted from 0. */
  page: number;
  search: string;
  startTime: string;
  endTime: string;
}

/** What a searchable list of one kind of record needs to know. */
export interface ListSource<Row> {
  /** Reports the rows with the page size, or that nothing came. */
  requestApi: (query: ListQuery, done: (rows: Row[], pageSize: number) => void, fail: () => void) => void;
  renderItem: (item: Row, list: { index: number; onRefresh: () => void }) => ReactElement | null;
}

/** A paged list with a day range and a search field. */
export function TabListPage<Row>({
  requestApi,
  renderItem,
  inputDate,
}: ListSource<Row> & { inputDate?: ListDateInfo }) {
  const list = useRef<CommonList<Row>>(null);
  const search = useRef('');
  const onRefresh = () => list.current?.onRefresh();
  return (
    <CommonList<Row>
      ref={list}
      timeViewType="按天视图"
      inputDate={inputDate}
      isShowSearch
      search={text => {
        search.current = text;
        onRefresh();
      }}
      onFetch={(page, done, fail, startTime, endTime) =>
        requestApi({ page, search: search.current, startTime, endTime }, done, fail)
      }
      renderItem={({ item, index }) => renderItem(item, { index, onRefresh })}
    />
  );
}
