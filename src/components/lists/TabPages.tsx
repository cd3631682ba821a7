import type { ListDateInfo } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { useState } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { Pager } from '../../platform/Pager';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { TabListPage } from './TabListPage';

/** One tab with its list. */
export type TabRoute<Row> = ListSource<Row> & { key: string; title: string };

interface Props<Row> {
  routes: TabRoute<Row>[];
  inputDate?: ListDateInfo;
}

/** Lists side by side under a bar of tabs; each loads when it is first shown. */
export function TabPages<Row>({ routes, inputDate }: Props<Row>) {
  const [index, setIndex] = useState(0);
  return (
    <>
      <View accessibilityRole="tablist" style={styles.bar}>
        {routes.map(({ key, title }, tab) => (
          <TouchableOpacity
            key={key}
            accessibilityRole="tab"
            aria-selected={tab === index}
            style={[styles.tab, tab === index && styles.selected]}
            onPress={() => setIndex(tab)}
          >
            <Text style={styles.title}>{title}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <Pager
        keys={routes.map(({ key }) => key)}
        index={index}
        onIndexChange={setIndex}
        renderPage={tab => {
          const { key, title, ...list } = routes[tab];
          return <TabListPage {...list} inputDate={inputDate} />;
        }}
      />
    </>
  );
}

const styles = Styles.create({
  bar: { flexDirection: 'row', backgroundColor: '#fff' },
  tab: {
    flex: 1,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
  selected: { borderColor: '#ff7200' },
  title: { textAlign: 'center', color: '#000', fontSize: 14 },
});
