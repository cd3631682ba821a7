import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Screen } from '../../platform/Screen';
import { Styles } from '../Styles';

interface Props {
  style?: StyleProp<ViewStyle>;
  /** `ActionButton`s, with the main one last. */
  children: ReactNode;
}

/** The bar with buttons at the bottom of a page. */
export const BottomBar = ({ style, children }: Props) => (
  <View style={[styles.bar, { paddingBottom: Screen.safetyHeight }, style]}>{children}</View>
);

const styles = Styles.create({ bar: { flexDirection: 'row', backgroundColor: 'white' } });
