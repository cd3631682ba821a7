/*
 * Lets drivers reserve published loads and lets the publisher answer them. A reservation starts as
 * priced, moves to winning or bidders when the publisher decides, and becomes assginTurcked once
 * its truck is sent. If the settings ask for no confirmation, reserve sends the truck itself and
 * stores the reservation with that last status. The publisher's steps share take, which checks
 * ownership, right and status before the record changes, and both ways of sending a truck go
 * through sendReserved.
 */
import type { TruckListItem } from '../../src/api/bill/Dispatch';
import type { SubmitScrambleInput } from '../../src/api/bill/ScrambleServiceProxy';
import type { DriverScrambleStatus } from '../../src/enums/SharedEnums';
import { type Load, send, type Truck, tonnageOf } from './dispatch';
import type { Publication, Reservation } from './Records';
import { notFound, outOfTurn, Refusal } from './Refusal';
import type { Caller } from './rights';
import { check, type Step } from './Step';
import { isOpen, isShipper, stateOfOrder, stateOfReservation, stateOfSource } from './state';
import type { World } from './World';

/** The publication, if it belongs to the caller, and the right that he needs to change it. */
export function ownPublication(world: World, { enterpriseId }: Caller, id: string) {
  // The parent is either a carrier order or a goods source, and parentId is looked up in both
  // stores. A publication of another enterprise gets the same answer as an unknown id.
  const publication = world.publications.get(id);
  if (!publication) throw notFound();
  const order = world.orders.get(publication.parentId);
  const source = world.sources.get(publication.parentId);
  const isOwn = order ? order.carrierId === enterpriseId : isShipper(source!, enterpriseId);
  if (!isOwn) throw notFound();
  return { publication, right: order ? 'TransportOrderIndexForOrder' : 'SourceOrderIndexForShipper' };
}

/**
 * Returns the stored reservation itself, so confirm, refuse and submit change it by assigning its
 * status. The refresh message goes out only after the checks have passed.
 */
function take(world: World, caller: Caller, id: string, from: DriverScrambleStatus[]) {
  const reservation = world.reservations.get(id);
  if (!reservation) throw notFound();
  const { publication, right } = ownPublication(world, caller, reservation.publicationId);
  const step: Step<DriverScrambleStatus> = { right, from };
  check(caller, step, stateOfReservation(world, reservation));
  world.tell({ enterpriseId: caller.enterpriseId, event: 'Auth.NewWebMessage' });
  return { reservation, publication };
}

/**
 * Builds what send needs from either kind of parent. For a source the limit is its remaining
 * quantity and the dispatcher is its owner; for an order the dispatcher is the carrier.
 */
function loadOf(world: World, publication: Publication, reservation: Truck): Load {
  const { parentId } = publication;
  const order = world.orders.get(parentId);
  if (!order) {
    const source = world.sources.get(parentId)!;
    const { unit, residueQty } = stateOfSource(world, source);
    return { parentId, unit, limit: residueQty, dispatcherId: source.ownerId, publication, reservation };
  }
  const { residueQty, scrambleResidueQty } = stateOfOrder(world, order);
  // The remainder for drivers is used only when the publication counts in the order's unit.
  // Otherwise the order's own remainder is the limit.
  const limit = publication.unit === order.unit ? scrambleResidueQty : residueQty;
  return { parentId, unit: order.unit, limit, dispatcherId: order.carrierId, publication, reservation };
}

function sendReserved(
  world: World,
  publication: Publication,
  reservation: Omit<Reservation, 'id' | 'status'>,
  planQty: number,
  { scramblePicStr = '', comment = '' }: Partial<SubmitScrambleInput> = {},
) {
  // Checked again here because submit can come long after the reservation, when the load may no
  // longer be open.
  if (!isOpen(world, publication)) throw outOfTurn();
  const { driverId, carId, trailerId, price, priceUnit } = reservation;
  const truck = { driverId, carId, trailerCarId: trailerId, planQty, price, priceUnit, comment };
  const load = { ...loadOf(world, publication, reservation), pictures: scramblePicStr };
  return send(world, load, truck as TruckListItem, null);
}

/** A driver reserves a load. If the platform's settings need no confirmation, he gets it at once. */
export function reserve(world: World, publication: Publication, driverId: string, quantity?: number) {
  if (!isOpen(world, publication)) throw outOfTurn();
  const driver = world.drivers.get(driverId);
  if (driver?.auditState !== 'audited') throw new Refusal('司机未通过审核');
  // A refused or already dispatched reservation does not count, so the driver can reserve the same
  // load again.
  const isWaiting = (each: Reservation) =>
    each.driverId === driverId && ['priced', 'winning'].includes(each.status);
  if (world.reservations.of('publicationId', publication.id).some(isWaiting))
    throw new Refusal('您已预约过该货源');
  const bound = world.bindings.of('driverId', driverId).map(({ carId }) => world.cars.get(carId)!);
  // A head vehicle is required, while a trailer is optional and becomes an empty id. With several
  // bound heads the first one is taken.
  const car = bound.find(each => each.isHead);
  if (!car) throw new Refusal('请先绑定车辆');

  const asked = {
    publicationId: publication.id,
    driverId,
    carId: car.id,
    trailerId: bound.find(each => !each.isHead)?.id ?? '',
    price: publication.price,
    priceUnit: publication.priceUnit,
    time: world.now(),
  };
  // Any value but '0' means that the publisher must confirm, also a missing one. The quantity is
  // not kept in that case, as submit brings its own.
  if (world.settings.business.DriverScrambleAppointment !== '0') {
    const order = world.orders.get(publication.parentId);
    const source = world.sources.get(publication.parentId);
    const load = order ? `承运订单 ${order.billCode}` : `货源 ${source!.billCode}`;
    const publisherId = order?.carrierId ?? source!.makerId;
    world.write(publisherId, '收到司机预约', `司机${driver.name}预约了${load}，请在预约池中处理。`);
    return world.reservations.add({ ...asked, status: 'priced' });
  }
  const tonnes = tonnageOf(car);
  // Without a limit the car's tonnage stands in for it. With a limit of 20 and a tonnage of 32 the
  // default quantity is 20; with no limit it is 32.
  const { limit = tonnes } = loadOf(world, publication, asked);
  // Sent before the reservation is stored, so a refusal by send leaves no reservation behind.
  sendReserved(world, publication, asked, quantity ?? Math.min(limit, tonnes));
  return world.reservations.add({ ...asked, status: 'assginTurcked' });
}

export function confirm(world: World, caller: Caller, id: string) {
  take(world, caller, id, ['priced']).reservation.status = 'winning';
}

export function refuse(world: World, caller: Caller, id: string) {
  take(world, caller, id, ['priced']).reservation.status = 'bidders';
}

/** Dispatches the truck of a confirmed reservation. */
export function submit(world: World, caller: Caller, input: SubmitScrambleInput) {
  const { reservation, publication } = take(world, caller, input.driverScrambleId, ['winning']);
  const waybill = sendReserved(world, publication, reservation, input.qty, input);
  // Set after sending. If sending throws, the reservation stays winning and can be submitted
  // again.
  reservation.status = 'assginTurcked';
  return waybill;
}
