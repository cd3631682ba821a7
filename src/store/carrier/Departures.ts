import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import { mustExist } from '../../api/mustExist';
import { named, showUnitNameText, withUnit } from '../../model/format/UnitTexts';
import type { DispatchedOrder } from './dispatchForm';

/** A truck that was sent for an order. */
export type Trip = Pick<ConsignmentRow, 'id' | 'driverName' | 'carNo' | 'planQty'>;
type Truck = { driverName?: string; plateNumber?: string };
type Read = () => Promise<{ items: ConsignmentRow[] }>;

const tripText = ({ driverName, carNo, planQty }: Omit<Trip, 'id'>, order: DispatchedOrder, verb = '') =>
  `${named(driverName, carNo)}${verb}${withUnit(planQty, showUnitNameText(order, order.unitType_Text))}`;

export const askAgain = ([trip]: Trip[], order: DispatchedOrder) => ({
  content: `${tripText(trip, order, '刚刚已派出')}，是否再派一车？`,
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

  /** The new trips with this driver or this car. */
  async newsOf(wanted: Truck): Promise<Trip[]> {
    const [{ items }] = await Promise.all([mustExist(this.read()), this.answers.settled()]);
    const isKnown = this.answers.isAnswered;
    // If `known` could not be loaded, only trips that the driver has not accepted yet count as new.
    return items
      .filter(isOf(wanted))
      .filter(({ id, status }) => !this.known.has(id) && (isKnown || status === 'waitAccept'))
      .map(({ id, driverName, carNo, planQty }) => ({ id, driverName, carNo, planQty }));
  }

  /** The newest trip of this truck. If there is none, the newest trip of the order. */
  async newest(truck: Truck, order: DispatchedOrder) {
    const { items } = await this.read();
    const underWay = items.filter(({ status }) => status !== 'refused' && status !== 'acceptance');
    const trip = underWay.find(isOf(truck)) ?? items[0];
    return trip && tripText(trip, order);
  }
}
