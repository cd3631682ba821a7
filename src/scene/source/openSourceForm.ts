import { BillReview } from '../../api/BillReview';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

/** Opens the form with a saved goods source, to copy it or to edit a draft. */
export async function openSourceForm(id: string, status: 'new' | 'update') {
  const here = Router.here();
  const record = BillReview.getSourceOrderService().getDetailForAgainCreate(id);
  const source = await record.finally(Toast.loading('加载中...'));
  if (here.isOnTop()) Router.push('Create', { source, status });
}
