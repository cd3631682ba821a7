import { observer } from 'mobx-react';
import { OnceTouch } from 'qmt-app-basic-module/src/OnceTouch';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';

/** Stands below the cards to choose from where the wallet's channel lets one add another. */
export const BindBankFooter = observer(({ onAdded }: { onAdded?: () => void }) => {
  if (!PayCenterRouter.isBindBank()) return null;
  const add = () => {
    PayCenterRouter.jump2BindBank('BalanceCash');
    onAdded?.();
  };
  return (
    <OnceTouch style={styles.row} onPress={add}>
      <Text style={styles.text}>添加银行卡</Text>
    </OnceTouch>
  );
});

const { color } = ThemeColors;

const styles = Styles.create({
  row: {
    height: 55,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: color.bg_line_color,
    backgroundColor: '#fff',
  },
  text: { color: color.text_routine_color, fontSize: 13 },
});
