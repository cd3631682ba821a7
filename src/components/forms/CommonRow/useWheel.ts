import { type Wheel, WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { useEffect, useRef } from 'react';

/** Opens the app's wheel for a row; it closes with the row. */
export function useWheel() {
  const close = useRef<() => void>(undefined);
  useEffect(() => {
    close.current = () => {};
    return () => {
      close.current?.();
      close.current = undefined;
    };
  }, []);
  return (wheel: Wheel) => {
    if (close.current) close.current = WheelPicker.open(wheel);
  };
}
