import { type ReactElement, useState } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { Pager } from '../../platform/Pager';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  tabs: { key: string; title: string }[];
  /** First called when the tab is first shown. */
  renderPage: (tab: number) => ReactElement;
}

/** Tabs with their pages. The user can also swipe. */
export function SwipeTabs({ tabs, renderPage }: Props) {
  const [index, setIndex] = useState(0);
  return (
    <>
      <View accessibilityRole="tablist" style={styles.bar}>
        {tabs.map(({ key, title }, tab) => (
          <TouchableOpacity
            key={key}
            accessibilityRole="tab"
            aria-selected={tab === index}
            style={[styles.tab, tab === index && styles.selected]}
            onPress={() => setIndex(tab)}
          >
            <Text style={[styles.title, tab === index && styles.chosen]}>{title}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <Pager
        keys={tabs.map(({ key }) => key)}
        index={index}
        onIndexChange={setIndex}
        renderPage={renderPage}
      />
    </>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  bar: { flexDirection: 'row', backgroundColor: color.white_color },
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
  chosen: { fontWeight: 'bold' },
});
