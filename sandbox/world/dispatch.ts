import type { PrePayInfo, TruckListItem } from '../../src/api/bill/Dispatch';
import type { GoodsUnitTypeEnum } from '../../src/enums/SharedEnums';
import { times, toCents, toNumber } from './decimals';
import { expiredOfCar, expiredOfDriver } from './papers';
import { advanceOf, holdAdvance } from './prepayment';
import type { Car, Driver, Publication, Reservation, Waybill } from './Records';
import { Refusal } from './Refusal';
import { dispatcherOf, fromTonnes, parentSource, priceUnitFor, sourceOf } from './state';
import type { World } from './World';

/** A driver with his car and trailer. */
export type Truck = Pick<Reservation, 'driverId' | 'carId' | 'trailerId'>;

/** The load for a truck. */
export interface Load {
  parentId: string;
  unit: GoodsUnitTypeEnum;
  /** The largest quantity. Undefined means no limit. */
  limit?: number;
  /** The enterprise whose truck it is, and that pays the driver. */
  dispatcherId: string;
  /** Set if the driver has reserved the load. He may then be outside of the fleet. */
  publication?: Publication;
  reservation?: Truck;
  pictures?: string;
}

const nameOf = (world: World, id: string) => world.drivers.get(id)?.name ?? world.cars.get(id)?.plateNumber;

/** Why a driver, truck or trailer cannot be dispatched. Empty if it can. */
export function reasonAgainst(world: World, record: Driver | Car) {
  if (record.auditState !== 'audited' || !record.isStart) return '未通过审核';
  if (world.settings.business.DriverExpired === '1') return '';
  const [expired] = 'phone' in record ? expiredOfDriver(world, record) : expiredOfCar(world, record);
  return expired ? `的${expired}已过期` : '';
}

/** Throws if a driver, truck or trailer is not certified, or is not available to the dispatcher. */
function checkFleet(world: World, { dispatcherId, reservation }: Load, id: string) {
  const record = world.drivers.get(id) ?? world.cars.get(id);
  if (!record) throw new Refusal('司机或车辆不存在');
  const isReserved =
    reservation && [reservation.driverId, reservation.carId, reservation.trailerId].includes(id);
  const isInFleet = world.fleet.of('memberId', id).some(member => member.enterpriseId === dispatcherId);
  if (!isReserved && !isInFleet) throw new Refusal(`${nameOf(world, id)}不在您的车队中`);
  const fault = reasonAgainst(world, record);
  if (fault) throw new Refusal(nameOf(world, id) + fault);
}

/** The capacity of a truck in tonnes. */
export const tonnageOf = ({ papers }: Car) => Number(papers.carryCapacity) / 1000 || 32;

/** The agreed pay. If a car is paid by weight, it counts as full until it is weighed. */
function totalOf(
  world: World,
  { parentId, unit }: Load,
  { carId, total }: TruckListItem,
  { price, priceUnit, planQty }: Pick<Waybill, 'price' | 'priceUnit' | 'planQty'>,
) {
  if (priceUnit === 'vehicle') return toNumber(total) || price;
  if (unit === 'cube') {
    const full = fromTonnes(parentSource(world, parentId), tonnageOf(world.cars.get(carId)!));
    return toCents(times(price, full));
  }
  return toNumber(total) || toCents(times(price, planQty));
}

/** Sends a truck. Every waybill is created here. */
export function send(world: World, load: Load, truck: TruckListItem, info: PrePayInfo | null): Waybill {
  const { parentId, unit, limit, dispatcherId, publication } = load;
  const planQty = unit === 'cube' ? 1 : toNumber(truck.planQty);
  if (planQty <= 0) throw new Refusal('请输入分配数量');
  if (limit !== undefined && planQty > limit) throw new Refusal('派车数量不能超过剩余数量');
  const price = toNumber(truck.price);
  if (price < 0) throw new Refusal('请输入正确的单价');
  for (const id of [truck.driverId, truck.carId]) checkFleet(world, load, id);
  for (const id of [truck.trailerCarId, truck.deputyDriverId]) if (id) checkFleet(world, load, id);
  const priceUnit = priceUnitFor(unit, truck.priceUnit);
  const total = totalOf(world, load, truck, { price, priceUnit, planQty });
  const { belong } = parentSource(world, parentId);
  const advance = advanceOf(world, { payerId: dispatcherId, belong }, { ...truck, total }, info);

  const time = world.now();
  const waybill = world.waybills.add({
    billCode: world.number('YD'),
    orderDate: time,
    parentId,
    publicationId: publication?.id,
    opening: publication?.openings,
    driverId: truck.driverId,
    deputyDriverId: truck.deputyDriverId ?? '',
    carId: truck.carId,
    trailerId: truck.trailerCarId ?? '',
    vehiclesType: truck.vehiclesType ?? 'cargoTruck',
    planQty,
    price,
    priceUnit,
    total,
    comment: truck.comment ?? '',
    pictures: load.pictures ?? '',
    splitPoint: info?.splitPoint ?? truck.splitPoint ?? 'none',
    containerList: truck.containerList ?? [],
    status: 'waitAccept',
    statusTime: time,
    refuseReason: '',
    nodes: [],
    log: [],
  });
  note(world, waybill, '已派车', `已派单给${nameOf(world, truck.driverId)}（${nameOf(world, truck.carId)}）`);
  if (advance) holdAdvance(world, waybill, advance);
  return waybill;
}

type Entry = Waybill['log'][number];

/** Tells the apps of all parties to refresh a waybill. */
export function notifyParties(world: World, waybill: Waybill) {
  const { ownerId, makerId } = sourceOf(world, waybill);
  for (const enterpriseId of new Set([dispatcherOf(world, waybill), ownerId, makerId]))
    world.tell({ enterpriseId, event: 'Auth.NewWebMessage' });
}

/** Adds a step to the log of a waybill. */
export function note(
  world: World,
  waybill: Waybill,
  nodeName: string,
  describe: string,
  rest: Partial<Entry> = {},
) {
  const nodeTime = world.now();
  waybill.log.push({ nodeName, nodeTime, describe, remark: '', refuseReason: '', attachs: '', ...rest });
  notifyParties(world, waybill);
}
