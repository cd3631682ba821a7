import type { SettlementBill } from '../../../api/bill/SettleAccountServiceProxy';
import { InfoLine } from '../../../components/order/InfoLine';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';

/** Who carried the load, and how its freight was corrected. */
export function BillRemarksCard({ item }: { item: SettlementBill }) {
  const { carrierRemark } = PayCardBuilder.handleBillRemarksCardCardData(item);
  // The plate ends with a separator, for a correction that may follow.
  return <InfoLine title="备注" value={carrierRemark.replace(/; $/, '')} />;
}
