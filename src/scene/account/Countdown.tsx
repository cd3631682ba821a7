import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useState } from 'react';
import { useCountdown } from '../../components/forms/useCountdown';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';

/** Sends a code and reports whether it went out. */
export type SendCode = (report: (isSent: boolean) => void) => void;

/** The button that sends a code and, once it has gone out, waits a minute. */
export const Countdown = observer(({ shouldStartCountdown }: { shouldStartCountdown: SendCode }) => {
  const { isCounting, label, start } = useCountdown();
  const [isSending, setSending] = useState(false);

  const press = () => {
    setSending(true);
    shouldStartCountdown(isSent => {
      setSending(false);
      if (isSent) start();
    });
  };

  const isOff = isCounting || isSending || !NetWorkStore.isConnected;
  return (
    <OnceTouch style={styles.button} disable={isOff} onPress={press}>
      <Text style={[styles.label, isOff && styles.off]}>{label}</Text>
    </OnceTouch>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  button: { width: 100, height: 48, alignItems: 'flex-end', justifyContent: 'center' },
  label: { fontSize: 13, color: color.main_color, fontWeight: 'bold' },
  off: { color: color.text_four_auxiliary_color },
});
