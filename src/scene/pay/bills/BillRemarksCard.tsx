import type { SettlementBill } from '../../../api/bill/SettleAccountServiceProxy';
import { InfoLine } from '../../../components/order/InfoLine';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';

/** Shows the driver, the plate, and corrections of the freight. */
export function BillRemarksCard({ item }: { item: SettlementBill }) {
  const { carrierRemark } = PayCardBuilder.handleBillRemarksCardCardData(item);
  // Without a correction, the text ends with a separator.
  return <InfoLine title="备注" value={carrierRemark.replace(/(; |·)$/, '')} />;
}
