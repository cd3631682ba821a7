import { type Ref, useEffect, useState } from 'react';
import { Animated, StyleSheet, type View, type ViewProps } from 'react-native';

/** Fills its parent and fades in. */
export function FadeIn({ children, ...props }: ViewProps & { ref?: Ref<View> }) {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: 150, useNativeDriver: true }).start();
  }, [opacity]);
  return (
    <Animated.View {...props} style={[StyleSheet.absoluteFill, { opacity }]}>
      {children}
    </Animated.View>
  );
}
