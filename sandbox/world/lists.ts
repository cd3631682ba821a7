import type {
  ConsignmentAbnormalSearchStatus,
  OrderIdentityEnum,
  SourceOrderImplementWay,
  TransportStatusForDriver,
} from '../../src/enums/SharedEnums';
import { isWithin } from '../Lists';
import { bidOf } from './bidding';
import { matches } from './matches';
import type { CarrierOrder, Source, Trouble, Waybill } from './Records';
import type { Caller } from './rights';
import { stateOfSettlement } from './settlement';
import {
  dispatcherOf,
  isRevocable,
  isShipper,
  isSignable,
  orderOf,
  returnBillOf,
  sourceOf,
  stateOfOrder,
  stateOfSource,
} from './state';
import type { World } from './World';

/** The filter of a list. "none" and undefined mean no filter. */
export interface Filter {
  identity?: OrderIdentityEnum;
  status?: string;
  /** The first and the last day (or time), both included. */
  from?: string;
  to?: string;
  text?: string;
}

interface Entry {
  /** The time of the record, for the date filter. */
  time: string;
  identity?: OrderIdentityEnum;
  status?: string;
  /** The texts to search in. */
  texts: () => (string | undefined)[];
}

/** Some filters include several states. The numbers on the tiles use the same table. */
const held: Record<string, string[]> = {
  // Carrier orders and waybills.
  running: ['accepted', 'running', 'scheduled'],
  onRoad: ['onRoad', 'arrived'],
  // Return bills.
  unconfirmed: ['driverSended', 'carrierSended'],
  carrierConfirmed: ['carrierSended'],
  refused: ['refused', 'carrierRefused'],
  rejected: ['shipperRefused'],
  finish: ['finish', 'shipperConfirm'],
  // Settlements.
  pay: ['pay', 'paying', 'payFail'],
};

const isAny = (asked: string | undefined): asked is undefined => !asked || asked === 'none';

/** Filters records, newest first. All lists and counts use it, so that they agree. */
function filter<Row>(rows: Row[], asked: Filter, entryOf: (row: Row) => Entry | undefined): Row[] {
  const fitting: [time: string, row: Row][] = [];
  for (const row of rows.reverse()) {
    const entry = entryOf(row);
    if (!entry || !isWithin(entry.time, asked.from, asked.to)) continue;
    if (!isAny(asked.identity) && entry.identity !== asked.identity) continue;
    if (!isAny(asked.status) && !(held[asked.status] ?? [asked.status]).includes(entry.status ?? ''))
      continue;
    if (asked.text && !matches(asked.text, ...entry.texts())) continue;
    fitting.push([entry.time, row]);
  }
  return fitting.sort(([a], [b]) => (a < b ? 1 : a > b ? -1 : 0)).map(([, row]) => row);
}

const goodsTexts = ({ billCode, form }: Source) => [
  billCode,
  form.orderDetails.goodsName,
  form.projectName,
  form.orderDelivery.name,
  form.orderReceiving.name,
];

const nameOf = (world: World, enterpriseId: string) => world.enterprises.get(enterpriseId)?.name;

export function sourcesOf(
  world: World,
  { enterpriseId }: Caller,
  asked: Filter & { tab?: string; way?: SourceOrderImplementWay },
) {
  return filter(world.sources.all(), asked, source => {
    if (source.runStatus === 'discard' || !isShipper(source, enterpriseId)) return;
    const { status, assignMode } = stateOfSource(world, source);
    if (!isAny(asked.tab) && (asked.tab === 'ended') !== (status === 'finish')) return;
    if (!isAny(asked.way) && assignMode !== asked.way) return;
    return {
      time: source.orderDate,
      status,
      texts: () => [...goodsTexts(source), nameOf(world, source.ownerId)],
    };
  });
}

/** The loads for which the caller can bid, or has bid (`isQuoted`). Empty without the right to bid. */
export const bidLoads = (world: World, { enterpriseId, rights }: Caller, isQuoted: boolean, asked: Filter) =>
  filter(rights.has('BiddingLimit.Bidding') ? world.sources.all() : [], asked, source => {
    const isFitting = isQuoted
      ? bidOf(world, source.id, enterpriseId)
      : source.runStatus === 'bidding' &&
        !isShipper(source, enterpriseId) &&
        !bidOf(world, source.id, enterpriseId);
    return isFitting ? { time: source.orderDate, texts: () => goodsTexts(source) } : undefined;
  });

export function identityOfOrder(
  world: World,
  { carrierId, sourceId }: CarrierOrder,
  enterpriseId: string,
): OrderIdentityEnum | undefined {
  if (carrierId === enterpriseId) return 'carrier';
  return isShipper(world.sources.get(sourceId)!, enterpriseId) ? 'shipper' : undefined;
}

/**
 * Whether an enterprise is the carrier or the shipper of a waybill. Without a carrier order, there is only a shipper.
 */
export function identityOfWaybill(world: World, waybill: Waybill, enterpriseId: string) {
  const order = orderOf(world, waybill);
  if (order) return identityOfOrder(world, order, enterpriseId);
  return isShipper(sourceOf(world, waybill), enterpriseId) ? 'shipper' : undefined;
}

export const ordersOf = (world: World, { enterpriseId }: Caller, asked: Filter) =>
  filter(world.orders.all(), asked, order => {
    const identity = identityOfOrder(world, order, enterpriseId);
    if (!identity) return;
    const source = world.sources.get(order.sourceId)!;
    return {
      time: order.orderDate,
      identity,
      status: stateOfOrder(world, order).status,
      texts: () => [order.billCode, ...goodsTexts(source), nameOf(world, order.carrierId), order.assignor],
    };
  });

const truckTexts = (world: World, waybill: Waybill) => [
  waybill.billCode,
  world.drivers.get(waybill.driverId)?.name,
  world.cars.get(waybill.carId)?.plateNumber,
  ...goodsTexts(sourceOf(world, waybill)),
  nameOf(world, dispatcherOf(world, waybill)),
];

/** The caller's waybills. With `parentId`, only those of one carrier order or goods source. */
export const waybillsOf = (world: World, { enterpriseId }: Caller, asked: Filter, parentId?: string) =>
  filter(parentId ? world.waybills.of('parentId', parentId) : world.waybills.all(), asked, waybill => {
    const identity = identityOfWaybill(world, waybill, enterpriseId);
    if (!identity) return;
    const { orderDate: time, status } = waybill;
    return { time, identity, status, texts: () => truckTexts(world, waybill) };
  });

export const returnBillsOf = (world: World, { enterpriseId }: Caller, asked: Filter) =>
  filter(world.returnBills.all(), asked, ({ waybillId, signTime: time, status }) => {
    const waybill = world.waybills.get(waybillId)!;
    const identity = identityOfWaybill(world, waybill, enterpriseId);
    return identity && { time, identity, status, texts: () => truckTexts(world, waybill) };
  });

/** The payments to the caller's drivers, paid or not. */
export const settlementsOf = (world: World, { enterpriseId }: Caller, asked: Filter) =>
  filter(world.settlements.all(), asked, settlement => {
    const waybill = world.waybills.get(settlement.waybillId)!;
    if (dispatcherOf(world, waybill) !== enterpriseId) return;
    const { orderDelivery, orderReceiving } = sourceOf(world, waybill).form;
    return {
      time: settlement.time,
      status: stateOfSettlement(world, settlement).payStatus,
      texts: () => [...truckTexts(world, waybill), orderDelivery.address, orderReceiving.address],
    };
  });

/** Whether an enterprise still has to answer a reported problem, as dispatcher or as shipper. */
function isWaiting(world: World, trouble: Trouble, waybill: Waybill, enterpriseId: string) {
  if (trouble.replyerStatus === 'undisposed' && dispatcherOf(world, waybill) === enterpriseId) return true;
  return trouble.shipperStatus === 'confirmable' && isShipper(sourceOf(world, waybill), enterpriseId);
}

export const troublesOf = (world: World, { enterpriseId }: Caller, asked: Omit<Filter, 'status'>) =>
  filter(world.troubles.all(), asked, trouble => {
    const waybill = world.waybills.get(trouble.waybillId)!;
    if (!isWaiting(world, trouble, waybill, enterpriseId)) return;
    return { time: trouble.time, texts: () => [trouble.content, ...truckTexts(world, waybill)] };
  });

/** The carrier orders that the caller can revoke, or has revoked. */
export const troubledOrdersOf = (world: World, caller: Caller, asked: Omit<Filter, 'status'>) =>
  ordersOf(world, caller, { ...asked, identity: 'carrier' }).filter(order =>
    ['accepted', 'backout'].includes(stateOfOrder(world, order).status),
  );

/** The state to show. If the carrier has refused the return bill, that is the waybill's state. */
export const shownStatus = (world: World, waybill: Waybill): TransportStatusForDriver =>
  returnBillOf(world, waybill)?.status === 'carrierRefused'
    ? 'carrierRefused'
    : (waybill.status as TransportStatusForDriver);

/** The caller's waybills that can be revoked or signed with 一键签收, or were revoked. */
export const troubledWaybillsOf = (
  world: World,
  caller: Caller,
  { status, ...asked }: Filter & { status?: ConsignmentAbnormalSearchStatus },
) =>
  waybillsOf(world, caller, asked).filter(
    waybill =>
      dispatcherOf(world, waybill) === caller.enterpriseId &&
      (waybill.status === 'backout' || isRevocable(world, waybill) || isSignable(world, waybill)) &&
      (isAny(status) || shownStatus(world, waybill) === status),
  );
