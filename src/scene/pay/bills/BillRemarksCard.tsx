import type { SettlementBill } from '../../../api/bill/SettleAccountServiceProxy';
import { InfoLine } from '../../../components/order/InfoLine';
import { PayCardBuilder } from '../../../store/pay/PayCardBuilder';

/** Who carried the load, and how its freight was corrected. */
export const BillRemarksCard = ({ item }: { item: SettlementBill }) => (
  <InfoLine title="备注" value={PayCardBuilder.handleBillRemarksCardCardData(item).carrierRemark} />
);
