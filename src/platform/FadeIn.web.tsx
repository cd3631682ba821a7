import type { Ref } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

/** Fills its parent and fades in. With CSS, so that the start does not load the toolkit's animations. */
export function FadeIn(props: ViewProps & { ref?: Ref<View> }) {
  return <View {...props} style={styles.fade} />;
}

const styles = StyleSheet.create({
  fade: {
    ...StyleSheet.absoluteFill,
    outlineStyle: 'none',
    animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
    animationDuration: '150ms',
  } as object,
});
