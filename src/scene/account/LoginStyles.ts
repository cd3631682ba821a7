import { Styles } from '../../components/Styles';
import { ThemeColors } from '../../components/ThemeColors';
import { Screen } from '../../platform/Screen';

const screen = Screen.width;

const { color } = ThemeColors;

/** Shared by the login and account screens. */
export const LoginStyles = Styles.create({
  tabText: { fontSize: 20, fontWeight: 'bold', color: color.text_routine_color },
  typeBtnText: { fontSize: 15, color: color.text_routine_color },
  whiteView: {
    marginHorizontal: 27,
    paddingHorizontal: 40,
    paddingVertical: 28,
    backgroundColor: color.white_color,
    borderRadius: 8,
  },
  CommonBtn: {
    height: 44,
    width: '100%',
    marginHorizontal: 0,
    backgroundColor: color.main_color,
    borderRadius: 22,
  },
  RegBtn: {
    height: 44,
    width: -(screen - 32),
    marginHorizontal: 16,
    marginTop: 57,
    backgroundColor: color.main_color,
    borderRadius: 22,
  },
  registerBacgroundStyle: { flex: 1, backgroundColor: color.white_color },
  registerAgreementContainer: { justifyContent: 'center', marginTop: 6 },
  regiterBottomBtnContainer: { alignItems: 'center', paddingVertical: 16 },
  registerGoLoginBtnText: { fontSize: 13, color: color.main_color, fontWeight: 'bold' },
  buttonText: { fontSize: 13, color: color.text_routine_color },
});
