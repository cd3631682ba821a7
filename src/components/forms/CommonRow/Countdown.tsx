import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { TouchableOpacity } from 'react-native';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';
import { useCountdown } from '../useCountdown';

interface Props {
  /** Asks for the code; the count starts when it answers true. */
  shouldStartCountdown?: () => unknown;
}

/** The button that asks for a code by SMS, once a minute. */
export const Countdown = observer(({ shouldStartCountdown }: Props) => {
  const { isCounting, label, start } = useCountdown();
  const isOff = isCounting || !NetWorkStore.isConnected;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      disabled={isOff}
      onPress={() => shouldStartCountdown?.() && start()}
      style={styles.button}
    >
      <Text style={[styles.text, isOff && styles.disabled]}>{label}</Text>
    </TouchableOpacity>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  button: { width: 100, height: 46, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 11, color: color.main_color, fontWeight: 'bold' },
  disabled: { color: color.hint },
});
