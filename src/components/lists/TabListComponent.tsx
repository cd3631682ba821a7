import type { DateChoice } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { useEffect, useRef } from 'react';
import { NavigationBar } from '../frame/NavigationBar';
import { TabListPage } from './TabListPage';
import { TabPages, type TabRoute } from './TabPages';

interface Props<Row> {
  tabTitle: string;
  /** Several lists with tabs, or one list without tabs. */
  routes: TabRoute<Row>[] | ListSource<Row>;
  /** The date range at the start. */
  inputDate?: DateChoice;
  /** Called by the back arrow, in place of closing the screen. */
  tabBack?: () => void;
  /** Called when the screen is closed: the numbers on the screen below may have changed. */
  refreshData?: () => void;
}

/** A screen with one or several lists, each with a search field. */
export function TabListComponent<Row>({ tabTitle, routes, inputDate, tabBack, refreshData }: Props<Row>) {
  const onClosed = useRef(refreshData);
  onClosed.current = refreshData;
  useEffect(() => () => onClosed.current?.(), []);

  return (
    <>
      <NavigationBar title={tabTitle} onBack={tabBack} />
      {Array.isArray(routes) ? (
        <TabPages routes={routes} inputDate={inputDate} />
      ) : (
        <TabListPage {...routes} inputDate={inputDate} />
      )}
    </>
  );
}
