/*
 * Draws a small grey caption above a white box with the children, so that samples on a page look
 * alike and can be told apart.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Styles } from '../components/Styles';
import { Text } from '../components/Text';

/** A widget with a title. */
export function Sample({
  name,
  style,
  children,
}: {
  name: string;
  /**
   * Comes after the box's own style and wins where both set a property: paddingVertical 0 removes
   * the default 12.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  return (
    <View>
      <Text style={styles.name}>{name}</Text>
      <View style={[styles.sample, style]}>{children}</View>
    </View>
  );
}

const styles = Styles.create({
  name: { marginBottom: 6, marginLeft: 16, color: '#999', fontSize: 11 },
  sample: { paddingVertical: 12, backgroundColor: 'white' },
});
