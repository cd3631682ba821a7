import { BillReview } from '../../api/BillReview';
import type { DispatchInput } from '../../api/bill/Dispatch';
import type { DispatchInterface } from './DispatchInterface';
import { checkDispatch } from './dispatchFaults';
import type { DispatchForm } from './dispatchForm';
import { waybillsOf } from './waybillsOf';

/** For a goods source whose shipper sends his own trucks. The server checks the remaining quantity. */
export class SourceDispatchInterface implements DispatchInterface {
  constructor(private readonly orderId: string) {}

  getDetail = () => BillReview.getSourceOrderService().getDetail(this.orderId);

  assginTurck = (body: DispatchInput) => () =>
    BillReview.getSourceOrderService().assginTurck({ ...body, sourceOrderId: body.id });

  filterData = (form: DispatchForm) => checkDispatch(form, { isRestLimit: false });

  getWaybills = () => waybillsOf({ sourceId: this.orderId });
}
