/*
 * Plays loads from their creation through bids, reservations or direct dispatch to return bills,
 * payments and refusals. For each test, `begin` builds a new world, and the test then calls the
 * functions in the order in which the parties act, because a step out of turn throws. States such
 * as the remaining quantity are worked out from the records at the time of the call, so small
 * closures like `load` and `share` ask for them again after a step. The expected balances follow
 * from the quantities and prices given in the test.
 */
import type { TruckListItem } from '../../src/api/bill/Dispatch';
import { bid } from './bidding';
import * as order from './carrierOrder';
import { ordersOf, sourcesOf, troublesOf } from './lists';
import { balanceOf, move } from './money';
import type { Waybill } from './Records';
import * as returnBill from './returnBill';
import { callerOf } from './rights';
import * as scramble from './scramble';
import * as settlement from './settlement';
import * as source from './source';
import { publicationOf, stateOfOrder, stateOfReservation, stateOfSource } from './state';
import { blankCar, blankDriver } from './stories/blankPapers';
import { addEnterprises } from './stories/enterprises';
import { addGoodsAndProjects } from './stories/goods';
import { loadForm } from './stories/loads';
import * as trouble from './trouble';
import { World } from './World';
import { purseOf } from './wallet';
import * as waybill from './waybill';

const OUT_OF_TURN = '状态已变更，请刷新后重试';

/** Creates a world with enterprises, drivers with cars, and money. */
function begin() {
  const world = new World();
  addEnterprises(world);
  addGoodsAndProjects(world);
  const as = (id: number) => callerOf(world.enterprises.get(`enterprise-${id}`));
  // Enterprises 2 and 3 get six drivers with a car each. The ids join both numbers, so driver-21
  // and car-21 are the first pair of enterprise 2.
  for (const id of [2, 3])
    for (let at = 1; at <= 6; at++) {
      const certified = { enterpriseId: `enterprise-${id}`, auditState: 'audited', isStart: true } as const;
      const common = { ...certified, timestamp: '' };
      const driver = world.drivers.add({
        ...common,
        papers: blankDriver,
        id: `driver-${id}${at}`,
        name: `司机${id}${at}`,
        phone: `139${id}${at}`,
        score: 90,
      });
      const car = world.cars.add({
        ...common,
        papers: blankCar,
        id: `car-${id}${at}`,
        plateNumber: `鲁A${id}${at}`,
        isHead: true,
      });
      for (const { id: memberId } of [driver, car])
        world.fleet.add({ enterpriseId: `enterprise-${id}`, memberId });
      // The reservations below name only a driver, and the car is then read from the reservation.
      // Driver and car therefore have to be paired here.
      world.bindings.add({ driverId: driver.id, carId: car.id });
      openWallet(driver.id);
    }
  function openWallet(ownerId: string, money = 0) {
    const wallet = { ownerId, channel: '衡舟驿', belong: '', walletNo: '', password: '' } as const;
    const { id } = world.wallets.add(wallet);
    // The starting money comes from outside as a plain move without a payment record. A driver's
    // wallet starts empty and gets no move.
    if (money) move(world, { from: 'outside', to: `wallet/${id}`, money, reason: 'recharge', paymentId: '' });
  }
  for (const id of [1, 2, 3]) openWallet(`enterprise-${id}`, 10000);
  const wallet = (ownerId: string) => balanceOf(world, purseOf(world, ownerId, 'balance')!);
  return { world, as, wallet };
}

/**
 * Driver and car share one number, which fits the pairs made in `begin`. Fields in `rest`, such as
 * a prepayment, are added to the truck or replace its values.
 */
const truck = (driver: number, planQty: number, price: number, rest: Partial<TruckListItem> = {}) => ({
  truckList: [
    { driverId: `driver-${driver}`, carId: `car-${driver}`, planQty, price, ...rest } as TruckListItem,
  ],
  prePayInfo: null,
});

const offer = (sourceOrderId: string, planQty: number, price: number, unit: 'ton' | 'cube' = 'ton') =>
  ({ sourceOrderId, planQty, price, total: 0, priceUnit: '', publishUnitType: unit }) as const;

const freight = {
  calculateFeeType: 'sign',
  payWay: 'balance',
  isNeedPlatformHelpPay: false,
  taxMoney: 0,
} as const;

test('a load with bids, several trucks, a refusal, a replaced truck and a corrected return bill', () => {
  const { world, as, wallet } = begin();
  const [shipper, carrier, rival] = [as(1), as(2), as(3)];
  const { id } = source.create(
    world,
    shipper,
    loadForm(world, 'enterprise-1', { goods: '螺纹钢', quantity: 60, mode: 'bidding' }),
  );
  // Reads the record again at each call, so the result includes the steps taken since the last
  // one.
  const load = () => stateOfSource(world, world.sources.get(id)!);
  source.openBidding(world, shipper, offer(id, 60, 90));
  expect(load()).toMatchObject({ status: 'bidding', residueQty: 60 });

  const quote = {
    sourceOrderId: id,
    contact: '',
    contactPhone: '',
    comment: '',
    agreementStatus: 'unuse',
  } as const;
  bid(world, rival, { ...quote, price: 88 });
  const best = bid(world, carrier, { ...quote, price: 86.5 });
  // The lower bid of 86.5 wins. The carrier order takes all 60 tons at the price of the bid, not
  // at the 90 of the offer, so nothing of the load remains.
  const given = source.chooseWinner(world, shipper, best.id);
  const share = () => stateOfOrder(world, given);
  expect(load()).toMatchObject({ status: 'biddingEnd', residueQty: 0 });
  expect(given).toMatchObject({ planQty: 60, price: 86.5, answer: 'waitAccept' });

  order.accept(world, carrier, given.id);
  const send = (driver: number, tons: number, price: number) =>
    order.dispatch(world, carrier, {
      id: given.id,
      sourceOrderId: '',
      ...truck(driver, tons, price),
    });
  // 60 - 32.5 leaves 27.5 tons to send.
  const first = send(21, 32.5, 70);
  expect(share()).toMatchObject({ status: 'running', residueQty: 27.5 });
  // 28 tons are more than the 27.5 that remain. The refused call must leave no waybill behind, or
  // the next truck would not fit.
  expect(() => send(22, 28, 71.2)).toThrow('派车数量不能超过剩余数量');
  const second = send(22, 27.5, 71.2);
  expect(share()).toMatchObject({ status: 'scheduled', residueQty: 0 });
  // A refused waybill gives its 27.5 tons back to the order, so a third truck can take them.
  waybill.refuse(world, second);
  expect(share()).toMatchObject({ status: 'running', residueQty: 27.5 });
  const third = send(23, 27.5, 71.2);
  expect(share().status).toBe('scheduled');

  const drive = (truck: Waybill, tons: number) => {
    waybill.accept(world, truck);
    // A waybill passes four nodes after its acceptance. The quantity is given at the last one,
    // where the goods are signed for.
    for (let node = 0; node < 4; node++)
      waybill.reachNextNode(world, truck, node === 3 ? { quantity: tons } : {});
  };
  drive(first, 32.4);
  // The carrier corrects the signed quantity from 32.4 to 32.38 tons. The freight below is
  // calculated from the corrected value.
  const signature = { node: 'acceptance', tonNumber: '32.38', unitAmount: '32.38' };
  const corrected = { consignmentId: first.id, acceptanceCode: 'A1', transportList: [signature as never] };
  const unchanged = { consignmentId: first.id, acceptanceCode: 'A1', transportList: [] };
  returnBill.confirmAsCarrier(world, carrier, corrected);
  // The shipper's refusal sends the return bill back to the carrier, who has to confirm it again
  // before the shipper can. The second confirmation has an empty list and keeps the earlier
  // correction.
  returnBill.refuseAsShipper(world, shipper, { consignmentId: first.id, refusedReason: '磅单不清楚' });
  returnBill.confirmAsCarrier(world, carrier, unchanged);
  returnBill.confirmAsShipper(world, shipper, unchanged);
  expect(first.nodes.find(node => node.node === 'acceptance')).toMatchObject({ unitAmount: 32.38 });
  // The first truck is done, but the third is still to drive, so the order is not finished yet.
  expect(share().status).toBe('scheduled');

  const pay = (truck: Waybill, receivableFee: number, payMoney: number) => {
    const [due] = world.settlements.of('waybillId', truck.id);
    settlement.pay(world, carrier, { ...freight, feeId: due.id, receivableFee, payMoney });
    return settlement.stateOfSettlement(world, due);
  };
  // 32.38 tons at 70 make 2266.6. After 1000 are paid, 1266.6 remain, so a payment of 1266.61 is
  // one cent too much.
  expect(pay(first, 2266.6, 1000)).toMatchObject({ payStatus: 'pay', alreadyPayMoney: 1000 });
  expect(() => pay(first, 2266.6, 1266.61)).toThrow('实付运费不能超过剩余应付运费');
  expect(pay(first, 2266.6, 1266.6).payStatus).toBe('payed');

  drive(third, 27.5);
  returnBill.confirmAsShipper(world, shipper, { ...unchanged, consignmentId: third.id });
  expect(share().status).toBe('finish');
  // 27.5 tons at 71.2 make 1958.
  expect(pay(third, 1958, 1958).payStatus).toBe('payed');
  settlement.settleWithCarrier(world, first);
  // The shipper pays for both trucks at once: 32.38 + 27.5 = 59.88 tons at 86.5 make 5179.62. The
  // carrier keeps 5179.62 - 2266.6 - 1958 = 955.02.
  expect([wallet('enterprise-1'), wallet('enterprise-2')]).toEqual([10000 - 5179.62, 10000 + 955.02]);
});

test('a load that drivers reserve by the car, with a second offer at another price', () => {
  const { world, as } = begin();
  const owner = as(3);
  const { id } = source.create(
    world,
    owner,
    loadForm(world, 'enterprise-3', { goods: '玉米', quantity: 95, mode: 'scramble' }),
  );
  const load = () => stateOfSource(world, world.sources.get(id)!);
  // In this offer "cube" counts cars: three cars at 2600 each, whatever they weigh.
  source.openScramble(world, owner, offer(id, 3, 2600, 'cube'));
  expect(load()).toMatchObject({ status: 'scramble', unit: 'cube', residueQty: 3 });

  const publication = publicationOf(world, id)!;
  // Four drivers reserve although there are only three cars to give, so one of them will be left
  // over.
  const reserved = [21, 22, 23, 24].map(driver => scramble.reserve(world, publication, `driver-${driver}`));
  const submit = (at: number, qty: number) =>
    scramble.submit(world, owner, {
      carId: reserved[at].carId,
      plateNumber: '',
      qty,
      scrambleId: publication.id,
      driverScrambleId: reserved[at].id,
      scramblePicStr: '',
      carType: '',
      comment: '',
    });
  scramble.confirm(world, owner, reserved[0].id);
  scramble.refuse(world, owner, reserved[1].id);
  // The owner refused this reservation, so no truck can be sent for it.
  expect(() => submit(1, 30)).toThrow(OUT_OF_TURN);
  const first = submit(0, 31.8);
  // The 31.8 tons do not change the price: the waybill counts as one car and costs 2600.
  expect(first).toMatchObject({ planQty: 1, total: 2600 });
  // The reservations are changed in place, so the array from above shows their current states.
  expect(reserved.map(each => each.status)).toEqual(['assginTurcked', 'bidders', 'priced', 'priced']);
  expect(load().residueQty).toBe(2);

  source.closeScramble(world, owner, id);
  expect(() => scramble.reserve(world, publication, 'driver-31')).toThrow(OUT_OF_TURN);
  const reopened = { sourceOrderId: id, price: 2500, publishQty: '2', publishUnitType: 'cube' } as const;
  source.reopenScramble(world, owner, reopened);
  // The two cars offered again are added to the one already sent, which makes 3 published and 2
  // left.
  expect(load()).toMatchObject({ publishQty: 3, dispatchQty: 1, residueQty: 2 });

  // A driver who reserved before the new price gets the old one.
  reserved[0] = scramble.reserve(world, publication, 'driver-31');
  // Index 2 is driver 23, who reserved at 2600. Index 0 now holds driver 31, who came after the
  // change to 2500.
  for (const [at, total] of [
    [2, 2600],
    [0, 2500],
  ]) {
    scramble.confirm(world, owner, reserved[at].id);
    expect(submit(at, 30)).toMatchObject({ total });
  }
  expect(load()).toMatchObject({ status: 'scrambleEnd', residueQty: 0 });
  // Driver 24 was neither confirmed nor refused. With no car left, the reservation counts as
  // closed.
  expect(stateOfReservation(world, reserved[3])).toBe('closed');

  waybill.accept(world, first);
  for (let node = 0; node < 4; node++) waybill.reachNextNode(world, first, { tons: 31.8 });
  // The node keeps both numbers: one car for the price and 31.8 tons for the weight.
  expect(first.nodes.at(-1)).toMatchObject({ unitAmount: 1, tonNumber: 31.8 });
  returnBill.confirmAsShipper(world, owner, {
    consignmentId: first.id,
    acceptanceCode: '',
    transportList: [],
  });
  const [due] = world.settlements.of('waybillId', first.id);
  expect(settlement.stateOfSettlement(world, due)).toMatchObject({
    realFee: 2600,
    calculateFeeType: 'pricing',
  });
});

test('if a truck breaks down, another one replaces it, and the prepayment is returned', () => {
  const { world, as, wallet } = begin();
  const owner = as(3);
  const { id } = source.create(
    world,
    owner,
    loadForm(world, 'enterprise-3', { goods: '玉米', quantity: 65, mode: 'driver' }),
  );
  const load = () => stateOfSource(world, world.sources.get(id)!);
  const advance = { isPrePay: true, preMoney: 500, splitPoint: 'onRoad' } as const;
  // 32 of 65 tons are sent, which leaves 33. The prepayment of 500 leaves the owner's wallet at
  // once, but the platform holds it.
  const sent = source.dispatch(world, owner, { id, sourceOrderId: id, ...truck(31, 32, 80, advance) });
  expect(load()).toMatchObject({ status: 'toDriver', residueQty: 33 });
  expect([wallet('enterprise-3'), balanceOf(world, 'hold')]).toEqual([9500, 500]);

  waybill.accept(world, sent);
  const breakdown = trouble.report(world, sent, 'truck', '轮胎爆胎，无法继续行驶');
  // Enterprise 3 is shipper and dispatcher in one, so both answers are open. The list still shows
  // the problem once, as it has one row for each problem.
  expect(breakdown).toMatchObject({ replyerStatus: 'undisposed', shipperStatus: 'confirmable' });
  const toAnswer = () => troublesOf(world, owner, {}).length;
  expect(toAnswer()).toBe(1);
  // There is no carrier order here, so the id of the load itself is given as `carrierId`. The new
  // truck has no prepayment.
  const successor = trouble.replace(world, owner, {
    exceptionId: breakdown.id,
    carrierId: id,
    truckList: truck(32, 32, 80).truckList,
  });
  expect(sent.status).toBe('backout');
  expect(breakdown).toMatchObject({ replyerStatus: 'rebilling', shipperStatus: 'none' });
  expect(toAnswer()).toBe(0);
  expect(successor.planQty).toBe(32);
  // The new truck takes over the 32 tons of the old one, so the remaining quantity stays at 33.
  expect(load().residueQty).toBe(33);
  // The 500 go from the hold back to the owner.
  expect([wallet('enterprise-3'), balanceOf(world, 'hold')]).toEqual([10000, 0]);
});

test('a carrier can still see an order that it refused after the load was deleted', () => {
  const { world, as } = begin();
  const { id } = source.create(
    world,
    as(1),
    loadForm(world, 'enterprise-1', { goods: '螺纹钢', quantity: 60, mode: 'assign' }),
  );
  const share = { carrierId: 'enterprise-2', planQty: '60', price: '88' } as never;
  const [given] = source.assign(world, as(1), {
    sourceOrderId: id,
    carrierInfoList: [share],
    agreementStatus: 'unuse',
  });
  // The carrier's refusal comes first, then the shipper withdraws and deletes the load.
  order.refuse(world, as(2), given.id, '没有合适的车');
  source.withdraw(world, as(1), id);
  source.remove(world, as(1), id);
  expect(sourcesOf(world, as(1), {})).toEqual([]);
  // The deleted load is gone from the shipper's list, while the carrier's list is made from the
  // orders and still has this one.
  expect(ordersOf(world, as(2), { status: 'refused' })).toEqual([given]);
});

test('if no confirmation is needed, a driver gets a full truck of the load at once', () => {
  const { world, as } = begin();
  // With this setting, a reservation creates the waybill at once, without a confirmation by the
  // owner.
  world.settings.business.DriverScrambleAppointment = '0';
  const { id } = source.create(
    world,
    as(3),
    loadForm(world, 'enterprise-3', { goods: '玉米', quantity: 95, mode: 'scramble' }),
  );
  source.openScramble(world, as(3), offer(id, 50, 80));
  const publication = publicationOf(world, id)!;
  for (const driver of [21, 22]) scramble.reserve(world, publication, `driver-${driver}`);
  // 50 of the 95 tons are offered. The first driver gets a full truck of 32 and the second the
  // remaining 18, so the third finds nothing left.
  expect(world.waybills.of('parentId', id).map(({ planQty }) => planQty)).toEqual([32, 18]);
  expect(() => scramble.reserve(world, publication, 'driver-23')).toThrow(OUT_OF_TURN);
});
