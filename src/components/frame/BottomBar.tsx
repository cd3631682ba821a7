import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Screen } from '../../platform/Screen';
import { Styles } from '../Styles';

interface Props {
  style?: StyleProp<ViewStyle>;
  /** `ActionButton`s, the main one last. */
  children: ReactNode;
}

/** What stands at the lower edge of a page, above the phone's home bar. */
export const BottomBar = ({ style, children }: Props) => (
  <View style={[styles.bar, { paddingBottom: Screen.safetyHeight }, style]}>{children}</View>
);

const styles = Styles.create({ bar: { flexDirection: 'row', backgroundColor: 'white' } });
