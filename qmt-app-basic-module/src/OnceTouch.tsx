import { useEffect, useRef } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { SceneRouter } from './SceneRouter';

interface Props extends Omit<TouchableOpacityProps, 'disabled' | 'onPress'> {
  /** What answers false was refused, and locks nothing. */
  onPress?: () => unknown;
  /** How long a press locks the touchable, in ms. */
  onceTouchTime?: number;
  disable?: boolean;
}

/** Takes one press and then none until its time is over, its parent has redrawn it or the user has come back. */
export function OnceTouch({
  onPress,
  onceTouchTime = 1500,
  disable = false,
  activeOpacity,
  ...props
}: Props) {
  const lock = useRef({ end: 0, closed: 0 });
  const free = () => {
    lock.current.end = 0;
  };
  useEffect(free);

  const press = async () => {
    const now = performance.now();
    const { closed } = SceneRouter;
    if (now < lock.current.end && closed === lock.current.closed) return;
    lock.current = { end: now + onceTouchTime, closed };
    if ((await onPress?.()) === false) free();
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...props}
      activeOpacity={activeOpacity || 0.5}
      disabled={disable}
      onPress={press}
    />
  );
}
