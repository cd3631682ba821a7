import { CommonList, type CommonListProps } from 'qmt-app-basic-module/src/CommonList';
import type { Ref } from 'react';

/** A list of cards with a date range and a search field. */
export const TabListPage = <Row,>(list: CommonListProps<Row> & { ref?: Ref<CommonList<Row>> }) => (
  <CommonList<Row> timeViewType="按天视图" isShowSearch isReusingCards {...list} />
);
