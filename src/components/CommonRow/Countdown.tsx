import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { useEffect, useState } from 'react';
import { TouchableOpacity } from 'react-native';
import { Styles } from '../Styles';
import { Text } from '../Text';

interface Props {
  title?: string;
  overTitle?: string;
  countingTitleTemplate?: string;
  /** Seconds. */
  time?: number;
  /** Asks for the code; the count starts when it answers true. */
  shouldStartCountdown?: () => unknown;
}

/** The button that asks for a code by SMS. It counts by the clock, so that time in the background counts too. */
export const Countdown = observer(
  ({
    title = '获取验证码',
    overTitle = '重新获取',
    countingTitleTemplate = '{time}s后重新获取',
    time = 60,
    shouldStartCountdown,
  }: Props) => {
    const [endsAt, setEndsAt] = useState<number>();
    const [now, setNow] = useState(Date.now);
    const second = endsAt === undefined ? 0 : Math.max(0, Math.round((endsAt - now) / 1000));
    const isCounting = second > 0;

    useEffect(() => {
      if (!isCounting) return;
      const timer = setInterval(() => setNow(Date.now()), 1000);
      return () => clearInterval(timer);
    }, [isCounting]);

    const press = () => {
      if (!shouldStartCountdown?.()) return;
      const start = Date.now();
      setNow(start);
      setEndsAt(start + (time || 60) * 1000);
    };

    const { isConnected } = NetWorkStore;
    const caption = endsAt === undefined ? title : overTitle;
    return (
      <TouchableOpacity
        accessibilityRole="button"
        disabled={isCounting || !isConnected}
        onPress={press}
        style={styles.button}
      >
        <Text style={[styles.text, (isCounting || !isConnected) && styles.disabled]}>
          {isCounting ? countingTitleTemplate.replace('{time}', String(second)) : caption}
        </Text>
      </TouchableOpacity>
    );
  },
);

const styles = Styles.create({
  button: { width: 100, height: 30, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 11, color: '#FFA632' },
  disabled: { color: '#ccc' },
});
