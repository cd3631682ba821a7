import type { ReactNode } from 'react';
import { Image, TouchableOpacity, View } from 'react-native';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Images } from '../../../model/Images';

interface Props {
  onDigit: (digit: string) => void;
  onDelete: () => void;
  /** The button in the last key. */
  children: ReactNode;
}

const rows = ['123', '456', '789'];

/** The app has its own keypad, because a keyboard app could store the typed password. */
export function PayPasswordKeypad({ onDigit, onDelete, children }: Props) {
  const keyOf = (digit: string) => (
    <TouchableOpacity
      key={digit}
      accessibilityRole="button"
      activeOpacity={0.7}
      style={styles.key}
      onPress={() => onDigit(digit)}
    >
      <Text style={styles.digit}>{digit}</Text>
    </TouchableOpacity>
  );
  return (
    <View style={styles.pad}>
      {rows.map(row => (
        <View key={row} style={styles.row}>
          {[...row].map(keyOf)}
        </View>
      ))}
      <View style={styles.row}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="删除"
          activeOpacity={0.7}
          style={[styles.key, styles.grey]}
          onPress={onDelete}
        >
          <Image source={Images.common.backspace} style={styles.backspace} />
        </TouchableOpacity>
        {keyOf('0')}
        <View style={[styles.key, styles.grey, styles.last]}>{children}</View>
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  pad: { gap: 1, paddingTop: 1, backgroundColor: color.off },
  row: { flexDirection: 'row', gap: 1 },
  key: {
    flex: 1,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.white_color,
  },
  digit: { color: color.text_routine_color, fontSize: 24 },
  // The button fills the whole key.
  last: { alignItems: 'stretch' },
  grey: { backgroundColor: '#EFEFEF' },
  backspace: { width: 24, height: 24 },
});
