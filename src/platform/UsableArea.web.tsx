import type { ReactNode } from 'react';
import { View } from 'react-native';

/** A browser keeps its own parts out of the page. */
export const UsableArea = ({ children }: { children: ReactNode }) => (
  <View style={{ flex: 1 }}>{children}</View>
);
