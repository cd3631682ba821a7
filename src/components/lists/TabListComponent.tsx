import type { DateChoice } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { NavigationBar } from '../frame/NavigationBar';
import { Styles } from '../Styles';
import { TabListPage } from './TabListPage';
import { TabPages, type TabRoute } from './TabPages';

interface Props<Row> {
  tabTitle: string;
  /** Lists under a bar of tabs, or a single list without one. */
  routes: TabRoute<Row>[] | ListSource<Row>;
  /** The range that the lists start with. */
  inputDate?: DateChoice;
  /** Takes the place of the way back. */
  tabBack?: () => void;
  /** Tells the opener, when the screen has closed, that its numbers may have changed. */
  refreshData?: () => void;
}

/** A screen of searchable lists. */
export function TabListComponent<Row>({ tabTitle, routes, inputDate, tabBack, refreshData }: Props<Row>) {
  const onClosed = useRef(refreshData);
  onClosed.current = refreshData;
  useEffect(() => () => onClosed.current?.(), []);

  return (
    <View style={styles.page}>
      <NavigationBar title={tabTitle} onBack={tabBack} />
      {Array.isArray(routes) ? (
        <TabPages routes={routes} inputDate={inputDate} />
      ) : (
        <TabListPage {...routes} inputDate={inputDate} />
      )}
    </View>
  );
}

const styles = Styles.create({ page: { flex: 1 } });
