import { TabView } from 'react-native-tab-view';
import type { PagerProps } from './PagerProps';
import { Screen } from './Screen';

/** Pages that a swipe changes. */
export function Pager({ keys, index, onIndexChange, renderPage }: PagerProps) {
  return (
    <TabView
      lazy
      navigationState={{ index, routes: keys.map(key => ({ key })) }}
      initialLayout={{ width: Screen.width }}
      onIndexChange={onIndexChange}
      renderTabBar={() => null}
      renderScene={({ route }) => renderPage(keys.indexOf(route.key))}
    />
  );
}
