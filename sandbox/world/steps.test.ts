/*
 * Plays two loads from creation to payment and checks after each move which steps every party
 * could take next. Two tables map step names to calls with input taken from the newest records,
 * and a story row pairs one step with the steps expected afterwards. The test plays the step on
 * the real world, then possible tries the whole repertoire on copies and renders the result as one
 * line of text. Rows depend on those before them, because a story keeps one world from start to
 * end.
 */
import type { TruckListItem } from '../../src/api/bill/Dispatch';
import { bid } from './bidding';
import * as order from './carrierOrder';
import * as evaluation from './evaluation';
import { found, Refusal } from './Refusal';
import * as returnBill from './returnBill';
import { type Caller, callerOf } from './rights';
import * as scramble from './scramble';
import * as settlement from './settlement';
import * as source from './source';
import { blankCar, blankDriver } from './stories/blankPapers';
import { addEnterprises } from './stories/enterprises';
import { addGoodsAndProjects } from './stories/goods';
import { loadForm } from './stories/loads';
import { Table } from './Table';
import * as trouble from './trouble';
import { World } from './World';
import { openWallet } from './wallet';
import * as waybill from './waybill';

/**
 * The ids must match the driver and the car that begin adds. The total follows the quantity, so 30
 * gives 30 × 70 = 2100.
 */
const truckList = (planQty: number) => [
  { driverId: 'driver-1', carId: 'car-1', planQty, price: 70, total: planQty * 70 } as TruckListItem,
];
/**
 * Gives undefined for an empty table, although the type doesn't say so. Callers must handle that
 * or be sure that a row exists, as edit is because begin creates a source.
 */
const last = <Row>(rows: Row[]) => rows[rows.length - 1];
/**
 * For steps that need the record itself. With no row yet, found has to throw a Refusal, since
 * isTaken rethrows other errors and the test would fail.
 */
const newest = <Row>(rows: Row[]) => found(last(rows));
/**
 * Stays callable on an empty table, so a step tried too early still runs and has to refuse the id
 * itself instead of crashing here.
 */
const idOf = (rows: { id: string }[]) => last(rows)?.id ?? '';

/** Each step with the newest record and valid input. */
const steps: Record<string, (world: World, by: Caller, quantity: number) => unknown> = {
  edit: (world, by) =>
    source.edit(world, by, {
      ...last(world.sources.all()).form,
      billId: idOf(world.sources.all()),
      saveHistory: true,
    }),
  remove: (world, by) => source.remove(world, by, idOf(world.sources.all())),
  delegate: (world, by) => source.delegate(world, by, offerOf(world)),
  openBidding: (world, by) => source.openBidding(world, by, offerOf(world)),
  closeBidding: (world, by) => source.closeBidding(world, by, idOf(world.sources.all())),
  bid: (world, by) => bid(world, by, bidOf(world)),
  chooseWinner: (world, by) => source.chooseWinner(world, by, idOf(world.bids.all())),
  openScramble: (world, by) => source.openScramble(world, by, offerOf(world)),
  reopenScramble: (world, by) =>
    source.reopenScramble(world, by, { ...offerOf(world), publishQty: 30, publishUnitType: 'ton' }),
  closeScramble: (world, by) => source.closeScramble(world, by, idOf(world.sources.all())),
  assign: (world, by, quantity) => source.assign(world, by, sharesOf(world, quantity)),
  // Sends the truck straight from the goods source, whereas send below goes through a carrier
  // order. Both use the same truck list, so the two stories differ in the parent and not in the
  // load.
  sendOwn: (world, by, quantity) =>
    source.dispatch(world, by, dispatchOf(idOf(world.sources.all()), quantity)),
  withdraw: (world, by) => source.withdraw(world, by, idOf(world.sources.all())),
  finish: (world, by) => source.finish(world, by, idOf(world.sources.all())),

  confirmDriver: (world, by) => scramble.confirm(world, by, idOf(world.reservations.all())),
  refuseDriver: (world, by) => scramble.refuse(world, by, idOf(world.reservations.all())),
  sendReserved: (world, by, qty) =>
    scramble.submit(world, by, { driverScrambleId: idOf(world.reservations.all()), qty } as never),

  acceptOrder: (world, by) => order.accept(world, by, idOf(world.orders.all())),
  refuseOrder: (world, by) => order.refuse(world, by, idOf(world.orders.all()), '没有车'),
  send: (world, by, quantity) => order.dispatch(world, by, dispatchOf(idOf(world.orders.all()), quantity)),
  // Passes the tried quantity on, so the oversize check in possible covers publishing to drivers
  // as well as dispatching.
  publishOrder: (world, by, planQty) =>
    order.offerToDrivers(world, by, {
      carrierOrderId: idOf(world.orders.all()),
      planQty,
      price: 70,
      publishUnitType: 'ton',
    }),
  closeOrder: (world, by) => order.closeToDrivers(world, by, idOf(world.orders.all())),
  endOrder: (world, by) => order.end(world, by, idOf(world.orders.all())),
  revokeOrder: (world, by) => order.revoke(world, by, idOf(world.orders.all()), '没有车'),

  // Signing replaces the empty transport list of the shared confirmation with weighings. The later
  // confirmations of the return bill send the empty list.
  sign: (world, by) => waybill.sign(world, by, { ...confirmationOf(world), transportList: weighings }),
  revoke: (world, by) => waybill.revoke(world, by, idOf(world.waybills.all()), '改日再运'),
  redirect: (world, by) =>
    waybill.redirect(world, by, {
      consignmentID: idOf(world.waybills.all()),
      receiveAddressInput: { areaName: '山东省-济南市-天桥区', address: '济洛路 1 号' } as never,
    }),
  ignore: (world, by) => trouble.ignore(world, by, idOf(world.troubles.all()), '继续运输'),
  giveUp: (world, by) => trouble.giveUp(world, by, idOf(world.troubles.all())),
  confirmTrouble: (world, by) => trouble.confirm(world, by, idOf(world.troubles.all())),
  replace: (world, by) =>
    trouble.replace(world, by, {
      exceptionId: idOf(world.troubles.all()),
      carrierId: '',
      truckList: truckList(30),
    }),

  carrierConfirms: (world, by) => returnBill.confirmAsCarrier(world, by, confirmationOf(world)),
  carrierRefuses: (world, by) => returnBill.refuseAsCarrier(world, by, refusalOf(world)),
  shipperConfirms: (world, by) => returnBill.confirmAsShipper(world, by, confirmationOf(world)),
  shipperRefuses: (world, by) => returnBill.refuseAsShipper(world, by, refusalOf(world)),
  rate: (world, by) =>
    evaluation.rateDriver(world, by, {
      consignmentId: idOf(world.waybills.all()),
      evaluateDirection: 'shipper',
      evaluateStatus: 'complaint',
      otherOpinions: '',
      scores: [{ evaluateConfigId: 1, score: 2 }],
    }),
  // Reads the fee at the moment of the call, because it is computed from the world as it then is.
  // Without a settlement, newest stops the step before anything is computed.
  pay(world, by) {
    const due = newest(world.settlements.all());
    const { realFee } = settlement.stateOfSettlement(world, due);
    settlement.pay(world, by, {
      feeId: due.id,
      calculateFeeType: 'sign',
      payWay: 'offonline',
      receivableFee: realFee,
      payMoney: realFee,
      isNeedPlatformHelpPay: false,
      taxMoney: 0,
    });
  },
};

/**
 * Driver steps take no caller: they act on the newest waybill or publication directly, so no
 * enterprise or rights are passed. That is why possible tries them once and not per caller.
 */
const driverSteps: Record<string, (world: World) => unknown> = {
  accept: world => waybill.accept(world, newest(world.waybills.all())),
  refuse: world => waybill.refuse(world, newest(world.waybills.all())),
  next: world => waybill.reachNextNode(world, newest(world.waybills.all())),
  report: world => trouble.report(world, newest(world.waybills.all()), 'truck', '爆胎'),
  resend: world => returnBill.resend(world, newest(world.waybills.all())),
  rate: world => evaluation.rateShipper(world, newest(world.waybills.all()), [5], {}),
  appeal: world => evaluation.appealAsDriver(world, newest(world.waybills.all()), '并非如此'),
  reserve: world => scramble.reserve(world, newest(world.publications.all()), 'driver-1'),
};

/**
 * Builds input for a step and is not the offerOf of state.ts, which reads a stored offer. The
 * total agrees with the other fields: 30 × 90 = 2700.
 */
const offerOf = (world: World) =>
  ({
    sourceOrderId: idOf(world.sources.all()),
    planQty: 30,
    price: 90,
    total: 2700,
    priceUnit: 'ton',
    publishUnitType: 'ton',
  }) as const;
const bidOf = (world: World) => ({ ...offerOf(world), price: 88, contact: '', contactPhone: '' }) as never;
const sharesOf = (world: World, planQty: number) =>
  ({
    sourceOrderId: idOf(world.sources.all()),
    agreementStatus: 'unuse',
    carrierInfoList: [{ carrierId: 'enterprise-2', planQty: String(planQty), price: '88' }],
  }) as never;
const dispatchOf = (id: string, planQty: number) => ({
  id,
  sourceOrderId: '',
  truckList: truckList(planQty),
  prePayInfo: null,
});
/**
 * One weighing at departure and one at delivery, both with the full 30, so nothing is lost on the
 * way.
 */
const weighings = ['onRoad', 'acceptance'].map(node => ({ node, unitAmount: 30, tonNumber: 30 }) as never);
const confirmationOf = (world: World) => ({
  consignmentId: idOf(world.waybills.all()),
  acceptanceCode: '1',
  transportList: [],
});
const refusalOf = (world: World) => ({ consignmentId: idOf(world.waybills.all()), refusedReason: '不清楚' });

/**
 * Builds a fresh world with one certified driver, one certified car and a single new load of 30.
 * The driver and car belong to enterprise 2 but also join the fleet of enterprise 3, since in the
 * direct story the owner dispatches them himself.
 */
function begin(mode: 'assign' | 'bidding' | 'scramble' | 'driver', shipper: number) {
  const world = new World();
  addEnterprises(world);
  addGoodsAndProjects(world);
  const certified = { auditState: 'audited', isStart: true, timestamp: '1' } as const;
  const common = { ...certified, enterpriseId: 'enterprise-2' };
  const driver = world.drivers.add({ ...common, papers: blankDriver, name: '司机', phone: '1', score: 90 });
  const car = world.cars.add({ ...common, papers: blankCar, plateNumber: '鲁A12345', isHead: true });
  world.bindings.add({ driverId: driver.id, carId: car.id });
  openWallet(world, driver.id);
  for (const enterpriseId of ['enterprise-2', 'enterprise-3'])
    for (const { id: memberId } of [driver, car]) world.fleet.add({ enterpriseId, memberId });

  const as = (id: number, mayPublish = true) =>
    callerOf(world.enterprises.get(`enterprise-${id}`), mayPublish);
  const goods = shipper === 1 ? '螺纹钢' : '玉米';
  source.create(world, as(shipper), loadForm(world, `enterprise-${shipper}`, { goods, quantity: 30, mode }));
  return { world, as };
}

/**
 * Compares table rows only. Other fields of the world, such as its clock, are left out, so a
 * change there goes unnoticed. Row order counts, and a property set to undefined looks the same as
 * a missing one.
 */
const snapshot = (world: World) =>
  JSON.stringify(Object.values(world).flatMap(table => (table instanceof Table ? [table.all()] : [])));

/**
 * Tries all steps for all callers and answers the possible ones. A refused step must have a message and change nothing.
 */
function possible(world: World, callers: Record<string, Caller>) {
  const before = snapshot(world);
  // Steps are tried on a copy, so probing doesn't advance the world in which the story continues.
  let twin = world.copy();
  // After a success the twin has changed and is replaced by a new copy. After a refusal it is used
  // again, which is sound because the snapshot has just shown that its tables are unchanged.
  const isTaken = (step: (world: World) => unknown) => {
    try {
      step(twin);
      twin = world.copy();
      return true;
    } catch (error) {
      // A refusal needs at least one Chinese character in its message. Anything else, for example
      // a TypeError from a missing record, is rethrown and fails the test instead of counting as
      // "not possible".
      if (!(error instanceof Refusal) || !/[一-龥]/.test(error.message)) throw error;
      expect(snapshot(twin)).toBe(before);
      return false;
    }
  };
  const taken = Object.entries(callers).map(([name, caller]) => {
    // These are the steps that use the quantity argument. The load is 30, so 30.0001 is too much
    // by the smallest amount that four decimals can show, and must be refused for each caller.
    // Name and step are part of the compared value so that a failure tells which one broke.
    for (const step of ['assign', 'sendOwn', 'send', 'sendReserved', 'publishOrder'])
      expect([name, step, isTaken(twin => steps[step](twin, caller, 30.0001))]).toEqual([name, step, false]);
    // Names come out in the order of the steps table, so moving an entry there changes the
    // expected texts of the stories.
    return [name, Object.keys(steps).filter(step => isTaken(twin => steps[step](twin, caller, 30)))] as const;
  });
  taken.push(['driver', Object.keys(driverSteps).filter(step => isTaken(driverSteps[step]))]);
  // A caller without a possible step is dropped from the text. A name missing from an expected row
  // therefore claims that this caller can do nothing.
  return taken.flatMap(([name, able]) => (able.length ? `${name}: ${able.join(' ')}` : [])).join(' | ');
}

type Story = [did: string, possible: string][];

/**
 * publishOrder offers all 30 to drivers: the order's residue of 30 minus 30 still open leaves 0 to
 * assign, so send disappears until closeOrder. Later, revoke ends once the truck is on the road,
 * and redirect once it has arrived. A refusal by the carrier makes sign possible again.
 */
const carried: Story = [
  ['', 'owner: edit remove delegate openBidding openScramble assign'],
  ['owner openBidding', 'owner: closeBidding withdraw finish | carrier: bid | rival: bid'],
  ['carrier bid', 'owner: closeBidding chooseWinner withdraw finish | carrier: bid | rival: bid'],
  ['owner closeBidding', 'owner: openBidding chooseWinner withdraw finish'],
  ['owner chooseWinner', 'owner: finish | carrier: acceptOrder refuseOrder'],
  ['carrier acceptOrder', 'owner: finish | carrier: send publishOrder endOrder revokeOrder'],
  ['carrier publishOrder', 'owner: finish | carrier: closeOrder endOrder revokeOrder | driver: reserve'],
  ['carrier closeOrder', 'owner: finish | carrier: send publishOrder endOrder revokeOrder'],
  ['carrier send', 'owner: finish redirect | carrier: revoke redirect | driver: accept refuse'],
  ['driver accept', 'owner: finish redirect | carrier: sign revoke redirect | driver: next report'],
  [
    'driver report',
    'owner: finish redirect | carrier: sign revoke redirect ignore giveUp replace | driver: next report',
  ],
  [
    'carrier giveUp',
    'owner: finish redirect confirmTrouble | carrier: sign revoke redirect | driver: next report',
  ],
  ['owner confirmTrouble', 'owner: finish redirect | carrier: sign revoke redirect | driver: next report'],
  ['driver next', 'owner: finish redirect | carrier: sign revoke redirect | driver: next report'],
  ['driver next', 'owner: finish redirect | carrier: sign redirect | driver: next report'],
  ['driver next', 'owner: finish | carrier: sign | driver: next report'],
  [
    'driver next',
    'owner: finish shipperConfirms shipperRefuses rate | carrier: carrierConfirms carrierRefuses | driver: rate',
  ],
  ['carrier carrierRefuses', 'owner: finish rate | carrier: sign | driver: resend rate'],
  [
    'driver resend',
    'owner: finish shipperConfirms shipperRefuses rate | carrier: carrierConfirms carrierRefuses | driver: rate',
  ],
  ['carrier carrierConfirms', 'owner: finish shipperConfirms shipperRefuses rate | driver: rate'],
  ['owner shipperRefuses', 'owner: finish rate | carrier: carrierConfirms carrierRefuses | driver: rate'],
  ['carrier carrierConfirms', 'owner: finish shipperConfirms shipperRefuses rate | driver: rate'],
  ['owner shipperConfirms', 'owner: finish rate | carrier: pay | driver: rate'],
  ['owner rate', 'owner: finish | carrier: pay | driver: rate appeal'],
  ['carrier pay', 'owner: finish | driver: rate appeal'],
];

/** Each row: a step, then all steps that are possible after it. Enterprise 3 uses its own trucks. */
const direct: Story = [
  ['', 'owner: edit remove delegate openBidding openScramble assign sendOwn'],
  ['owner openScramble', 'owner: closeScramble withdraw finish | driver: reserve'],
  ['driver reserve', 'owner: closeScramble withdraw finish confirmDriver refuseDriver'],
  ['owner confirmDriver', 'owner: closeScramble withdraw finish sendReserved'],
  ['owner closeScramble', 'owner: reopenScramble withdraw finish'],
  ['owner reopenScramble', 'owner: closeScramble withdraw finish sendReserved'],
  ['owner sendReserved', 'owner: finish revoke redirect | driver: accept refuse'],
  ['driver accept', 'owner: finish sign revoke redirect | driver: next report'],
  ['owner sign', 'owner: finish shipperConfirms shipperRefuses rate | driver: rate'],
  ['owner shipperRefuses', 'owner: finish rate | driver: resend rate'],
  ['driver resend', 'owner: finish shipperConfirms shipperRefuses rate | driver: rate'],
  ['owner shipperConfirms', 'owner: finish rate pay | driver: rate'],
  ['owner finish', 'owner: rate pay | driver: rate'],
];

// In the second story the owner is also the dispatcher, so sign, revoke and pay appear under
// owner. Its confirmed reservation outlasts closeScramble: sendReserved returns after
// reopenScramble without a new confirmation. Sending all 30 leaves a residue of 0, which ends the
// scramble, and the dispatched truck rules out withdraw.
test.each([
  ['bidding', 1, carried],
  ['scramble', 3, direct],
] as const)(
  'after each step of a load in %s, only the expected steps are possible',
  (mode, shipper, story) => {
    const { world, as } = begin(mode, shipper);
    // The order of the keys is the order in the expected texts. The guest belongs to the carrier's
    // enterprise but has no rights; since no row names him, each step must check rights and not
    // just the enterprise.
    const callers: Record<string, Caller> = {
      owner: as(shipper),
      carrier: as(2),
      rival: as(10),
      guest: { enterpriseId: 'enterprise-2', rights: new Set<string>() },
    };
    for (const [did, expected] of story) {
      const [who, step] = did.split(' ');
      // Played on the real world and outside isTaken, so a refusal here fails the test. The first
      // row has an empty name, which plays nothing and checks the starting state.
      if (who === 'driver') driverSteps[step](world);
      else if (who) steps[step](world, callers[who], 30);
      // Includes the step just played, so a mismatch shows where in the story it happened.
      expect([did, possible(world, callers)]).toEqual([did, expected]);
    }
  },
);
