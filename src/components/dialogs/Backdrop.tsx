import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

interface Props {
  /** The position of the children. */
  place?: 'top' | 'centre' | 'bottom';
  opacity?: number;
  /** Called for a tap beside the children. */
  onPress: () => void;
  children?: ReactNode;
}

/** The dark background of a dialog. */
export const Backdrop = ({ place = 'centre', opacity = 0.3, onPress, children }: Props) => (
  <View style={[styles.ground, styles[place]]}>
    <Pressable
      style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0,0,0,${opacity})` }]}
      tabIndex={-1}
      aria-hidden
      testID="backdrop"
      onPress={onPress}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({
  ground: { flex: 1 },
  top: { justifyContent: 'flex-start' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
});
