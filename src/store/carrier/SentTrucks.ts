import type { TruckListItem } from '../../api/bill/Dispatch';
import type { DispatchInterface } from './DispatchInterface';
import type { DispatchedOrder } from './dispatchForm';

interface SentTruck {
  truck: TruckListItem;
  /** As it stood before. */
  order: DispatchedOrder;
  /** Tells the openings of the form apart. */
  flow: DispatchInterface;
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

  /** Asks the server, and answers a truck that has left once. */
  async find(orderId: string, flow: DispatchInterface) {
    const found = this.last.get(orderId);
    if (!found) return;
    const { truck, order } = found;
    const [now, waybills] = await Promise.all([flow.getDetail(), flow.getWaybills?.()]);
    const isAsBefore = now.residueQty === order.residueQty && now.dispatchQty === order.dispatchQty;
    const hasLeft = waybills?.items.some(
      ({ driverName, carNo, planQty }) =>
        driverName === truck.driverName && carNo === truck.plateNumber && planQty === truck.planQty,
    );
    if (isAsBefore || !hasLeft) return;
    this.last.delete(orderId);
    return found;
  }
}
