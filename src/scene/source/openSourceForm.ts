import { BillReview } from '../../api/BillReview';
import { pressFor } from '../../components/frame/pressFor';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';

/** Opens the form with a saved goods source, to copy it or to edit a draft. */
export async function openSourceForm(id: string, status: 'new' | 'update') {
  const mayOpen = pressFor(id);
  const record = BillReview.getSourceOrderService().getDetailForAgainCreate(id);
  const source = await record.finally(Toast.loading('加载中...'));
  if (mayOpen()) Router.push('Create', { source, status });
}
