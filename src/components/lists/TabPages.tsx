import type { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListBarProps } from 'qmt-app-basic-module/src/ListBar';
import type { DateChoice } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { useRef } from 'react';
import { SwipeTabs } from './SwipeTabs';
import { TabListPage } from './TabListPage';

/** One tab with its list. */
export type TabRoute<Row> = ListSource<Row> &
  Pick<ListBarProps, 'placeholder'> & { key: string; title: string };

interface Props<Row> {
  routes: TabRoute<Row>[];
  inputDate?: DateChoice;
}

/** Tabs with lists. Each list loads when it is first shown. */
export function TabPages<Row>({ routes, inputDate }: Props<Row>) {
  const lists = useRef(new Map<string, CommonList<Row> | null>()).current;
  return (
    <SwipeTabs
      tabs={routes}
      renderPage={tab => {
        const { key, title, ...source } = routes[tab];
        return (
          <TabListPage
            {...source}
            ref={page => void lists.set(key, page)}
            renderItem={(row, list) =>
              source.renderItem(row, {
                ...list,
                refresh(now) {
                  // A record may be on several tabs, and all must show its new state.
                  for (const [other, page] of lists) if (other !== key) page?.onRefresh();
                  return list.refresh(now);
                },
              })
            }
            inputDate={inputDate}
          />
        );
      }}
    />
  );
}
