import { Styles } from './Styles';
import { Text } from './Text';
import { ThemeColors } from './ThemeColors';

/** A small framed word beside a name, such as the class of a driving licence. */
export const Badge = ({ text }: { text?: string }) =>
  text ? <Text style={styles.badge}>{text}</Text> : null;

const { color } = ThemeColors;

const styles = Styles.create({
  badge: {
    flexShrink: 0,
    marginLeft: 8,
    paddingHorizontal: 5,
    borderWidth: 1,
    borderColor: color.card_color_unit,
    borderRadius: 4,
    color: color.card_color_unit,
    fontSize: 11,
  },
});
