import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../api/BillReview';
import type { DispatchedOrder } from './dispatchForm';

interface Parent {
  orderId?: string;
  sourceId?: string;
}

/** Only goods sources have a `runStatus`. */
export const parentOf = ({ id, runStatus }: DispatchedOrder): Parent =>
  runStatus ? { sourceId: id } : { orderId: id };

type Query = Omit<ListQuery, 'search'>;

const newest = (): Query => ({ ...ListDateUtils.withNextMonth('三个月'), skip: 0, take: 20 });

/** The trucks that were sent for a carrier order or a goods source. By default, the newest ones. */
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
