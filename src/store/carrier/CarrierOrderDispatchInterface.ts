import { BillReview } from '../../api/BillReview';
import type { DispatchInput } from '../../api/bill/Dispatch';
import type { DispatchInterface } from './DispatchInterface';
import { checkDispatch } from './dispatchFaults';
import type { DispatchForm } from './dispatchForm';
import { waybillsOf } from './waybillsOf';

/** For a carrier order. */
export class CarrierOrderDispatchInterface implements DispatchInterface {
  constructor(private readonly orderId: string) {}

  getDetail = () => BillReview.getCarrierOrderService().getDetail(this.orderId);

  assginTurck = (body: DispatchInput) => () =>
    BillReview.getCarrierOrderService().assignTurck({ ...body, carrierId: body.id });

  filterData = (form: DispatchForm) => checkDispatch(form, { isRestLimit: true });

  getWaybills = () => waybillsOf({ orderId: this.orderId });
}
