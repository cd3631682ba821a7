import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import { BillReview } from '../../api/BillReview';

interface Parent {
  orderId?: string;
  sourceId?: string;
}

/** The trucks that were sent last for a carrier order or a goods source. */
export function waybillsOf({ orderId = '', sourceId = '' }: Parent) {
  const { startTime, endTime } = ListDateUtils.getDetaultDate('三个月');
  return BillReview.getConsignmentService().getListForCarrierOrderDetail(
    orderId,
    sourceId,
    startTime,
    endTime,
    '',
    'none',
    0,
    20,
  );
}
