import { BillReview } from '../../api/BillReview';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { alreadyShown } from '../../api/Refusal';
import { Toast } from '../../platform/Toast';

/** Checks whether the goods source still accepts bids. If not, a toast says so. Throws if the request fails. */
export async function takesBids({ id }: SourceOrderRecord) {
  const endLoading = Toast.loading('加载中...');
  try {
    const source = await BillReview.getSourceOrderService().getDetail(id);
    endLoading();
    if (source?.runStatus === 'bidding') return true;
    Toast.fail('当前货源竞价已结束，不能竞价');
    return false;
  } catch {
    Toast.fail('请稍后再试');
    throw alreadyShown();
  }
}
