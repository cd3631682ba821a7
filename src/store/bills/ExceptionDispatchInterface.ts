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

  /** Back to the list: the page of the exception between them has nothing left to offer. */
  leave = () => Router.popTo('ExceptionTabs');
}
