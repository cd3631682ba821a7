import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Styles } from './Styles';
import { ThemeColors } from './ThemeColors';

/** Shows that there is news, such as an unread message. */
export const RedDot = ({ style }: { style?: StyleProp<ViewStyle> }) => <View style={[styles.dot, style]} />;

const styles = Styles.create({
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: ThemeColors.color.news },
});
