import dayjs from 'dayjs';
import type { PrePayInfo, TruckListItem } from '../../../src/api/bill/Dispatch';
import type { SourceOrderInput } from '../../../src/api/bill/SourceOrderServiceProxy';
import type {
  AgreementStatus,
  GoodsUnitTypeEnum,
  PreMoneySplitPointEnum,
  ReceiptStatusEnum,
  SettleAccountPayWayEnum,
  TransportStatusEnum,
} from '../../../src/enums/SharedEnums';
import { timeText } from '../../Lists';
import * as carrierOrder from '../carrierOrder';
import { boundCar } from '../fleet';
import type { CarrierOrder, Source, Waybill } from '../Records';
import * as returnBill from '../returnBill';
import { type Caller, callerOf } from '../rights';
import { dueOf, pay } from '../settlement';
import * as source from '../source';
import {
  dispatcherOf,
  orderOf,
  returnBillOf,
  sourceOf,
  stateOfOrder,
  stateOfSource,
  trucksOf,
} from '../state';
import type { World } from '../World';
import { purseOf } from '../wallet';
import * as waybill from '../waybill';
import { loadForm, type SampleLoad } from './loads';
import { trucksAt } from './playLoad';

interface Advance {
  money: number;
  splitPoint: PreMoneySplitPointEnum;
  payWay?: SettleAccountPayWayEnum;
  isNeedPlatformHelpPay?: boolean;
}

/** The states of a transport, and the minutes until each. A loaded truck needs one minute per kilometre. */
const way: [TransportStatusEnum, minutes?: number][] = [
  ['goingLoad', 12],
  ['loadable', 75],
  ['onRoad', 50],
  ['arrived'],
  ['acceptance', 45],
];

/** The last day of the sample data. In the first ten minutes after midnight, it is still the day before. */
export const storyDay = () => dayjs().subtract(10, 'minute').startOf('day');

/** Creates the sample data ("stories") by playing the same steps as real users, at times in the past. */
export class Teller {
  private readonly callers = new Map<string, Caller>();
  private readonly trucks = new Map<string, ReturnType<typeof trucksAt>>();
  /** Stored, as midnight may come while the sample data is created. */
  private readonly today = storyDay();
  private moment = this.today;

  constructor(readonly world: World) {}

  /** Starts a new story, this number of days ago. */
  begin(days: number, time = '08:10') {
    this.moment = dayjs(`${this.today.subtract(days, 'day').format('YYYY-MM-DD')} ${time}`);
    this.later(0);
  }

  /** Moves the time forward, but never into the future: before noon, today's steps follow each other faster. */
  later(minutes: number) {
    this.moment = this.moment.add(minutes, 'minute');
    const now = dayjs();
    const pace = Math.min(1, now.diff(this.today, 'hour', true) / 12);
    const time = this.moment.isAfter(this.today)
      ? this.today.add(this.moment.diff(this.today) * pace, 'ms')
      : this.moment;
    this.world.clock = time.isAfter(now) ? now : time;
  }

  as(id: number | string): Caller {
    const key = typeof id === 'number' ? `enterprise-${id}` : id;
    let caller = this.callers.get(key);
    if (!caller) {
      caller = callerOf(this.world.enterprises.get(key));
      this.callers.set(key, caller);
    }
    return caller;
  }

  create(maker: number, load: SampleLoad, rest: Partial<SourceOrderInput> = {}): Source {
    this.later(4);
    return source.create(this.world, this.as(maker), loadForm(this.world, `enterprise-${maker}`, load, rest));
  }

  /** Offers a goods source to carriers or to drivers. */
  offer(
    kind: 'bidding' | 'scramble',
    { id, makerId }: Source,
    planQty: number,
    price: number,
    publishUnitType: GoodsUnitTypeEnum = 'ton',
  ) {
    this.later(6);
    const offered = { sourceOrderId: id, planQty, price, total: 0, priceUnit: '', publishUnitType };
    const open = kind === 'bidding' ? source.openBidding : source.openScramble;
    open(this.world, this.as(makerId), offered);
  }

  assign(
    { id, makerId }: Source,
    carrier: number,
    planQty: number,
    price: number,
    agreementStatus: AgreementStatus = 'unuse',
  ): CarrierOrder {
    this.later(9);
    const share = { carrierId: `enterprise-${carrier}`, planQty: String(planQty), price: String(price) };
    const [order] = source.assign(this.world, this.as(makerId), {
      sourceOrderId: id,
      carrierInfoList: [share as never],
      agreementStatus,
    });
    return order;
  }

  accept(order: CarrierOrder) {
    this.later(17);
    carrierOrder.accept(this.world, this.as(order.carrierId), order.id);
    return order;
  }

  /** The next free truck of an enterprise, or of the independent drivers. Trucks take turns. */
  nextTruck(enterpriseId = '', isFit: (driverId: string) => boolean = () => true) {
    const { world } = this;
    const trucks = this.trucks.get(enterpriseId) ?? trucksAt(world, enterpriseId);
    const able = trucks.filter(({ driverId }) => isFit(driverId));
    const isWaiting = (driverId: string) =>
      world.reservations
        .all()
        .some(each => each.driverId === driverId && ['priced', 'winning'].includes(each.status));
    // The stories are not in the order of time, so a truck that is free now may already have a load for the next day.
    const free = able.filter(truck => this.isFree(truck, 1000));
    const next =
      free.find(({ driverId }) => !isWaiting(driverId)) ??
      free[0] ??
      able.find(truck => this.isFree(truck, 12)) ??
      able[0];
    this.trucks.set(enterpriseId, [...trucks.filter(truck => truck !== next), next]);
    return next;
  }

  /** Whether a driver has no load now and in the next hours. */
  private isFree({ driverId }: { driverId: string }, hours: number) {
    const { world } = this;
    const [now, then] = [world.now(), timeText(dayjs(world.clock).add(hours, 'hour'))];
    return world.waybills.of('driverId', driverId).every(trip => {
      const isOver = ['acceptance', 'backout'].includes(trip.status) && trip.statusTime < now;
      return trip.status === 'refused' || isOver || trip.orderDate > then;
    });
  }

  /** Dispatches a truck for a carrier order or a goods source. */
  send(
    parent: CarrierOrder | Source,
    planQty: number,
    price: number,
    advance?: Advance,
    // For a prepayment, the driver must have an account.
    isFit = (driverId: string) => !advance || !!purseOf(this.world, driverId, advance.payWay ?? 'balance'),
  ): Waybill {
    this.later(23);
    const isOrder = 'carrierId' in parent;
    const dispatcherId = isOrder ? parent.carrierId : parent.ownerId;
    const truck = this.nextTruck(dispatcherId, isFit);
    const truckList = [
      {
        ...truck,
        trailerCarId: boundCar(this.world, truck.driverId, false)?.id ?? '',
        planQty,
        price,
        isPrePay: !!advance,
        preMoney: advance?.money ?? 0,
      } as TruckListItem,
    ];
    const prePayInfo = advance && ({ payWay: 'balance', remark: '', ...advance } as unknown as PrePayInfo);
    const input = { id: parent.id, sourceOrderId: '', truckList, prePayInfo: prePayInfo ?? null };
    return (isOrder ? carrierOrder : source).dispatch(this.world, this.as(dispatcherId), input);
  }

  /** Plays the driver's steps until the waybill is in this state. */
  drive(truck: Waybill, to: TransportStatusEnum = 'acceptance', quantity?: number) {
    for (const [status, minutes] of way.slice(way.findIndex(([status]) => status === truck.status) + 1)) {
      if (truck.status === to) break;
      this.later(minutes ?? Number.parseInt(sourceOf(this.world, truck).form.receivingDistance, 10));
      if (status === 'goingLoad') waybill.accept(this.world, truck);
      else waybill.reachNextNode(this.world, truck, status === 'acceptance' ? { quantity } : {});
      if (status === 'onRoad') this.keepPlan(sourceOf(this.world, truck));
    }
    return truck;
  }

  /** After the whole load has left, sets the planned loading time to the real one. */
  private keepPlan(load: Source) {
    const { world } = this;
    const orders = world.orders.of('sourceId', load.id);
    const states = [stateOfSource(world, load), ...orders.map(order => stateOfOrder(world, order))];
    if (states.some(({ residueQty = 0 }) => residueQty > 0)) return;
    const nodes = [load, ...orders].flatMap(({ id }) => trucksOf(world, id)).flatMap(each => each.nodes);
    const [first] = nodes
      .flatMap(({ node, transportTime }) => (node === 'onRoad' ? transportTime : []))
      .sort();
    const hour = dayjs(first).format('YYYY-MM-DD HH:00:00');
    load.form.orderRequire.deliveryTime = [load.orderDate, hour].sort().at(-1)!;
  }

  /** Plays the steps of carrier and shipper until the return bill is in this state. */
  confirm(truck: Waybill, to: ReceiptStatusEnum = 'shipperConfirm') {
    const { world } = this;
    const input = { consignmentId: truck.id, acceptanceCode: truck.billCode.slice(-8), transportList: [] };
    const refusal = { consignmentId: truck.id, refusedReason: '磅单照片不清楚，请重新上传' };
    const shipper = this.as(sourceOf(world, truck).makerId);
    const carrier = this.as(dispatcherOf(world, truck));
    this.later(95);
    if (to === 'carrierRefused') returnBill.refuseAsCarrier(world, carrier, refusal);
    else if (orderOf(world, truck) && returnBillOf(world, truck)?.status === 'driverSended')
      returnBill.confirmAsCarrier(world, carrier, input);
    this.later(140);
    if (to === 'shipperRefused') returnBill.refuseAsShipper(world, shipper, refusal);
    if (to === 'shipperConfirm') returnBill.confirmAsShipper(world, shipper, input);
    return truck;
  }

  /** Pays the driver the remaining sum, or a part of it. */
  pay(
    truck: Waybill,
    {
      part,
      ...rest
    }: { part?: number; payWay?: SettleAccountPayWayEnum; isNeedPlatformHelpPay?: boolean } = {},
  ) {
    this.later(3);
    const [settlement] = this.world.settlements.of('waybillId', truck.id);
    return pay(this.world, this.as(dispatcherOf(this.world, truck)), {
      feeId: settlement.id,
      payWay: this.world.wallets.of('ownerId', truck.driverId).length ? 'balance' : 'offonline',
      isNeedPlatformHelpPay: false,
      ...dueOf(this.world, settlement, part),
      ...rest,
    });
  }
}
