import { Styles } from '../../components/Styles';
import { Screen } from '../../platform/Screen';

const screen = Screen.width;

/** The look that the account screens share. */
export const LoginStyles = Styles.create({
  tabText: { fontSize: 20, fontWeight: 'bold', color: '#333' },
  typeBtnText: { fontSize: 15, color: '#333' },
  whiteView: {
    marginHorizontal: 27,
    paddingHorizontal: 40,
    paddingVertical: 28,
    backgroundColor: '#fff',
    borderRadius: 8,
  },
  CommonBtn: { height: 44, width: '100%', marginHorizontal: 0, backgroundColor: '#FFA632', borderRadius: 22 },
  RegBtn: {
    height: 44,
    width: -(screen - 32),
    marginHorizontal: 16,
    marginTop: 57,
    backgroundColor: '#FFA632',
    borderRadius: 22,
  },
  registerBacgroundStyle: { flex: 1, backgroundColor: '#fff' },
  registerAgreementContainer: { justifyContent: 'center', marginTop: 6 },
  regiterBottomBtnContainer: { alignItems: 'center', paddingVertical: 16 },
  registerGoLoginBtnText: { fontSize: 13, color: '#FFA632', fontWeight: 'bold' },
  buttonText: { fontSize: 13, color: '#333' },
});
