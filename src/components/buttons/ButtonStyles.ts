import { Screen } from '../../platform/Screen';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';

const { color } = ThemeColors;
const MAIN = color.main_color;

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const bar = { ...centred, height: 40 };
const circular = { ...bar, width: -0.9 * Screen.width, marginHorizontal: '5%', borderRadius: 20 } as const;
const card = { ...centred, width: 80, height: 32, borderRadius: 16 };
const min = { ...centred, width: 50, height: 20, borderRadius: 10 };

/** The looks of the app's buttons and of their captions. A width below zero is not scaled. */
export const ButtonStyles = Styles.create({
  row: { flexDirection: 'row', alignItems: 'center' },

  oneFlexMain: { ...bar, flex: 1, backgroundColor: MAIN },
  oneFlexAuxiliary: { ...bar, flex: 1, backgroundColor: color.soft },
  oneButtonMain: { ...bar, width: -Screen.width, backgroundColor: MAIN },
  oneButtonAuxiliary: { ...bar, width: -Screen.width, backgroundColor: color.off },
  oneCircularButtonMain: { ...circular, backgroundColor: MAIN },
  oneCircularAuxiliary: { ...circular, backgroundColor: color.off },
  twoButtonMain: { ...bar, width: -Screen.width / 2, backgroundColor: MAIN },
  twoButtonAuxiliary: { ...bar, width: -Screen.width / 2, backgroundColor: color.soft },
  threeButtonMain: { ...bar, width: 120, backgroundColor: MAIN },
  threeButtonAuxiliary: { ...bar, width: 120, backgroundColor: color.soft },
  cardButtonMain: { ...card, backgroundColor: MAIN },
  cardButtonDisabled: { ...card, backgroundColor: color.off },
  cardButtonAuxiliary: {
    ...card,
    backgroundColor: color.white_color,
    borderWidth: 1,
    borderColor: color.hint,
  },
  minButtonMain: { ...min, backgroundColor: MAIN },
  minButtonAuxiliary: { ...min, backgroundColor: color.white_color, borderWidth: 1, borderColor: MAIN },

  // White on orange and orange on white are pale in the sun.
  maxMainText: { color: color.white_color, fontSize: 13, fontWeight: 'bold' },
  maxAuxiliaryText: { color: MAIN, fontSize: 13, fontWeight: 'bold' },
  minMainText: { color: color.white_color, fontSize: 11, fontWeight: 'bold' },
  minDisabledText: { color: color.white_color, fontSize: 11, fontWeight: 'bold' },
  minAuxiliaryText: { color: MAIN, fontSize: 11, fontWeight: 'bold' },
  minAuxiliaryBlackText: { color: color.text_second_auxiliary_color, fontSize: 11, fontWeight: 'normal' },
});
