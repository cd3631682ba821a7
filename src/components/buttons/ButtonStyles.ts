import { Screen } from '../../platform/Screen';
import { Styles } from '../Styles';
import { ThemeColors } from '../ThemeColors';

const { color } = ThemeColors;
const MAIN = color.main_color;

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const bar = { ...centred, height: 40 };
const circular = { ...bar, width: -0.9 * Screen.width, marginHorizontal: '5%', borderRadius: 20 } as const;
const card = { ...centred, width: 80, height: 32, borderRadius: 16 };

/** The styles of the app's buttons and of their texts. A negative width is not scaled to the device. */
export const ButtonStyles = Styles.create({
  oneFlexMain: { ...bar, flex: 1, backgroundColor: MAIN },
  oneFlexAuxiliary: { ...bar, flex: 1, backgroundColor: color.soft },
  oneCircularButtonMain: { ...circular, backgroundColor: MAIN },
  cardButtonMain: { ...card, backgroundColor: MAIN },
  cardButtonDisabled: { ...card, backgroundColor: color.off },
  cardButtonAuxiliary: {
    ...card,
    backgroundColor: color.white_color,
    borderWidth: 1,
    borderColor: color.hint,
  },

  // Bold, as white on orange is hard to read in the sun.
  maxMainText: { color: color.white_color, fontSize: 13, fontWeight: 'bold' },
  maxAuxiliaryText: { color: MAIN, fontSize: 13, fontWeight: 'bold' },
  minMainText: { color: color.white_color, fontSize: 11, fontWeight: 'bold' },
  minDisabledText: { color: color.white_color, fontSize: 11, fontWeight: 'bold' },
  minAuxiliaryBlackText: { color: color.text_second_auxiliary_color, fontSize: 11, fontWeight: 'normal' },
});
