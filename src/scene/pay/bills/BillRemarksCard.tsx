import type { SettlementBill } from '../../../api/bill/SettleAccountServiceProxy';
import { InfoLine } from '../../../components/order/InfoLine';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';

/** Who carried the load, and how its freight was corrected. */
export function BillRemarksCard({ item }: { item: SettlementBill }) {
  const { carrierRemark } = PayCardBuilder.handleBillRemarksCardCardData(item);
  // The driver and the plate end with separators, for what may follow.
  return <InfoLine title="备注" value={carrierRemark.replace(/(; |·)$/, '')} />;
}
