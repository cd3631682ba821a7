import { Styles } from '../Styles';
import { Text } from '../Text';
import { ThemeColors } from '../ThemeColors';
import { BillCardStyles } from './BillCardStyles';

/** Heads a list of rows on a detail page. It stands on the ground, not in a block. */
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
