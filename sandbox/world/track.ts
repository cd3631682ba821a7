import dayjs from 'dayjs';
import { timeText } from '../Lists';
import { kilometres } from './distances';
import type { Waybill } from './Records';
import type { Caller } from './rights';
import { dispatcherOf, isShipper, sourceOf } from './state';
import type { World } from './World';

/** The speed of a loaded truck in km/h. */
const SPEED = 60;

interface Stop {
  name: string;
  longitude: number;
  latitude: number;
}

/** The route of a truck from loading to unloading. */
export interface Track {
  plateNumber: string;
  driverName: string;
  from: Stop;
  to: Stop;
  kilometres: number;
  /** The finished part of the route: 0 to 1. */
  done: number;
  steps: { time: string; text: string }[];
}

/** The finished part of the route. Between loading and arrival, it is computed from the time and the speed. */
function shareDone({ status, nodes }: Waybill, whole: number) {
  if (status === 'arrived' || status === 'acceptance') return 1;
  const loaded = nodes.find(({ node }) => node === 'onRoad')?.transportTime;
  if (!loaded) return 0;
  return Math.min(0.95, 0.05 + ((dayjs().diff(loaded, 'minute') / 60) * SPEED) / Math.max(whole, 1));
}

export function trackOf(world: World, waybill: Waybill): Track {
  const { orderDelivery, orderReceiving } = sourceOf(world, waybill).form;
  const stop = (name: string, { longitude, latitude }: { longitude: unknown; latitude: unknown }) => ({
    name,
    longitude: Number(longitude),
    latitude: Number(latitude),
  });
  const from = stop(orderDelivery.name, orderDelivery);
  const to = stop(waybill.receiving?.address ?? orderReceiving.name, waybill.receiving ?? orderReceiving);
  const way = kilometres(from, to);
  return {
    plateNumber: world.cars.get(waybill.carId)!.plateNumber,
    driverName: world.drivers.get(waybill.driverId)!.name,
    from,
    to,
    kilometres: way,
    done: shareDone(waybill, way),
    steps: waybill.log.toReversed().map(({ nodeTime: time, nodeName: text }) => ({ time, text })),
  };
}

/** The route of a car between two times. The sandbox answers its last transport that began before the end. */
export function trackOfCar(
  world: World,
  { enterpriseId }: Caller,
  plate: string,
  start: string,
  end: string,
): Track | undefined {
  const car = world.cars.all().find(({ plateNumber }) => plateNumber === plate);
  const trip =
    car &&
    world.waybills
      .of('carId', car.id)
      .filter(
        waybill =>
          waybill.orderDate <= timeText(end) &&
          (dispatcherOf(world, waybill) === enterpriseId ||
            isShipper(sourceOf(world, waybill), enterpriseId)),
      )
      .at(-1);
  if (!trip) return;
  const track = trackOf(world, trip);
  const steps = [
    { time: timeText(end), text: `到达${track.to.name}` },
    { time: timeText(start), text: `从${track.from.name}出发` },
  ];
  return { ...track, done: 1, steps };
}
