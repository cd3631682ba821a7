import type { SettlementBill } from '../../../api/bill/SettleAccountServiceProxy';
import { RouteLines } from '../../../components/order/RouteLines';
import { TagRow } from '../../../components/order/TagRow';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { whole, withUnit } from '../../../model/format/UnitTexts';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';

/** The load that a bill is for: its number, route, goods and price. */
export function BillAddressCard({ item }: { item: SettlementBill }) {
  const { codeNum, number, returnTime, price, weight, ...bill } =
    PayCardBuilder.handleBillAddressCardCardData(item);
  return (
    <>
      <Text style={styles.number}>
        {[whole`${codeNum} : ${number}`, whole`${returnTime} 回单`].filter(Boolean).join(' · ')}
      </Text>
      <RouteLines
        bill={{ deliveryName: bill.provideCompanyName, receivingName: bill.receivingCompanyName }}
      />
      <TagRow
        items={[
          bill.goodsName,
          withUnit(NumberFormatRules.formatWeightNumber(weight), '吨'),
          price,
          bill.mileage,
        ]}
      />
    </>
  );
}

const styles = Styles.create({
  number: { color: ThemeColors.color.text_second_auxiliary_color, fontSize: 11, lineHeight: 16 },
});
