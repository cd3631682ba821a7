/*
 * Tells sample loads by running the sandbox's own actions for reserving, sending, driving,
 * confirming and paying, instead of writing finished records. Each story opens with teller.begin,
 * which gives its day and time, and the steps follow in the order they would really happen.
 * tellOwnTrucks covers loads of enterprise 3 itself; in tellCarriage the same enterprise is the
 * carrier for another shipper. Enterprises, fleets and goods must already be in the world.
 */
import * as scramble from '../scramble';
import { payAsPlatform } from '../settlement';
import * as source from '../source';
import { publicationOf } from '../state';
import * as trouble from '../trouble';
import { purseOf } from '../wallet';
import type { Teller } from './Teller';

const OWNER = 3;

const corn = { goods: '玉米', mode: 'driver' } as const;

/** Loads that drivers can reserve. */
function scrambles(teller: Teller) {
  const { world } = teller;
  const as = teller.as(OWNER);
  // Reserves the load for the next truck. The publication is looked up by the load's id on each
  // call, so teller.offer has to come first.
  const ask = (parentId: string, isChosen: boolean) => {
    teller.later(11);
    const publication = publicationOf(world, parentId)!;
    const { driverId } = teller.nextTruck();
    const reservation = scramble.reserve(world, publication, driverId);
    if (isChosen) scramble.confirm(world, as, reservation.id);
    return { driverScrambleId: reservation.id, scrambleId: publication.id };
  };
  const take = (parentId: string, qty: number) =>
    scramble.submit(world, as, { ...ask(parentId, true), qty } as never);

  teller.begin(1, '08:00');
  // The four reservations on this load end differently: submitted and driven, confirmed but not
  // submitted, left open, and refused.
  const byWeight = teller.create(OWNER, { goods: '玉米', quantity: 128, mode: 'scramble' });
  teller.offer('scramble', byWeight, 128, 82);
  teller.drive(take(byWeight.id, 32), 'onRoad');
  ask(byWeight.id, true);
  ask(byWeight.id, false);
  scramble.refuse(world, as, ask(byWeight.id, false).driverScrambleId);

  teller.begin(1, '09:10');
  const byCar = teller.create(OWNER, { goods: '集装箱', quantity: 4, mode: 'scramble', to: 1 });
  teller.offer('scramble', byCar, 4, 2600, 'cube');
  teller.drive(take(byCar.id, 31.8), 'loadable');
  ask(byCar.id, false);

  teller.begin(2, '10:00');
  const closed = teller.create(OWNER, { goods: '玉米', quantity: 96, mode: 'scramble', to: 1 });
  teller.offer('scramble', closed, 96, 78);
  teller.drive(take(closed.id, 32));
  ask(closed.id, false);
  // The second reservation is still unanswered when the offer closes.
  source.closeScramble(world, as, closed.id);

  teller.begin(3, '07:45');
  const ended = teller.create(OWNER, { goods: '集装箱', quantity: 2, mode: 'scramble' });
  teller.offer('scramble', ended, 2, 2450, 'cube');
  ask(ended.id, false);
  // These two trucks use up the planned 2 cars. The containers are set before drive, so the truck
  // already has them on its way.
  for (const tons of [29.9, 30]) {
    const truck = take(ended.id, tons);
    truck.containerList = [{ containerId: 'container-1', containerName: '20 英尺普柜', number: '2' }];
    teller.drive(truck, 'acceptance', tons);
  }
}

/** Own trucks with a prepayment. */
function advances(teller: Teller) {
  const { world } = teller;
  teller.begin(0, '06:40');
  // The advance is tied to onRoad, but this truck is driven only to goingLoad.
  const held = teller.create(OWNER, { ...corn, quantity: 65 }, { taxValueMode: 'haveTax' });
  teller.drive(teller.send(held, 32, 80, { money: 500, splitPoint: 'onRoad' }), 'goingLoad');

  teller.begin(2, '06:40');
  const reached = teller.create(OWNER, { ...corn, quantity: 64, to: 1 }, { taxValueMode: 'haveTax' });
  teller.drive(teller.send(reached, 32, 74, { money: 600, splitPoint: 'onRoad' }));
  const oil = teller.send(reached, 32, 74, { money: 900, splitPoint: 'goingLoad', payWay: 'oilcard' });
  teller.drive(oil);

  teller.begin(3, '06:40');
  const boards = teller.create(OWNER, { goods: '胶合板材', quantity: 90, mode: 'driver' });
  const help = { money: 700, splitPoint: 'onRoad', isNeedPlatformHelpPay: true } as const;
  const waiting = teller.send(boards, 45, 52, help);
  teller.drive(waiting, 'acceptance', 45);
  // Same terms as the truck before, but payAsPlatform is called just for this one, so the other
  // stays waiting.
  const helped = teller.send(boards, 45, 52, help);
  teller.drive(helped, 'acceptance', 44.8);
  payAsPlatform(world, helped);

  // The first unpaid drivers in the list can be paid in every way.
  const isPayable = (id: string) => !!purseOf(world, id, 'balance') && !!purseOf(world, id, 'oilcard');
  teller.begin(4, '06:40');
  // The last argument of send passes over drivers who lack one of the two purses; addFleet
  // withholds the oil card from one certified driver in each fleet.
  const withFee = teller.create(OWNER, { ...corn, quantity: 32 }, { taxValueMode: 'haveTax' });
  teller.confirm(teller.drive(teller.send(withFee, 32, 80, undefined, isPayable), 'acceptance', 31.92));

  teller.begin(5, '06:40');
  // Feed is counted in 袋 by default, so 600 of them at 0.05 make 30 吨.
  const feed = teller.create(OWNER, { goods: '猪饲料', quantity: 1200, mode: 'driver' });
  teller.confirm(teller.drive(teller.send(feed, 600, 3.8, undefined, isPayable), 'acceptance', 598));
  teller.drive(teller.send(feed, 600, 3.8), 'acceptance', 600);
}

/**
 * Runs parallel to reasons: the same index gives a kind and its text.
 */
const reports: Parameters<typeof trouble.report>[2][] = ['traffic', 'weather', 'traffic', 'other'];
const reasons = [
  '前方施工，车流缓慢，预计晚到两小时',
  '高速大雾限行，在服务区等待',
  '收费站排队，预计晚到一小时',
  '加油站排队，稍后继续行驶',
];

/** Two months of own loads: paid ones, unpaid ones and some on the road today. Enough for lists with several pages. */
export function tellOwnTrucks(teller: Teller) {
  const { world } = teller;
  scrambles(teller);
  advances(teller);

  const done = Array.from({ length: 44 }, (_, at) => {
    teller.begin(62 - at, '06:20');
    // Stays between 31 and 33: at = 1 gives 31 + 5 / 4 = 32.25.
    const quantity = 31 + ((at * 5) % 9) / 4;
    const load = teller.create(OWNER, { ...corn, quantity, to: at % 2 });
    const truck = teller.confirm(
      teller.drive(teller.send(load, quantity, at % 2 ? 71 : 78), 'acceptance', quantity),
    );
    source.finish(world, teller.as(OWNER), load.id);
    return truck;
  });
  teller.begin(0, '00:05');
  // The last two of the 44 confirmed trucks are left unpaid.
  for (const truck of done.slice(0, 42)) teller.pay(truck);

  for (let at = 0; at < 20; at++) {
    if (at < 10) teller.begin(1, '18:30');
    else teller.begin(0, '05:30');
    const quantity = 31.5 + (at % 5) / 4;
    const load = teller.create(OWNER, { ...corn, quantity, to: at % 2 });
    const truck = teller.drive(teller.send(load, quantity, at % 2 ? 71 : 78), 'onRoad');
    // Two neighbouring reports, wrapping round at the end: at = 3 gives other and then traffic.
    for (const what of [at % 4, (at + 1) % 4]) {
      teller.later(50);
      trouble.report(world, truck, reports[what], reasons[what]);
    }
  }
}

/** Many loads for another shipper. Some are still to be confirmed or paid. */
export function tellCarriage(teller: Teller, shipper: number) {
  // The shipper needs 热轧卷板 and two units of each type in its address book. In the sample tables
  // that is enterprise 1.
  const { world } = teller;
  for (let at = 0; at < 48; at++) {
    // The first 24 loads go from day 58 to day 35, one a day; the others come two a day, from day
    // 14 to day 3.
    teller.begin(at < 24 ? 58 - at : 26 - Math.floor(at / 2), '09:30');
    const quantity = 31.4 + ((at * 3) % 8) / 4;
    const isWhole = at < 24;
    // The extra 33 are never sent, so loads of the second half remain partly open. Their trucks
    // aren't confirmed and the loads aren't finished.
    const planQty = isWhole ? quantity : quantity + 33;
    const load = teller.create(shipper, {
      goods: '热轧卷板',
      quantity: planQty,
      mode: 'assign',
      from: 1,
      to: at % 2,
    });
    // The truck is sent on the accepted order, not on the shipper's load.
    const order = teller.accept(teller.assign(load, OWNER, planQty, 88));
    const truck = teller.drive(teller.send(order, quantity, 74), 'acceptance', quantity);
    if (!isWhole) continue;
    teller.confirm(truck);
    source.finish(world, teller.as(shipper), load.id);
  }
}
