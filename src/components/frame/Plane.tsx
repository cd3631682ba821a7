import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** One plane of the app's frame. While another one covers it, neither keyboard nor screen reader reach it. */
export function Plane({ covered, children }: { covered: boolean; children: ReactNode }) {
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden={covered} {...{ inert: covered }}>
      {children}
    </View>
  );
}
