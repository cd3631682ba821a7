import { observer } from 'mobx-react';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { useEffect, useState } from 'react';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';

/** Sends a code and reports whether it went out. */
export type SendCode = (report: (isSent: boolean) => void) => void;

const SECONDS = 60;

/** The button that sends a code and then waits a minute. The end is a time, so a sleeping phone counts on. */
export const Countdown = observer(({ shouldStartCountdown }: { shouldStartCountdown: SendCode }) => {
  const [end, setEnd] = useState<number>();
  const [now, setNow] = useState(Date.now);
  const [isSending, setSending] = useState(false);

  const left = end ? Math.ceil((end - now) / 1000) : 0;
  const isCounting = left > 0;
  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const press = () => {
    setSending(true);
    shouldStartCountdown(isSent => {
      setSending(false);
      if (!isSent) return;
      setNow(Date.now());
      setEnd(Date.now() + SECONDS * 1000);
    });
  };

  const isOff = isCounting || isSending || !NetWorkStore.isConnected;
  const label = isCounting ? `${left}s后重新获取` : end ? '重新获取' : '获取验证码';
  return (
    <OnceTouch style={styles.button} disable={isOff} onPress={press} accessibilityRole="button">
      <Text style={[styles.label, isOff && styles.off]}>{label}</Text>
    </OnceTouch>
  );
});

const styles = Styles.create({
  button: { width: 100, height: 30, alignItems: 'flex-end', justifyContent: 'center' },
  label: { fontSize: 13, color: '#FFA632' },
  off: { color: '#999' },
});
