import { StylesUtil } from 'qmt-app-basic-module/src/StylesUtil';
import { ThemeColors } from '../ThemeColors';

const { color, size } = ThemeColors;

/** The texts of cards and detail blocks. They keep their colours whatever the theme of the build. */
export const BillCardStyles = StylesUtil.create({
  billCardTitle: { fontSize: size.text_title, color: color.text_routine_color, fontWeight: 'bold' },
  billCardSubTitle: { fontSize: size.text, color: color.text_second_auxiliary_color, fontWeight: 'bold' },
  billCardSubTitleDesc: { fontSize: size.auxiliary, color: color.text_second_auxiliary_color },
  billCardCount: { fontSize: size.text, color: color.text_routine_color, fontWeight: '400' },
  billCardUnit: { fontSize: size.auxiliary, color: color.card_color_unit },
  billCardStatusFinish: { fontSize: size.text, color: color.text_second_auxiliary_color, fontWeight: 'bold' },
  billCardContent: { fontSize: size.text, color: color.text_four_auxiliary_color },
  billCardPhoneNumber: { fontSize: size.text, color: color.main_color, fontWeight: 'bold' },
  billCardTime: { fontSize: size.auxiliary, color: color.text_second_auxiliary_color },
  infoCardTitle: { fontSize: size.text, color: color.text_routine_color, fontWeight: 'bold' },
  infoCardKey: { fontSize: size.text, color: color.text_second_auxiliary_color },
  infoCardValue: { fontSize: size.text, color: color.text_routine_color },
});
