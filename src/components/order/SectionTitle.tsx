import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { BillCardStyles } from './BillCardStyles';

/** The title of a list on a detail page. Unlike the title of an `InfoBlock`, it has no white background. */
export const SectionTitle = ({ title }: { title: string }) => (
  <Text accessibilityRole="header" style={[BillCardStyles.infoCardTitle, styles.title]}>
    {title}
  </Text>
);

const styles = Styles.create({
  title: {
    paddingTop: 16,
    paddingBottom: 8,
    paddingHorizontal: 16,
    lineHeight: 20,
    backgroundColor: ThemeColors.color.bg_line_color,
  },
});
