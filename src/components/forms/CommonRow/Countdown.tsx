import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { useEffect, useState } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';

const SECONDS = 60;

/** Sends a code and reports whether it went out. */
export type SendCode = (report: (isSent: boolean) => void) => void;

interface Props {
  shouldStartCountdown: SendCode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The text while nothing can be sent. */
  offStyle?: StyleProp<TextStyle>;
}

/** The button that asks for a code by SMS, and once that has gone out waits a minute. */
export const Countdown = observer(
  ({ shouldStartCountdown, style, textStyle, offStyle = styles.off }: Props) => {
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
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isOff}
        onPress={press}
        style={[styles.button, style]}
      >
        <Text style={[styles.text, textStyle, isOff && offStyle]}>{label}</Text>
      </TouchableOpacity>
    );
  },
);

/** One clock can be set back, the other one stops while the phone sleeps. */
const readClocks = () => [Date.now(), performance.now()];

/** Counts by the time that has passed, so that time in the background counts too. */
function useCountdown() {
  const [begin, setBegin] = useState<number[]>();
  const [now, setNow] = useState(readClocks);
  const passed = begin ? Math.max(...now.map((time, clock) => time - begin[clock])) : 0;
  const left = begin ? SECONDS - Math.round(passed / 1000) : 0;
  const isCounting = left > 0;

  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setNow(readClocks()), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const start = () => {
    const time = readClocks();
    setNow(time);
    setBegin(time);
  };
  const label = isCounting ? `${left}s后重新获取` : begin ? '重新获取' : '获取验证码';
  return { isCounting, label, start };
}

const { color } = ThemeColors;

const styles = Styles.create({
  button: { width: 100, height: 46, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 11, color: color.main_color, fontWeight: 'bold' },
  off: { color: color.hint },
});
