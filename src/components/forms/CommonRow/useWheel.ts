import { type Wheel, WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { useEffect, useRef } from 'react';

/** Answers a function that opens the wheel. The wheel closes when the component is removed. */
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
