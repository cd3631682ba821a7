/*
 * Runs the life of a carrier's order, from its creation through the carrier's answer and the
 * dispatch of trucks to its end. The carrier's actions go through `take`, which checks visibility,
 * ownership, right and status before the order changes. Two stored fields hold the state: `answer`
 * for the decision on the order and `publicMode` for the offer to drivers. `giveOrder` does not
 * repeat the tests of `checkShare`, so they have to come first.
 */
import type { DispatchInput } from '../../src/api/bill/Dispatch';
import type { CarrierOrderToScrambleInput } from '../../src/api/bill/ScrambleServiceProxy';
import type { CarrierOrderStatus, PriceUnitEnum, ScrambleStatusEnum } from '../../src/enums/SharedEnums';
import { toNumber } from './decimals';
import { send } from './dispatch';
import { publish } from './publication';
import type { CarrierOrder, Source } from './Records';
import { notAllowed, notFound, Refusal } from './Refusal';
import type { Caller } from './rights';
import { check, checkTurn, type Step } from './Step';
import { isShipper, offerOf, priceUnitFor, stateOfOrder, unitOf } from './state';
import type { World } from './World';

/**
 * `from` is compared with the status that `stateOfOrder` works out, not with the stored `answer`.
 * A 'scheduled' order can still be closed to drivers, but no longer dispatched, published or
 * ended. An order that is already 'running' cannot be revoked.
 */
const steps = {
  accept: { right: 'CarrierOrderLimit.AcceptCarrierOrder', from: ['waitAccept'] },
  refuse: { right: 'CarrierOrderLimit.DisallowCarrierOrder', from: ['waitAccept'] },
  dispatch: { right: 'CarrierOrderLimit.AssignConsignments', from: ['accepted', 'running'] },
  publish: { right: 'CarrierOrderLimit.PublicOrder', from: ['accepted', 'running'] },
  close: { right: 'CarrierOrderLimit.ClosePublicOrder', from: ['accepted', 'running', 'scheduled'] },
  end: { right: 'CarrierOrderLimit.ToEnd', from: ['accepted', 'running'] },
  revoke: { right: 'AbnormalLimit.UpdateStatusToBackout', from: ['accepted'] },
} satisfies Record<string, Step<CarrierOrderStatus>>;

/** The order, if the caller is its carrier or shipper. */
export function visibleOrder(world: World, { enterpriseId }: Caller, id: string) {
  const order = world.orders.get(id);
  if (!order) throw notFound();
  const source = world.sources.get(order.sourceId)!;
  if (order.carrierId !== enterpriseId && !isShipper(source, enterpriseId)) throw notFound();
  return order;
}

/**
 * Shared entry of the carrier's actions. A shipper can see the order but is stopped by the second
 * check. The refresh event is issued before the action makes its own checks and changes.
 */
function take(world: World, caller: Caller, id: string, step: keyof typeof steps) {
  const order = visibleOrder(world, caller, id);
  if (order.carrierId !== caller.enterpriseId) throw notAllowed();
  check<CarrierOrderStatus>(caller, steps[step], stateOfOrder(world, order).status);
  world.tell({ enterpriseId: order.carrierId, event: 'Auth.NewWebMessage' });
  return order;
}

/**
 * What one carrier receives of a source. Contacts left blank are replaced by those of the carrier
 * in `giveOrder`.
 */
export interface Share {
  carrierId: string;
  planQty: number;
  price: number;
  /** The default is the unit of the source's offer. */
  priceUnit?: PriceUnitEnum;
  carrierContacts?: string;
  carrierTel?: string;
  comment?: string;
}

/** Checks the carrier, the quantity and the price of an order. The owner of the goods cannot be the carrier. */
export function checkShare(world: World, source: Source, { carrierId, planQty, price }: Share) {
  const carrier = world.enterprises.get(carrierId);
  // An unknown carrier id gives undefined and fails here as well.
  if (carrier?.carrierState !== 'audited') throw new Refusal('该承运方未通过认证');
  if (carrierId === source.ownerId) throw new Refusal('不能指派给货主自己');
  if (planQty <= 0) throw new Refusal('请输入分配数量');
  // A price of 0 passes, whereas a bid must be above 0.
  if (price < 0) throw new Refusal('请输入正确的单价');
}

/**
 * Relies on `checkShare` for an existing carrier, as the `!` below does not test it. The unit and
 * the price unit are fixed at this moment.
 */
export function giveOrder(world: World, source: Source, share: Share, assignor: string) {
  const carrier = world.enterprises.get(share.carrierId)!;
  const unit = unitOf(world, source);
  const time = world.now();
  const order = world.orders.add({
    carrierId: share.carrierId,
    carrierContacts: share.carrierContacts || carrier.contact,
    carrierTel: share.carrierTel || carrier.contactPhone,
    planQty: share.planQty,
    price: share.price,
    comment: share.comment ?? '',
    billCode: world.number('CY'),
    orderDate: time,
    sourceId: source.id,
    assignor,
    unit,
    priceUnit: priceUnitFor(unit, share.priceUnit ?? offerOf(world, source)?.priceUnit),
    agreementStatus: source.form.agreementStatus,
    answer: 'waitAccept',
    refuseReason: '',
    statusTime: time,
    publicMode: 'none',
  });
  world.write(
    share.carrierId,
    '您有新的承运订单',
    `${assignor}向您指派了承运订单 ${order.billCode}，请及时处理。`,
  );
  return order;
}

/**
 * Writes the decision, its reason and its time together. It checks nothing itself, so it must
 * follow `take`. It must also precede `tellShipper`, which reads the stored reason.
 */
function answer(world: World, order: CarrierOrder, given: CarrierOrder['answer'], reason = '') {
  order.answer = given;
  order.refuseReason = reason;
  order.statusTime = world.now();
}

function tellShipper(world: World, order: CarrierOrder, title: string, did: string) {
  const source = world.sources.get(order.sourceId)!;
  const carrier = world.enterprises.get(order.carrierId)!;
  // Without a reason this stays empty, and the sentence ends right after the bill code.
  const why = order.refuseReason && `：${order.refuseReason}`;
  world.writeShippers(source, title, `${carrier.name}${did}货源 ${source.billCode}${why}。`);
}

export function accept(world: World, caller: Caller, id: string) {
  const order = take(world, caller, id, 'accept');
  answer(world, order, 'accepted');
  tellShipper(world, order, '承运方已接单', '已接受');
}

export function refuse(world: World, caller: Caller, id: string, reason: string) {
  const order = take(world, caller, id, 'refuse');
  answer(world, order, 'refused', reason);
  tellShipper(world, order, '承运方已拒单', '拒绝了');
}

export function revoke(world: World, caller: Caller, id: string, reason: string) {
  const order = take(world, caller, id, 'revoke');
  answer(world, order, 'backout', reason);
  // An open offer to drivers ends with the order. A mode of 'none' stays, as there is no offer to
  // close.
  if (order.publicMode === 'share') order.publicMode = 'close';
  tellShipper(world, order, '承运方已撤单', '撤销了');
}

/** Ends an order. Its remaining quantity returns to the goods source. Trucks on the road continue. */
export function end(world: World, caller: Caller, id: string) {
  const order = take(world, caller, id, 'end');
  answer(world, order, 'finish');
  if (order.publicMode === 'share') order.publicMode = 'close';
}

export function dispatch(
  world: World,
  caller: Caller,
  { id, truckList: [truck], prePayInfo }: DispatchInput,
) {
  const order = take(world, caller, id, 'dispatch');
  const { assignableQty, residueQty } = stateOfOrder(world, order);
  // This message is for the case that less can be assigned than remains. With 30 remaining and 20
  // assignable, a truck for 25 tonnes is refused here. If both are 20, the test is skipped and
  // `send` refuses the truck through `limit`, with its own message.
  if (assignableQty < residueQty && toNumber(truck.planQty) > assignableQty)
    throw new Refusal('派车数量不能超过可调度数量');
  // No `reservation` is given, so `send` accepts only drivers and vehicles from the carrier's own
  // fleet.
  const load = { parentId: id, unit: order.unit, limit: assignableQty, dispatcherId: order.carrierId };
  return send(world, load, truck, prePayInfo);
}

export function offerToDrivers(
  world: World,
  caller: Caller,
  { carrierOrderId, planQty, price, publishUnitType }: CarrierOrderToScrambleInput,
) {
  const order = take(world, caller, carrierOrderId, 'publish');
  // An order has one open offer at a time. After 'close' it can be offered again.
  checkTurn<ScrambleStatusEnum>(['none', 'close'], order.publicMode);
  const quantity = toNumber(planQty);
  const unit = publishUnitType === 'cube' ? 'cube' : order.unit;
  // Quantities in different units cannot be compared, so the limit holds only within the order's
  // own unit. With 10 remaining, an offer of 12 in that unit is refused, but 12 in 'cube' passes
  // for an order that counts in another unit.
  if (unit === order.unit && quantity > stateOfOrder(world, order).residueQty)
    throw new Refusal('公开数量不能超过剩余数量');
  // The app sends no unit of the price: it is that of the quantity.
  publish(world, order, { quantity, unit, price: toNumber(price), priceUnit: priceUnitFor(unit) });
  // Set last, so that an error thrown by `publish` leaves the mode as it was.
  order.publicMode = 'share';
}

export function closeToDrivers(world: World, caller: Caller, id: string) {
  const order = take(world, caller, id, 'close');
  // `take` has checked the status of the order; this checks the offer, so a second close is
  // refused.
  checkTurn<ScrambleStatusEnum>(['share'], order.publicMode);
  order.publicMode = 'close';
}
