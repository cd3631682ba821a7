import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { Router } from '../../../platform/Router';
import type { SceneKey } from '../../../platform/SceneTable';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';

/** The last row in a list of bank cards. After a card is bound, the app goes back to the current screen. */
export const AddCardRow = ({ onAdded }: { onAdded: () => void }) => (
  <OnceTouch
    style={styles.row}
    onPress={() => {
      PayCenterRouter.jump2BindBank(Router.currentScene as SceneKey);
      onAdded();
    }}
  >
    <Text style={styles.text}>添加银行卡</Text>
  </OnceTouch>
);

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: color.bg_line_color,
    backgroundColor: color.white_color,
  },
  text: { color: color.text_routine_color, fontSize: 13 },
});
