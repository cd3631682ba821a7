import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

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
    <TouchableOpacity
      activeOpacity={1}
      style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0,0,0,${opacity})` }]}
      focusable={false}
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
