import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useState } from 'react';
import { View } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  tabs: string[];
  /** Set it to change the tab by code. */
  selected?: number;
  onChangeTab?: (index: number) => void;
}

/** A bar of tabs without pages. The first tab is chosen at the start. */
export function TabSwitchBar({ tabs, onChangeTab, ...props }: Props) {
  const [touched, setTouched] = useState(0);
  const selected = props.selected ?? touched;
  const choose = (index: number) => {
    if (index === selected) return;
    setTouched(index);
    onChangeTab?.(index);
  };
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {tabs.map((text, index) => (
        <OnceTouch
          // biome-ignore lint/suspicious/noArrayIndexKey: a tab has no id
          key={index}
          accessibilityRole="tab"
          aria-selected={index === selected}
          activeOpacity={0.75}
          style={styles.tab}
          onPress={() => choose(index)}
        >
          <Text style={[styles.text, index === selected && styles.selectedText]}>{text}</Text>
          <View style={[styles.line, index === selected && styles.selectedLine]} />
        </OnceTouch>
      ))}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  bar: { flexDirection: 'row', justifyContent: 'center', backgroundColor: 'white' },
  // The touch area is 4 units higher than the visible bar, so that a finger hits it.
  tab: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: -4,
    paddingTop: 4,
    paddingHorizontal: 30,
  },
  text: { color: color.text_four_auxiliary_color, fontSize: 17 },
  selectedText: { color: '#000', fontWeight: 'bold' },
  line: { width: 30, height: 3, marginTop: 5, borderRadius: 5, backgroundColor: 'white' },
  selectedLine: { backgroundColor: color.main_color },
});
