import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import type { TruckListItem } from '../../api/bill/Dispatch';
import type { DispatchInterface } from './DispatchInterface';

interface SentTruck {
  truck: TruckListItem;
  /** The opening of the form from which it was sent. */
  flow: DispatchInterface;
  /** What had left before. */
  earlier: ConsignmentRow[];
}

/** The last truck that was sent for each order, for when no answer tells whether it has left. */
export class SentTrucks {
  private readonly last = new Map<string, SentTruck>();

  note(orderId: string, sent: SentTruck) {
    this.last.set(orderId, sent);
  }

  clear() {
    this.last.clear();
  }

  /** The waybill of that truck, if there is one. It is none of those that were there before. */
  waybillOf(orderId: string, waybills: ConsignmentRow[]) {
    const sent = this.last.get(orderId);
    if (!sent) return;
    const { truck, earlier } = sent;
    return waybills.find(
      ({ id, driverName, carNo, planQty }) =>
        earlier.every(waybill => waybill.id !== id) &&
        driverName === truck.driverName &&
        carNo === truck.plateNumber &&
        planQty === truck.planQty,
    );
  }

  /** Answers that truck once, if it has left. */
  find(orderId: string, waybills: ConsignmentRow[]) {
    const sent = this.waybillOf(orderId, waybills) && this.last.get(orderId);
    if (sent) this.last.delete(orderId);
    return sent;
  }
}
