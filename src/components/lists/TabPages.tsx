import type { ListBarProps } from 'qmt-app-basic-module/src/ListBar';
import type { ListDateInfo } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { SwipeTabs } from './SwipeTabs';
import { TabListPage } from './TabListPage';

/** One tab with its list. */
export type TabRoute<Row> = ListSource<Row> &
  Pick<ListBarProps, 'placeholder'> & { key: string; title: string };

interface Props<Row> {
  routes: TabRoute<Row>[];
  inputDate?: ListDateInfo;
}

/** Lists side by side under a bar of tabs; each loads when it is first shown. */
export const TabPages = <Row,>({ routes, inputDate }: Props<Row>) => (
  <SwipeTabs
    tabs={routes}
    renderPage={tab => {
      const { key, title, ...list } = routes[tab];
      return <TabListPage {...list} inputDate={inputDate} />;
    }}
  />
);
