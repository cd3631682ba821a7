import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../api/BillReview';

interface Parent {
  orderId?: string;
  sourceId?: string;
}

type Query = Omit<ListQuery, 'search'>;

const newest = (): Query => ({ ...ListDateUtils.getDetaultDate('三个月'), skip: 0, take: 20 });

/** The trucks that were sent for a carrier order or a goods source; the last ones, unless asked otherwise. */
export const waybillsOf = (
  { orderId = '', sourceId = '' }: Parent,
  { startTime, endTime, skip, take }: Query = newest(),
) =>
  BillReview.getConsignmentService().getListForCarrierOrderDetail(
    orderId,
    sourceId,
    startTime,
    endTime,
    /* queryContent */ '',
    /* status */ 'none',
    skip,
    take,
  );
