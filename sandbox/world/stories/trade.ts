/*
 * A shipper and its carriers get a history that covers the states of loads, orders, bids,
 * reservations, problems and payments. tellTrade runs the parts one after another on the same
 * teller. The finished transports come first, because payments and ratings pick theirs from that
 * list by position. Most steps follow one pattern: set the day, create and assign a load, accept
 * it, send a truck, and drive it as far as the wanted state.
 */
import { bid } from '../bidding';
import * as carrierOrder from '../carrierOrder';
import { minus } from '../decimals';
import { handle, rateDriver, rateShipper } from '../evaluation';
import { oilCardOf } from '../oilCards';
import type { CarrierOrder, Source, Waybill } from '../Records';
import * as scramble from '../scramble';
import { refuseAsPlatform, settleWithCarrier } from '../settlement';
import * as source from '../source';
import { publicationOf } from '../state';
import * as trouble from '../trouble';
import * as waybill from '../waybill';
import type { Teller } from './Teller';

/** A shipper with its main carrier. The rivals are other carriers that bid for its loads. */
interface Partners {
  /**
   * Enterprises are given as numbers; 2 stands for the id `enterprise-2`.
   */
  shipper: number;
  carrier: number;
  rivals: number[];
  /** The name of goods that are counted in tonnes. */
  goods: string;
  /** The price for the shipper. `freight` is the price for the driver. */
  price: number;
  freight: number;
}

/** Creates a load and gives it to the carrier. */
function given(
  teller: Teller,
  { shipper, carrier, goods, price }: Partners,
  quantity: number,
  { isUsed = false, isDinas = false, to = 0 } = {},
) {
  // The same status goes into the load and into its assignment, so the two records agree.
  const agreementStatus = isUsed ? 'used' : 'unuse';
  const load = teller.create(
    shipper,
    { goods, quantity, mode: 'assign', to },
    { agreementStatus, orderPattern: isDinas ? 'dinas' : 'normal' },
  );
  return teller.assign(load, carrier, quantity, price, agreementStatus);
}

/** Finished loads. Some are paid, in all ways of payment. */
function finished(teller: Teller, partners: Partners, count: number) {
  const { world } = teller;
  // With shipper 1, the second load is 68 days old and each next one 5 days younger, down to 18
  // days for the twelfth.
  return Array.from({ length: count }, (_, at) => {
    // The first load is older than half a year, to test the date filter. The others differ by shipper.
    teller.begin(at ? 74 - at * 5 - partners.shipper : 200, '07:40');
    // Spreads the weights in quarter steps from 31.2 to 33.95: position 1 gives 7 / 4, so 32.95,
    // and position 2 gives 2 / 4, so 31.7. Twelve loads get twelve different weights.
    const quantity = 31.2 + ((at * 7) % 12) / 4;
    const order = teller.accept(given(teller, partners, quantity, { isUsed: at % 3 === 0, to: at % 2 }));
    // The last unpaid driver has no oil card yet.
    const isFit = (id: string) => at < count - 1 || !oilCardOf(world, id);
    const truck = teller.send(order, quantity, partners.freight, undefined, isFit);
    // The accepted weight is short by 0, 0.02 or 0.04 in turn.
    teller.drive(truck, 'acceptance', minus(quantity, (at % 3) / 50));
    teller.confirm(truck);
    teller.later(60);
    source.finish(world, teller.as(partners.shipper), order.sourceId);
    // The last four stay unpaid for `unsettled`. Of twelve loads, positions 0 to 7 are settled and
    // paid, with 3 and 7 using the other way of payment.
    if (at < count - 4) {
      teller.later(1440);
      settleWithCarrier(world, truck);
      teller.pay(truck, at % 4 === 3 ? { payWay: 'offonline' } : {});
    }
    return truck;
  });
}

/** Payments to drivers in all states. */
function unsettled(teller: Teller, trucks: Waybill[]) {
  const { world } = teller;
  // These are positions 8 to 10 of twelve. The fourth unpaid truck, whose driver had no oil card
  // when it was sent, is left out on purpose of this list and stays unpaid.
  const [partly, asked, failed] = trucks.slice(-4);
  teller.begin(3, '15:20');
  teller.pay(partly, { part: 1000 });
  teller.pay(asked, { isNeedPlatformHelpPay: true });
  teller.pay(failed, { isNeedPlatformHelpPay: true });
  teller.later(600);
  refuseAsPlatform(world, failed);
}

/** Ratings by the shipper and by a driver. */
function rated(teller: Teller, { shipper }: Partners, trucks: Waybill[]) {
  const { world } = teller;
  // Counts as a complaint only if all scores are below 3: [2, 1, 2] is one, [5, 4, 5] is not. The
  // ids of the rated items are the positions starting at 1.
  const rate = (truck: Waybill, scores: number[], otherOpinions: string) =>
    rateDriver(world, teller.as(shipper), {
      consignmentId: truck.id,
      evaluateDirection: 'shipper',
      evaluateStatus: scores.every(score => score < 3) ? 'complaint' : 'evaluate',
      otherOpinions,
      scores: scores.map((score, at) => ({ evaluateConfigId: String(at + 1), score })),
    });
  // Takes positions 2 to 5, which `finished` has already paid, so ratings and open payments do not
  // meet on one truck.
  const [good, waiting, handled, complaining] = trucks.slice(2);
  teller.begin(6, '10:05');
  rate(good, [5, 4, 5], '准时到达，服务热情');
  rate(waiting, [2, 1, 2], '迟到四个小时，电话也打不通');
  handle(rate(handled, [1, 2, 2], '到货后有两捆钢材散包'), 'establish', '经核实情况属实，已扣除信誉分');
  rateShipper(world, complaining, [2, 1, 2], { complaint: true, text: '等待装货超过六个小时，没有人安排' });
}

/** Carrier orders in all states before the end, with their trucks. */
function orders(teller: Teller, partners: Partners) {
  const { world } = teller;
  const { shipper, carrier, freight } = partners;
  const as = teller.as(carrier);

  teller.begin(0, '07:30');
  // This order and the next are left as assigned, without an answer from the carrier.
  given(teller, partners, 65, { isUsed: true });
  given(teller, partners, 33, { to: 1 });
  teller.begin(1, '09:20');
  teller.accept(given(teller, partners, 98));
  // Refused straight after the assignment, whereas the next order is accepted first and then
  // revoked.
  const refused = given(teller, partners, 64);
  teller.later(20);
  carrierOrder.refuse(world, as, refused.id, '近期车辆紧张，无法安排');
  const revoked = teller.accept(given(teller, partners, 32));
  teller.later(200);
  carrierOrder.revoke(world, as, revoked.id, '货主货物未到港，双方协商撤单');

  teller.begin(1, '10:40');
  // One order carries five trucks in different states. Their weights add up to 160.3, so they fit
  // into the 180 even with the refused and the revoked one counted.
  const running = teller.accept(given(teller, partners, 180, { isUsed: true }));
  teller.drive(teller.send(running, 32.5, freight), 'onRoad');
  teller.drive(teller.send(running, 31.8, freight, { money: 800, splitPoint: 'acceptance' }), 'arrived');
  teller.send(running, 32, freight);
  teller.later(10);
  waybill.refuse(world, teller.send(running, 32, freight), '车辆需要保养');
  const backout = teller.drive(teller.send(running, 32, freight), 'goingLoad');
  waybill.revoke(world, as, backout.id, '司机临时有事');

  teller.begin(0, '08:00');
  // The two trucks use up the order exactly: 32.6 + 32 = 64.6.
  const scheduled = teller.accept(given(teller, partners, 64.6, { to: 1 }));
  teller.drive(teller.send(scheduled, 32.6, freight), 'goingLoad');
  teller.drive(teller.send(scheduled, 32, freight), 'loadable');

  teller.begin(2, '08:30');
  // Only 100 of the 180 are assigned, so 80 remain to be given.
  const share = teller.create(shipper, { goods: partners.goods, quantity: 180, mode: 'assign' });
  teller.assign(share, carrier, 100, partners.price);
}

/** Offers a carrier order to drivers. */
function openToDrivers(teller: Teller, order: CarrierOrder, planQty: number, price: number) {
  const { world } = teller;
  teller.later(15);
  carrierOrder.offerToDrivers(world, teller.as(order.carrierId), {
    carrierOrderId: order.id,
    planQty: String(planQty),
    price: String(price),
    publishUnitType: 'ton',
  } as never);
  // The lookup must follow the offer, since the result is taken to exist.
  return publicationOf(world, order.id)!;
}

/** Reservations in all states, for an open offer and for a finished one. */
function pools(teller: Teller, partners: Partners) {
  const { world } = teller;
  const { carrier, freight } = partners;
  const as = teller.as(carrier);
  // Each reservation moves the clock on and takes the next truck's driver, so the requests differ
  // in time.
  const ask = (publication: ReturnType<typeof openToDrivers>) => {
    teller.later(7);
    return scramble.reserve(world, publication, teller.nextTruck().driverId);
  };
  const submit = (driverScrambleId: string, scrambleId: string, qty: number) =>
    scramble.submit(world, as, { driverScrambleId, scrambleId, qty } as never);

  teller.begin(1, '08:50');
  const open = openToDrivers(teller, teller.accept(given(teller, partners, 160)), 128, freight);
  // Array entries are evaluated from left to right, so the names follow the order of the requests.
  // The last two have no name and stay unanswered.
  const [sent, chosen, refused] = [ask(open), ask(open), ask(open), ask(open), ask(open)];
  scramble.confirm(world, as, sent.id);
  scramble.confirm(world, as, chosen.id);
  scramble.refuse(world, as, refused.id);
  // Submitting follows the confirmation. `chosen` is confirmed but never submitted, which leaves
  // it at the stage between.
  teller.drive(submit(sent.id, open.id, 32), 'onRoad');

  teller.begin(3, '08:50');
  const order = teller.accept(given(teller, partners, 32));
  // The offer covers the whole order of 32, and the first driver takes all of it. The second
  // request is left over.
  const taken = openToDrivers(teller, order, 32, freight);
  const [first] = [ask(taken), ask(taken)];
  scramble.confirm(world, as, first.id);
  teller.drive(submit(first.id, taken.id, 32));

  teller.begin(2, '10:30');
  const closed = teller.accept(given(teller, partners, 96));
  teller.drive(teller.send(closed, 32, freight));
  // Offers what the truck above has left: 96 - 32 = 64.
  openToDrivers(teller, closed, 64, freight);
  teller.later(240);
  carrierOrder.closeToDrivers(world, as, closed.id);
}

/** Return bills that are not confirmed yet. */
function returnBills(teller: Teller, partners: Partners) {
  // Every bill starts from a delivered truck that is 0.04 short, 32.36 of 32.4. The first two stay
  // unconfirmed, and the others pass the state at which confirming should stop.
  const signed = (days: number, options = {}) => {
    teller.begin(days, '07:50');
    const order = teller.accept(given(teller, partners, 32.4, options));
    return teller.drive(teller.send(order, 32.4, partners.freight), 'acceptance', 32.36);
  };
  signed(2);
  signed(3, { isDinas: true });
  teller.confirm(signed(4), 'carrierSended');
  teller.confirm(signed(5), 'carrierRefused');
  teller.confirm(signed(6), 'shipperRefused');
}

/** Problems reported by drivers, with all kinds of answers. */
function troubles(teller: Teller, partners: Partners) {
  const { world } = teller;
  const as = teller.as(partners.carrier);
  // The truck is driven to `loadable` before the report, so every problem begins at the same node.
  const report = (days: number, ...what: [Parameters<typeof trouble.report>[2], string]) => {
    teller.begin(days, '08:20');
    const order = teller.accept(given(teller, partners, 32));
    const truck = teller.drive(teller.send(order, 32, partners.freight), 'loadable');
    teller.later(50);
    return trouble.report(world, truck, ...what);
  };
  const truckOf = ({ waybillId }: ReturnType<typeof report>) => world.waybills.get(waybillId)!;
  report(1, 'loading', '港口排队车辆较多，预计等待三小时');
  const ignored = report(2, 'traffic', '荣乌高速临时管制，绕行国道');
  trouble.ignore(world, as, ignored.id, '知道了，注意安全');
  // After an ignored report the same transport simply goes on.
  teller.drive(truckOf(ignored));
  trouble.giveUp(world, as, report(1, 'goods', '仓库说没有这批货').id);
  const settled = report(4, 'goods', '货物规格与提货单不符');
  // The order matters here: the carrier gives up, the shipper confirms, and then the waybill is
  // revoked.
  trouble.giveUp(world, as, settled.id);
  teller.later(30);
  trouble.confirm(world, teller.as(partners.shipper), settled.id);
  waybill.revoke(world, as, settled.waybillId, '货主已确认无货');
  const broken = report(3, 'truck', '轮胎爆胎，无法继续行驶');
  teller.later(40);
  const truckList = [
    { ...teller.nextTruck(`enterprise-${partners.carrier}`), price: partners.freight },
  ] as never;
  // The replacement returns a new waybill, and that one is driven on instead of the broken
  // truck's.
  const successor = trouble.replace(world, as, { exceptionId: broken.id, carrierId: '', truckList });
  teller.drive(successor);
}

/** Loads with bids from carriers. */
function biddings(teller: Teller, { shipper, carrier, rivals, goods, price }: Partners) {
  const { world } = teller;
  const open = (days: number, quantity: number, bidders: number[] = []) => {
    teller.begin(days, '09:00');
    const load = teller.create(shipper, { goods, quantity, mode: 'bidding', to: days % 2 });
    teller.offer('bidding', load, quantity, price);
    // Each bid is 1.5 below the one before: for a price of 90 they are 89, 87.5 and 86. The order
    // of `bidders` therefore decides who is cheapest.
    const bids = bidders.map((id, at) => {
      teller.later(35);
      return bid(world, teller.as(id), {
        sourceOrderId: load.id,
        price: price - 1 - at * 1.5,
        contact: '',
        contactPhone: '',
        comment: at ? '当天可以装货' : '',
        agreementStatus: 'unuse',
      });
    });
    return { load, bids };
  };
  const as = teller.as(shipper);
  open(0, 60);
  open(1, 120, [carrier, ...rivals]);
  const closed = open(3, 90, rivals);
  teller.later(300);
  source.closeBidding(world, as, closed.load.id);
  // The main carrier bids last here, so the last bid is both its own and the lowest.
  const won = open(4, 65, [...rivals, carrier]);
  teller.later(120);
  const order = teller.accept(source.chooseWinner(world, as, won.bids.at(-1)!.id));
  teller.drive(teller.send(order, 32.5, price - 14));
  const lost = open(5, 62, [carrier, ...rivals]);
  teller.later(120);
  // Index 1 is the first rival, so the main carrier loses this load.
  source.chooseWinner(world, as, lost.bids[1].id);
}

/** Drafts, loads given to the platform, and one load of another operating organisation. */
function drafts(teller: Teller, { shipper, carrier, goods, price }: Partners) {
  const { world } = teller;
  const as = teller.as(shipper);
  const create = (days: number, mode: 'assign' | 'bidding' | 'delegate', quantity: number) => {
    teller.begin(days, '16:30');
    return teller.create(shipper, { goods, quantity, mode });
  };
  create(0, 'assign', 96);
  create(1, 'bidding', 150);
  create(1, 'delegate', 64);

  const delegate = (days: number): Source => {
    const load = create(days, 'delegate', 64);
    teller.later(5);
    source.delegate(world, as, {
      sourceOrderId: load.id,
      planQty: 64,
      price,
      total: 0,
      priceUnit: '',
      publishUnitType: 'ton',
    });
    return load;
  };
  // Left without an answer; the two below are accepted and refused.
  delegate(1);
  const accepted = delegate(4);
  teller.later(90);
  source.acceptDelegation(world, accepted, [{ carrierId: `enterprise-${carrier}`, planQty: 64, price }]);
  const refused = delegate(6);
  teller.later(90);
  source.refuseDelegation(world, refused, '该线路暂无合适的承运方');

  const enterprise = world.enterprises.get(`enterprise-${shipper}`)!;
  const { parentId } = enterprise;
  // The parent is changed only while this load is created and assigned, and then put back so that
  // later loads of the shipper are not affected. Of the 70, 40 are assigned.
  enterprise.parentId = 'operator-3';
  teller.assign(create(40, 'assign', 70), carrier, 40, price);
  enterprise.parentId = parentId;
}

/** All sample data for a shipper and its carriers. */
export function tellTrade(teller: Teller, partners: Partners) {
  // Must run first, and with enough loads: `unsettled` uses the last four and `rated` positions 2
  // to 5. Twelve keeps the two groups apart.
  const trucks = finished(teller, partners, 12);
  unsettled(teller, trucks);
  rated(teller, partners, trucks);
  returnBills(teller, partners);
  biddings(teller, partners);
  troubles(teller, partners);
  pools(teller, partners);
  orders(teller, partners);
  drafts(teller, partners);
}
