import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import { mustExist } from '../../api/mustExist';
import { DateUtil } from '../../model/format/DateUtil';
import { named, showUnitNameText, withUnit } from '../../model/format/UnitTexts';
import type { DispatchedOrder } from './dispatchForm';

/** A truck that was sent for an order. */
export type Trip = Pick<ConsignmentRow, 'id' | 'driverName' | 'carNo' | 'planQty'>;
type Truck = { driverName?: string; plateNumber?: string };
type Read = () => Promise<{ items: ConsignmentRow[] }>;

const tripText = ({ driverName, carNo, planQty }: Omit<Trip, 'id'>, order: DispatchedOrder) =>
  named(driverName, carNo) + withUnit(planQty, showUnitNameText(order, order.unitType_Text));

export const askAgain = ([trip]: Trip[], order: DispatchedOrder) => ({
  content: `刚刚已派出${tripText(trip, order)}，是否再派一车？`,
});

const isOf =
  ({ driverName, plateNumber }: Truck) =>
  (trip: Trip) =>
    trip.driverName === driverName || trip.carNo === plateNumber;

/** The trucks that were sent for an order. Finds those that colleagues have sent while the form is open. */
export class Departures {
  private read: Read = async () => ({ items: [] });
  /** The ids of the waybills that existed when the form was opened. */
  private known = new Set<string>();
  private readonly answers = new LatestAnswer();

  /** Called when the form opens, and again for the next truck. */
  begin(read: Read) {
    this.read = read;
    this.answers.forget();
    this.answers.take(mustExist(read()), ({ items }) => {
      this.known = new Set(items.map(({ id }) => id));
    });
  }

  /** If `known` could not be loaded, only trips that the driver has not accepted yet count as new. */
  private isNew({ id, status }: ConsignmentRow) {
    return !this.known.has(id) && (this.answers.isAnswered || status === 'waitAccept');
  }

  /** The new trips with this driver or this car. */
  async newsOf(wanted: Truck): Promise<Trip[]> {
    const [{ items }] = await Promise.all([mustExist(this.read()), this.answers.settled()]);
    return items
      .filter(isOf(wanted))
      .filter(trip => this.isNew(trip))
      .map(({ id, driverName, carNo, planQty }) => ({ id, driverName, carNo, planQty }));
  }

  /**
   * The newest trip of this truck. If there is none, the newest trip of the order. An older one has its time, as the
   * truck may carry the same quantity every day.
   */
  async newest(truck: Truck, order: DispatchedOrder) {
    const { items } = await this.read();
    const underWay = items.filter(({ status }) => status !== 'refused' && status !== 'acceptance');
    const trip = underWay.find(isOf(truck)) ?? items[0];
    if (!trip) return;
    const time = DateUtil.serviceTimeConvertTimeWithoutSecond(trip.orderDate);
    return named(tripText(trip, order), this.isNew(trip) ? undefined : time);
  }
}
