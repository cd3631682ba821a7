import { View } from 'react-native';
import type { SettlementBill } from '../../../api/bill/SettleAccountServiceProxy';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { whole } from '../../../model/format/UnitTexts';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';

const { formatMoneyNumber: money } = NumberFormatRules;

interface Props {
  item: SettlementBill;
  /** True: shows the amount of this payment. False: shows the amount still due. */
  isRecorded: boolean;
  /** The money left the user's own wallet. */
  isOwnPayment: boolean;
}

/** The paid and the unpaid amount of a bill. */
export function BillPriceCard({ item, isRecorded, isOwnPayment }: Props) {
  const bill = PayCardBuilder.handleBillPriceCardCardData(item, isRecorded, isOwnPayment ? '-' : '+');
  const open = money(item.nonPayMoney);
  const [label, amount, amountColor, rest] = isRecorded
    ? [bill.payWayStr, bill.price, bill.color, whole`· 待收款：${open}`]
    : ['待收款', open, color.main_color, whole`· 已收款：${money(item.alreadyPayMoney)}`];
  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <Text style={styles.label}>{whole`${label}：`}</Text>
        <Text style={[styles.amount, { color: amountColor }]}>{amount}</Text>
      </View>
      <View style={styles.line}>
        <Text style={styles.rest}>{rest}</Text>
        <Text style={styles.rest}>{whole`· 运费总价：${money(item.realFee)}`}</Text>
      </View>
    </View>
  );
}

const { color } = ThemeColors;

const styles = Styles.create({
  block: { gap: 4 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
  label: { color: color.text_routine_color, fontSize: 13 },
  amount: { fontSize: 17, fontWeight: 'bold' },
  rest: { color: color.text_second_auxiliary_color, fontSize: 11, lineHeight: 16 },
});
