import { View } from 'react-native';
import { ActionButton } from '../../components/buttons/ActionButton';
import type { ButtonActions } from '../../components/buttons/PressButton';
import { BottomBar } from '../../components/frame/BottomBar';
import { Styles } from '../../components/Styles';
import { Text } from '../../components/Text';
import { ThemeColors } from '../../components/ThemeColors';

type Props = ButtonActions & {
  title?: string;
  price?: string | number;
  /** A small text below the amount. An empty one keeps its line free. */
  describe?: string;
  text?: string;
};

/** The bottom bar of a payment page, with the amount and the button. Until the amount is known, it is not shown. */
export const PayBottomBar = ({ title = '合计', price, describe, text = '支付', ...actions }: Props) => (
  <BottomBar style={styles.bar}>
    <View style={styles.texts}>
      <View style={styles.sum}>
        <Text style={styles.title}>{title}：</Text>
        {price != null && price !== '' && <Text style={styles.price}>￥{price}</Text>}
      </View>
      {describe !== undefined && <Text style={styles.describe}>{describe}</Text>}
    </View>
    <View style={styles.button}>
      <ActionButton {...actions} text={text} type="main" buttonStyle={styles.face} />
    </View>
  </BottomBar>
);

const { color } = ThemeColors;

const styles = Styles.create({
  bar: { borderTopWidth: 1, borderColor: color.row_line },
  texts: {
    flex: 1,
    minHeight: 56,
    justifyContent: 'center',
    paddingVertical: 6,
    paddingLeft: 16,
    paddingRight: 8,
  },
  sum: { flexDirection: 'row', alignItems: 'center' },
  title: { color: color.text_routine_color, fontSize: 13 },
  price: { color: color.main_color, fontSize: 17, fontWeight: 'bold' },
  describe: { minHeight: 16, color: color.text_four_auxiliary_color, fontSize: 11, lineHeight: 16 },
  button: { width: 125, justifyContent: 'center' },
  face: { height: 56 },
});
