import type { CreateEnterpriseCarInput } from '../../src/api/auth/CarServiceProxy';
import type { CreateEnterpriseDriverInput } from '../../src/api/auth/DriverServiceProxy';
import { resubmit } from './certification';
import type { Car, Driver } from './Records';
import { found, Refusal } from './Refusal';
import { dispatcherOf } from './state';
import type { World } from './World';

const membersOf = (world: World, enterpriseId: string) =>
  world.fleet
    .of('enterpriseId', enterpriseId)
    .map(({ memberId }) => memberId)
    .reverse();

/** The drivers of an enterprise, newest first. */
export const driversOf = (world: World, enterpriseId: string) =>
  membersOf(world, enterpriseId).flatMap(id => world.drivers.get(id) ?? []);
export const carsOf = (world: World, enterpriseId: string) =>
  membersOf(world, enterpriseId).flatMap(id => world.cars.get(id) ?? []);

/** The drivers who are in no fleet. */
export const independentDrivers = (world: World) =>
  world.drivers.all().filter(({ id }) => !world.fleet.of('memberId', id).length);

const memberOf = (world: World, enterpriseId: string, memberId: string) =>
  world.fleet.of('memberId', memberId).find(member => member.enterpriseId === enterpriseId);

export const isInFleet = (world: World, enterpriseId: string, memberId: string) =>
  memberOf(world, enterpriseId, memberId) !== undefined;

/**
 * Whether an enterprise may dispatch this driver or car: from its own fleet, or from that of a shipper for whom it
 * publishes.
 */
const mayDispatch = (world: World, enterpriseId: string, memberId: string) =>
  [enterpriseId, ...(world.enterprises.get(enterpriseId)?.shippers ?? [])].some(owner =>
    isInFleet(world, owner, memberId),
  );

export const dispatchableCar = (world: World, enterpriseId: string, id: string) =>
  found(mayDispatch(world, enterpriseId, id) ? world.cars.get(id) : undefined);

/** A driver whom the enterprise may dispatch or has dispatched, or the captain who is paid for him. */
export function knownDriver(world: World, enterpriseId: string, id: string) {
  const crew = world.drivers.all().filter(driver => driver.id === id || driver.captainId === id);
  const isKnown = crew.some(
    driver =>
      mayDispatch(world, enterpriseId, driver.id) ||
      world.waybills.of('driverId', driver.id).some(each => dispatcherOf(world, each) === enterpriseId),
  );
  return found(isKnown ? world.drivers.get(id) : undefined);
}

/** The certified drivers that an enterprise can add to its fleet. */
export const addableDrivers = (world: World, enterpriseId: string) =>
  world.drivers
    .all()
    .filter(each => each.auditState === 'audited' && !isInFleet(world, enterpriseId, each.id));
export const addableCars = (world: World, enterpriseId: string) =>
  world.cars.all().filter(each => each.auditState === 'audited' && !isInFleet(world, enterpriseId, each.id));

export function join(world: World, enterpriseId: string, memberId: string) {
  const { auditState } = found(world.drivers.get(memberId) ?? world.cars.get(memberId));
  if (auditState !== 'audited') throw new Refusal('未通过审核，不能添加');
  if (isInFleet(world, enterpriseId, memberId)) throw new Refusal('已在车队中');
  world.fleet.add({ enterpriseId, memberId });
}

export function leave(world: World, enterpriseId: string, memberIds: string[]) {
  const members = memberIds.map(id => found(memberOf(world, enterpriseId, id)));
  for (const member of members) world.fleet.delete(member);
}

/** Binds a driver to a truck or trailer. A driver has only one of each, so the new one replaces the old one. */
export function bind(world: World, enterpriseId: string, carId: string, driverId: string) {
  for (const id of [carId, driverId]) found(memberOf(world, enterpriseId, id));
  const { isHead } = found(world.cars.get(carId));
  for (const binding of world.bindings.of('driverId', driverId)) {
    if (binding.carId === carId) throw new Refusal('该司机已绑定此车辆');
    if (world.cars.get(binding.carId)?.isHead === isHead) world.bindings.delete(binding);
  }
  world.bindings.add({ carId, driverId });
}

export function unbind(world: World, enterpriseId: string, carId: string, driverId: string) {
  found(memberOf(world, enterpriseId, carId));
  world.bindings.delete(found(world.bindings.of('carId', carId).find(each => each.driverId === driverId)));
}

/** The truck or the trailer to which a driver is bound. */
export const boundCar = (world: World, driverId: string, isHead = true) =>
  world.bindings
    .of('driverId', driverId)
    .map(({ carId }) => world.cars.get(carId))
    .find(car => car?.isHead === isHead);

export const boundDrivers = (world: World, carId: string) =>
  world.bindings.of('carId', carId).flatMap(({ driverId }) => world.drivers.get(driverId) ?? []);

/** The credit score of a driver. Ratings above 3 raise it, ratings below 3 lower it. */
export function scoreOf(world: World, { id, score }: Driver) {
  const ratings = world.waybills
    .of('driverId', id)
    .flatMap(waybill => world.evaluations.of('waybillId', waybill.id))
    .filter(({ direction }) => direction === 'shipper');
  const moved = ratings.flatMap(({ scores }) => scores.map(each => (each.score - 3) / scores.length));
  return Math.max(0, Math.min(100, Math.round(moved.reduce((total, by) => total + by, score))));
}

/** Adds a new car of the enterprise. It still has to be certified. */
export function createCar(world: World, enterpriseId: string, papers: CreateEnterpriseCarInput) {
  const { plateNumber, isHead } = papers;
  if (world.cars.all().some(car => car.plateNumber === plateNumber))
    throw new Refusal('该车牌号已存在，请在车辆列表中添加');
  const car = world.cars.add({
    enterpriseId,
    plateNumber,
    isHead,
    papers,
    auditState: 'auditing',
    isStart: true,
    timestamp: '1',
  });
  world.fleet.add({ enterpriseId, memberId: car.id });
  return car;
}

export function createDriver(world: World, enterpriseId: string, papers: CreateEnterpriseDriverInput) {
  const { name, loginAccountName: phone } = papers;
  if (world.drivers.all().some(driver => driver.phone === phone))
    throw new Refusal('该手机号的司机已存在，请在司机列表中添加');
  const driver = world.drivers.add({
    enterpriseId,
    name,
    phone,
    score: 80,
    papers,
    auditState: 'auditing',
    isStart: true,
    timestamp: '1',
  });
  world.fleet.add({ enterpriseId, memberId: driver.id });
  return driver;
}

/** The car or driver, if it is in the fleet of the enterprise. */
export const ownMember = <Row extends Car | Driver>(
  world: World,
  enterpriseId: string,
  row: Row | undefined,
) => found(row && isInFleet(world, enterpriseId, row.id) ? row : undefined);

export function updateCar(world: World, enterpriseId: string, id: string, papers: CreateEnterpriseCarInput) {
  const car = ownMember(world, enterpriseId, world.cars.get(id));
  const { plateNumber, isHead } = papers;
  if (world.cars.all().some(other => other !== car && other.plateNumber === plateNumber))
    throw new Refusal('该车牌号已存在');
  resubmit(car, papers.timestamp);
  Object.assign(car, { plateNumber, isHead, papers });
}

export function updateDriver(
  world: World,
  enterpriseId: string,
  id: string,
  papers: CreateEnterpriseDriverInput,
) {
  const driver = ownMember(world, enterpriseId, world.drivers.get(id));
  const { name, loginAccountName: phone } = papers;
  if (world.drivers.all().some(other => other !== driver && other.phone === phone))
    throw new Refusal('该手机号的司机已存在');
  resubmit(driver, papers.timestamp);
  Object.assign(driver, { name, phone, papers });
}
