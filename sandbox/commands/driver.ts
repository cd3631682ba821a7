import type { ExceptionTypeEnum } from '../../src/enums/SharedEnums';
import type { Platform } from '../Platform';
import { reasonAgainst } from '../world/dispatch';
import { appealAsDriver, rateShipper } from '../world/evaluation';
import type { Driver, Waybill } from '../world/Records';
import { notFound, Refusal } from '../world/Refusal';
import { resend } from '../world/returnBill';
import { reserve } from '../world/scramble';
import { isUnsigned } from '../world/state';
import { report } from '../world/trouble';
import type { World } from '../world/World';
import { accept, type Reached, reachNextNode, refuse } from '../world/waybill';
import { take } from './Command';

interface Input extends Reached {
  do: string;
  waybill?: string;
  reason?: string;
  type?: ExceptionTypeEnum;
  content?: string;
  scores?: number[];
  complaint?: boolean;
  text?: string;
  source?: string;
  order?: string;
  driver?: string;
}

const deeds: Record<string, (world: World, waybill: Waybill, input: Input) => unknown> = {
  accept,
  refuse: (world, waybill, { reason }) => refuse(world, waybill, reason),
  next: reachNextNode,
  report: (world, waybill, { type = 'truck', content = '车辆故障，无法继续行驶' }) =>
    report(world, waybill, type, content),
  resend,
  rate: (world, waybill, { scores = [], ...rest }) => rateShipper(world, waybill, scores, rest),
  appeal: (world, waybill, { text = '途中堵车，已提前说明' }) => appealAsDriver(world, waybill, text),
};

/** Makes a reservation. The default driver is the first one who is free and has not reserved this load yet. */
function reserveAny(world: World, { source, order, driver, quantity }: Input) {
  const parents = [...world.sources.all(), ...world.orders.all()];
  const parentId = parents.find(({ id, billCode }) => [id, billCode].includes(source ?? order ?? ''))?.id;
  if ((source || order) && !parentId) throw notFound();
  const publications = world.publications.all().filter(each => !parentId || each.parentId === parentId);
  return take(publications, undefined, publication => {
    const waiting = new Set(
      world.reservations.of('publicationId', publication.id).map(each => each.driverId),
    );
    const mayGo = (driver: Driver) => {
      const cars = world.bindings
        .of('driverId', driver.id)
        .flatMap(({ carId }) => world.cars.get(carId) ?? []);
      const isBusy = world.waybills.of('driverId', driver.id).some(isUnsigned);
      return (
        !isBusy &&
        cars.some(({ isHead }) => isHead) &&
        ![driver, ...cars].some(each => reasonAgainst(world, each))
      );
    };
    const found = world.drivers
      .all()
      .find(each => (driver ? [each.id, each.phone].includes(driver) : !waiting.has(each.id) && mayGo(each)));
    if (!found) throw notFound();
    return reserve(world, publication, found.id, quantity);
  });
}

/** Acts as a driver: takes the next step of a waybill, or reserves a load. */
export function driver({ world }: Platform, input: Input) {
  if (input.do === 'reserve') return reserveAny(world, input);
  const deed = deeds[input.do];
  if (!deed) throw new Refusal(`Drivers cannot ${input.do}`);
  return take(world.waybills.all(), input.waybill, waybill => deed(world, waybill, input) ?? waybill);
}
