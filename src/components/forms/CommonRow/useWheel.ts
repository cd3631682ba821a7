import { type Wheel, WheelPicker } from 'qmt-app-basic-module/src/WheelPicker';
import { useEffect, useId, useRef } from 'react';
import { pressFor } from '../../frame/pressFor';

/**
 * Opens a wheel for a field. Call `press` when the user touches the field, and `open` as soon as the texts are loaded. The
 * wheel closes when the component is removed.
 */
export function useWheel() {
  const field = useId();
  const mayOpen = useRef<() => boolean>(() => false);
  const close = useRef<() => void>(undefined);
  useEffect(() => {
    close.current = () => {};
    return () => {
      close.current?.();
      close.current = undefined;
    };
  }, []);
  return {
    press() {
      mayOpen.current = pressFor(field);
    },
    open(wheel: Wheel) {
      if (close.current && mayOpen.current()) close.current = WheelPicker.open(wheel);
    },
  };
}
