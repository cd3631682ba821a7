import { useEffect, useState } from 'react';

const SECONDS = 60;

/** The minute between two SMS codes. It is counted by the clock, so that time in the background counts too. */
export function useCountdown() {
  const [end, setEnd] = useState<number>();
  const [now, setNow] = useState(Date.now);
  const left = end === undefined ? 0 : Math.round((end - now) / 1000);
  const isCounting = left > 0;

  useEffect(() => {
    if (!isCounting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isCounting]);

  const start = () => {
    const time = Date.now();
    setNow(time);
    setEnd(time + SECONDS * 1000);
  };
  const label = isCounting ? `${left}s后重新获取` : end === undefined ? '获取验证码' : '重新获取';
  return { isCounting, label, start };
}
