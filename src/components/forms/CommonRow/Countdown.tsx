import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { useEffect, useState } from 'react';
import { type StyleProp, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { Styles } from '../../Styles';
import { Text } from '../../Text';
import { ThemeColors } from '../../ThemeColors';

const SECONDS = 60;

/** Sends a code by SMS and reports whether it was sent. */
export type SendCode = (report: (isSent: boolean) => void) => void;

interface Props {
  shouldStartCountdown: SendCode;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** The style of the text while the button is disabled. */
  offStyle?: StyleProp<TextStyle>;
}

/** The button that sends a code by SMS. After that, it is disabled for a minute. */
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

/** `Date.now` can be set back by the user. `performance.now` may stop while the phone sleeps. So both are needed. */
const readClocks = () => [Date.now(), performance.now()];

/** Measures the time since the start, so that time in the background counts too. */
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
