import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import type { TruckListItem } from '../../api/bill/Dispatch';
import { given } from '../../api/given';
import { named, showUnitNameText, withUnit } from '../../model/format/UnitTexts';
import type { DispatchedOrder } from './dispatchForm';

/** A truck that has left for an order. */
export type Trip = Pick<ConsignmentRow, 'id' | 'driverName' | 'carNo' | 'planQty'>;
type Truck = Pick<TruckListItem, 'driverName' | 'plateNumber'>;
type Read = () => Promise<{ items: ConsignmentRow[] }>;

const tripText = ({ driverName, carNo, planQty }: Trip, order: DispatchedOrder, verb = '') =>
  `${named(driverName, carNo)}${verb}${withUnit(planQty, showUnitNameText(order, order.unitType_Text))}`;

export const askAgain = ([trip]: Trip[], order: DispatchedOrder) => ({
  content: `${tripText(trip, order, '刚刚已派出')}，是否再派一车？`,
});

const isOf =
  ({ driverName, plateNumber }: Partial<Truck>) =>
  (trip: Trip) =>
    trip.driverName === driverName || trip.carNo === plateNumber;

/** The truck that has left last: this one, if it is on its way. */
export async function newestTrip(truck: Partial<Truck>, order: DispatchedOrder, read: Read) {
  const { items } = await read();
  const underWay = items.filter(({ status }) => status !== 'refused' && status !== 'acceptance');
  const trip = underWay.find(isOf(truck)) ?? items[0];
  return trip && tripText(trip, order);
}

/** The trucks that colleagues have sent for an order since its form was opened. */
export class Departures {
  /** The waybills of which the user knows. */
  private readonly known = new Set<string>();
  /** Whether they were read when the form began. */
  private isKnown: Promise<boolean> = Promise.resolve(false);
  /** The trucks that he has sent since the waybills were read last. */
  private own: Truck[] = [];
  private readonly answers = new LatestAnswer();

  /** The form begins, or begins anew for its next truck. */
  begin(read: Read) {
    this.isKnown = this.answers.take(given(read()), ({ items }) => {
      this.learn(items);
      this.own = [];
    });
  }

  learn(trips: Pick<Trip, 'id'>[]) {
    for (const { id } of trips) this.known.add(id);
  }

  /** The user's own truck is no news. */
  add(truck: Truck) {
    this.own.push(truck);
  }

  /** Those with this driver or this car. */
  async newsOf(wanted: Partial<Truck>, read: Read): Promise<Trip[]> {
    const [{ items }, isKnown] = await Promise.all([given(read()), this.isKnown]);
    // Without the earlier waybills, a truck that is on its way was not sent just now.
    const news = items.filter(
      ({ id, status }) => !this.known.has(id) && (isKnown || status === 'waitAccept'),
    );
    this.own = this.own.filter(truck => {
      const at = news.findIndex(
        trip => trip.driverName === truck.driverName && trip.carNo === truck.plateNumber,
      );
      if (at >= 0) this.learn(news.splice(at, 1));
      return at < 0;
    });
    return news
      .filter(isOf(wanted))
      .map(({ id, driverName, carNo, planQty }) => ({ id, driverName, carNo, planQty }));
  }
}
