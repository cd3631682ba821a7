import { TabView } from 'react-native-tab-view';
import type { PagerProps } from './PagerProps';
import { Screen } from './Screen';

/** Pages side by side. The user swipes to change them. */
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
