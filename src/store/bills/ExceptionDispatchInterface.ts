import { BillReview } from '../../api/BillReview';
import type { DispatchInput } from '../../api/bill/Dispatch';
import { mustExist } from '../../api/mustExist';
import { Router } from '../../platform/Router';
import type { DispatchInterface } from '../carrier/DispatchInterface';
import { checkDispatch } from '../carrier/dispatchFaults';
import type { DispatchedOrder, DispatchForm } from '../carrier/dispatchForm';
import { parentOf, waybillsOf } from '../carrier/waybillsOf';

/** To replace a truck with a problem. */
export class ExceptionDispatchInterface implements DispatchInterface {
  constructor(private readonly exceptionId: string) {}

  private order?: DispatchedOrder;

  getDetail = async () => {
    this.order = await mustExist(
      BillReview.getCarrierOrderService().getCarrierOrderDetailForException(this.exceptionId),
    );
    return this.order;
  };

  /** The first truck was sent for a carrier order, or by the shipper himself for a goods source. */
  getWaybills = async () => waybillsOf(parentOf(this.order ?? (await this.getDetail())));

  assginTurck =
    ({ id: carrierId, truckList }: DispatchInput) =>
    () =>
      BillReview.getCarrierOrderService().assignTruckOfException({
        truckList,
        carrierId,
        exceptionId: this.exceptionId,
      });

  filterData = (form: DispatchForm) => checkDispatch(form, { isRestLimit: true });

  /** Skips the page of the problem, which is solved now. */
  leave = () => Router.popTo('ExceptionTabs');
}
