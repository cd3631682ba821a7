import { Screen } from '../../platform/Screen';
import { Styles } from '../Styles';

const MAIN = '#FFA632';

const centred = { alignItems: 'center', justifyContent: 'center' } as const;
const bar = { ...centred, height: 40 };
const circular = { ...bar, width: -0.9 * Screen.width, marginHorizontal: '5%', borderRadius: 20 } as const;
const card = { ...centred, width: 80, height: 32, borderRadius: 16 };
const min = { ...centred, width: 50, height: 20, borderRadius: 10 };

/** The looks of the app's buttons and of their captions. A width below zero is not scaled. */
export const ButtonStyles = Styles.create({
  row: { flexDirection: 'row', alignItems: 'center' },

  oneFlexMain: { ...bar, flex: 1, backgroundColor: MAIN },
  oneFlexAuxiliary: { ...bar, flex: 1, backgroundColor: '#FFF9F3' },
  oneButtonMain: { ...bar, width: -Screen.width, backgroundColor: MAIN },
  oneButtonAuxiliary: { ...bar, width: -Screen.width, backgroundColor: '#E1E1E1' },
  oneCircularButtonMain: { ...circular, backgroundColor: MAIN },
  oneCircularAuxiliary: { ...circular, backgroundColor: '#E1E1E1' },
  twoButtonMain: { ...bar, width: -Screen.width / 2, backgroundColor: MAIN },
  twoButtonAuxiliary: { ...bar, width: -Screen.width / 2, backgroundColor: '#FFF9F3' },
  threeButtonMain: { ...bar, width: 120, backgroundColor: MAIN },
  threeButtonAuxiliary: { ...bar, width: 120, backgroundColor: '#FFF9F3' },
  cardButtonMain: { ...card, backgroundColor: MAIN },
  cardButtonDisabled: { ...card, backgroundColor: '#E1E1E1' },
  cardButtonAuxiliary: { ...card, backgroundColor: '#FFFFFF', borderWidth: 1, borderColor: '#CCCCCC' },
  minButtonMain: { ...min, backgroundColor: MAIN },
  minButtonAuxiliary: { ...min, backgroundColor: '#FFFFFF', borderWidth: 1, borderColor: MAIN },

  // White on orange and orange on white are pale in the sun.
  maxMainText: { color: '#FFFFFF', fontSize: 13, fontWeight: 'bold' },
  maxAuxiliaryText: { color: MAIN, fontSize: 13, fontWeight: 'bold' },
  minMainText: { color: '#FFFFFF', fontSize: 11, fontWeight: 'bold' },
  minDisabledText: { color: '#FFFFFF', fontSize: 11, fontWeight: 'bold' },
  minAuxiliaryText: { color: MAIN, fontSize: 11, fontWeight: 'bold' },
  minAuxiliaryBlackText: { color: '#666666', fontSize: 11, fontWeight: 'normal' },
});
