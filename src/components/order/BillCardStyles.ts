import { StylesUtil } from 'qmt-app-basic-module/src/StylesUtil';
import { ThemeColors } from '../ThemeColors';

const { color, size } = ThemeColors;

/** The texts of cards and detail pages. `StylesUtil`, not `Styles`: they do not use the theme colour of the build. */
export const BillCardStyles = StylesUtil.create({
  billCardContent: { fontSize: size.text, color: color.text_four_auxiliary_color },
  infoCardTitle: { fontSize: size.text, color: color.text_routine_color, fontWeight: 'bold' },
  infoCardKey: { fontSize: size.text, color: color.text_second_auxiliary_color },
  infoCardValue: { fontSize: size.text, lineHeight: 20, color: color.text_routine_color },
});
