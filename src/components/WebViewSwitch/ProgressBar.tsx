import { View } from 'react-native';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';

/** A thin line that grows while a page loads. */
export const ProgressBar = ({ progress = 0 }: { progress?: number }) => (
  <View style={[styles.line, { width: `${progress * 100}%` }]} />
);

const { color } = ThemeColors;

const styles = Styles.create({ line: { height: 2, backgroundColor: color.main_color } });
