import { BillReview } from '../../api/BillReview';
import type { DispatchInput } from '../../api/bill/Dispatch';
import { Router } from '../../platform/Router';
import type { DispatchInterface } from '../carrier/DispatchInterface';
import { checkDispatch } from '../carrier/dispatchFaults';
import type { DispatchForm } from '../carrier/dispatchForm';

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

  filterData = (form: DispatchForm) => checkDispatch(form, { isRestLimit: true });

  /** What was in trouble is settled, and its page with it. */
  leave = () => Router.popTo('ExceptionTabs');
}
