import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Image, type ImageSourcePropType, type TextStyle, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';

interface Props {
  icon?: ImageSourcePropType;
  name: string;
  /** The number of the order that was paid. */
  order?: string;
  time: string;
  amount: string;
  amountColor?: TextStyle['color'];
  state?: string;
  stateColor?: TextStyle['color'];
  onPress?: () => void;
}

export const LedgerRow = (props: Props) => {
  const { icon, name, order, time, amount, amountColor, state, stateColor, onPress } = props;
  return (
    <OnceTouch
      accessibilityRole={onPress ? 'button' : 'text'}
      disable={!onPress}
      activeOpacity={0.7}
      style={styles.row}
      onPress={onPress}
    >
      <Image source={icon} style={styles.icon} />
      <View style={styles.content}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {!!order && <Text style={styles.order}>{order}</Text>}
          <Text style={styles.time}>{time}</Text>
        </View>
        <View style={styles.sum}>
          <Text style={[styles.amount, !!amountColor && { color: amountColor }]}>{amount}</Text>
          {!!state && <Text style={[styles.state, { color: stateColor }]}>{state}</Text>}
        </View>
      </View>
    </OnceTouch>
  );
};

const { color } = ThemeColors;

const styles = Styles.create({
  row: { flexDirection: 'row', gap: 12, paddingLeft: 16, backgroundColor: color.white_color },
  icon: { width: 36, height: 36, marginTop: 12 },
  content: {
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    paddingTop: 13,
    paddingBottom: 12,
    paddingRight: 16,
    borderBottomWidth: 1,
    borderColor: color.row_line,
  },
  texts: { flex: 1, gap: 4 },
  name: { color: color.text_routine_color, fontSize: 13, fontWeight: 'bold' },
  order: { color: color.text_second_auxiliary_color, fontSize: 11 },
  time: { color: color.text_four_auxiliary_color, fontSize: 11 },
  sum: { alignItems: 'flex-end', gap: 4 },
  amount: {
    color: color.text_routine_color,
    fontSize: 15,
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
  },
  state: { fontSize: 11, fontWeight: 'bold' },
});
