import { BillReview } from '../../api/BillReview';
import type { DispatchInput } from '../../api/bill/Dispatch';
import { Router } from '../../platform/Router';
import type { DispatchInterface } from '../carrier/DispatchInterface';
import { checkDispatch } from '../carrier/dispatchFaults';

/** Sends another truck for the load of one that is in trouble. */
export class ExceptionDispatchInterface implements DispatchInterface {
  constructor(private readonly exceptionId: string) {}

  getDetail = () => BillReview.getCarrierOrderService().getCarrierOrderDetailForException(this.exceptionId);

  assginTurck =
    ({ id: carrierId, truckList }: DispatchInput) =>
    () =>
      BillReview.getCarrierOrderService().assignTruckOfException({
        truckList,
        carrierId,
        exceptionId: this.exceptionId,
      });

  filterData = () => checkDispatch({ isRestLimit: true });

  /** What was in trouble is settled, and its page with it. */
  leave = () => Router.popTo('ExceptionTabs');
}
