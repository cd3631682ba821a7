import { useState } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';

interface Props {
  items: string[];
  /** The option that is chosen at first. */
  selectIndex?: number;
  changeTab?: (text: string, index: number) => void;
  paymentStyle?: StyleProp<ViewStyle>;
}

/** A few options in a row. The user chooses one. */
export function OptionChips({ items, selectIndex = 0, changeTab, paymentStyle }: Props) {
  const [chosen, choose] = useState(selectIndex);
  return (
    <View accessibilityRole="radiogroup" style={[styles.row, paymentStyle]}>
      {items.map((text, index) => (
        <Pressable
          // biome-ignore lint/suspicious/noArrayIndexKey: a choice is its position
          key={index}
          accessibilityRole="radio"
          aria-checked={index === chosen}
          style={styles.reach}
          onPress={() => {
            changeTab?.(text, index);
            choose(index);
          }}
        >
          <View style={[styles.chip, index === chosen && styles.chosen]}>
            <Text style={[styles.text, index === chosen && styles.chosenText]}>{text}</Text>
          </View>
        </Pressable>
      ))}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12 },
  reach: { width: '33.33%', padding: 4 },
  chip: {
    flexGrow: 1,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: color.bg_line_color,
    borderRadius: 24,
    backgroundColor: color.bg_line_color,
  },
  chosen: { borderColor: color.main_color, backgroundColor: color.soft },
  text: { textAlign: 'center', color: color.text_second_auxiliary_color, fontSize: 13 },
  chosenText: { color: color.main_color, fontWeight: 'bold' },
});
