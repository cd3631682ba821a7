import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** One layer of the app: the scenes or a dialog. If a dialog covers it, keyboard and screen reader cannot reach it. */
export function Layer({ covered, children }: { covered: boolean; children: ReactNode }) {
  return (
    <View style={StyleSheet.absoluteFill} aria-hidden={covered} {...{ inert: covered }}>
      {children}
    </View>
  );
}
