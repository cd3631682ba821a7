import { useEffect, useRef } from 'react';
import { TouchableOpacity, type TouchableOpacityProps } from 'react-native';

interface Props extends Omit<TouchableOpacityProps, 'disabled' | 'onPress'> {
  onPress?: () => void;
  /** How long a press locks the touchable, in ms. */
  onceTouchTime?: number;
  disable?: boolean;
}

/** A touchable that takes one press and then none until its time is over or its parent has redrawn it. */
export function OnceTouch({
  onPress,
  onceTouchTime = 1500,
  disable = false,
  activeOpacity,
  ...props
}: Props) {
  const lockedUntil = useRef(0);
  useEffect(() => {
    lockedUntil.current = 0;
  });

  const press = () => {
    const now = Date.now();
    if (now < lockedUntil.current) return;
    lockedUntil.current = now + onceTouchTime;
    onPress?.();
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
