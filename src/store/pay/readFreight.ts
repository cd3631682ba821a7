import { BillReview } from '../../api/BillReview';
import type { WaitPayConsignment } from '../../api/bill/SettleAccountServiceProxy';
import { notShown } from '../../api/Refusal';

/** For a freight that cannot be paid any more, such as "该运费已支付". */
export const stateOfFreight = ({ payStatus_Text }: WaitPayConsignment) => `该运费${payStatus_Text}`;

/** Reads the freight of a waybill again. Only the list of all freights has it. */
export async function readFreight({ plateNumber, feeId }: WaitPayConsignment) {
  const { items } = await BillReview.getSettleAccountService().getWaitPayConsignmentList(
    'none',
    plateNumber,
    undefined,
    undefined,
    0,
    1000,
  );
  const now = items.find(item => item.feeId === feeId);
  if (!now) throw notShown('暂时无法核对该运费，请稍后再试');
  return now;
}
