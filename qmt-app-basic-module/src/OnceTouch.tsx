import { useContext, useEffect, useRef } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { SceneOnTop } from './DataChanges';
import { SceneRouter } from './SceneRouter';

interface Props extends Omit<TouchableOpacityProps, 'disabled' | 'onPress'> {
  /** If it answers false, the next press counts at once. */
  onPress?: () => unknown;
  /** Milliseconds of the lock after a press. */
  onceTouchTime?: number;
  disable?: boolean;
}

/**
 * Against double presses: after a press, further ones are ignored for a while. The lock ends earlier when the touchable
 * is redrawn, or when the user comes back from another scene or dialog.
 */
export function OnceTouch({
  onPress,
  onceTouchTime = 1500,
  disable = false,
  activeOpacity,
  ...props
}: Props) {
  const isOnTop = useContext(SceneOnTop);
  const lock = useRef({ end: 0, closed: 0 });
  const free = () => {
    lock.current.end = 0;
  };
  useEffect(free);

  const press = async () => {
    // A phone still shows a scene for a moment after the next one has opened.
    if (!isOnTop()) return;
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
