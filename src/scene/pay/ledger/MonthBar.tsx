import { openDateWheel } from 'qmt-app-basic-module/src/dateWheel';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useEffect, useRef } from 'react';
import { Image, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';

/** January is 1. */
export type Month = [year: number, month: number];

export function thisMonth(): Month {
  const now = new Date();
  return [now.getFullYear(), now.getMonth() + 1];
}

interface Props {
  title: string;
  month: Month;
  onChange: (month: Month) => void;
  /** The totals of the month. */
  sums?: string[];
}

/** Shows the month of a ledger. A press opens the choice of another month. */
export function MonthBar({ title, month, onChange, sums }: Props) {
  const closeWheel = useRef(() => {});
  useEffect(() => () => closeWheel.current(), []);

  const choose = () => {
    closeWheel.current = openDateWheel({
      title,
      timeType: 'm',
      selected: month,
      onConfirm: chosen => onChange(chosen as Month),
    });
  };
  return (
    <OnceTouch activeOpacity={0.7} style={styles.bar} onPress={choose}>
      <Text style={styles.month}>
        {month[0]}年{month[1]}月
      </Text>
      <Image source={Images.icon_iconfont_up} style={styles.arrow} />
      <View style={styles.sums}>
        {sums?.map(sum => (
          <Text key={sum} style={styles.sum}>
            {sum}
          </Text>
        ))}
      </View>
    </OnceTouch>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: color.row_line,
    backgroundColor: color.white_color,
  },
  month: { color: color.text_routine_color, fontSize: 15, fontWeight: 'bold' },
  arrow: { width: 10, height: 10, marginLeft: 8, resizeMode: 'contain' },
  sums: { flex: 1, alignItems: 'flex-end', gap: 4 },
  sum: { color: color.text_second_auxiliary_color, fontSize: 11, fontVariant: ['tabular-nums'] },
});
