import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  items: (string | undefined | false)[];
  style?: StyleProp<ViewStyle>;
}

/** Small grey labels. Empty ones are left out. */
export function TagRow({ items, style }: Props) {
  const shown = items.filter(Boolean);
  if (!shown.length) return null;
  return (
    <View style={[styles.row, style]}>
      {shown.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two labels may be equal
        <Text key={index} style={styles.tag}>
          {item}
        </Text>
      ))}
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    color: color.text_second_auxiliary_color,
    fontSize: 11,
    lineHeight: 16,
    backgroundColor: color.bg_line_color,
  },
});
