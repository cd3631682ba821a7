import { createOnceGuard } from 'qmt-app-basic-module/src/CallOnceInterval';
import { useState } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';

interface Props {
  text: string;
  onPress: () => void;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

export function DialogButton({ text, onPress, style, testID }: Props) {
  const [once] = useState(() => createOnceGuard(500));
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.6}
      style={styles.button}
      testID={testID}
      onPress={() => once(onPress)}
    >
      <Text style={[styles.text, style]}>{text}</Text>
    </TouchableOpacity>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  button: { flex: 1, alignItems: 'center', paddingVertical: 16 },
  text: { color: color.main_color, fontSize: 15, fontWeight: 'bold' },
});
