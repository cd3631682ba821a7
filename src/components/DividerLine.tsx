import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Styles } from './Styles';
import { ThemeColors } from './ThemeColors';

interface Props {
  orientation?: 'horizontal' | 'vertical';
  /** Not scaled to the device. */
  thickness?: number;
  style?: StyleProp<ViewStyle>;
}

export const DividerLine = ({ orientation = 'horizontal', thickness, style }: Props) => (
  <View
    style={[
      styles.line,
      style,
      !!thickness && (orientation === 'vertical' ? { width: thickness } : { height: thickness }),
    ]}
  />
);

const { color } = ThemeColors;

const styles = Styles.create({ line: { width: '100%', height: 1, backgroundColor: color.bg_line_color } });
