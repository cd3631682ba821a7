/*
 * The generated sample world is checked as a whole: its times, its phone numbers, its wallet
 * balances, and its stability when built at different moments. The first two tests read one shared
 * world made under the real clock. The last two set a fake clock before they build their own
 * worlds, and restore the real one afterwards.
 */
import { ledgerOf, monthOf } from '../ledger';
import { sourcesOf, waybillsOf } from '../lists';
import { balanceOf } from '../money';
import type { Waybill } from '../Records';
import { callerOf } from '../rights';
import { orderOf, sourceOf } from '../state';
import { sampleWorld } from './sampleWorld';

const world = sampleWorld();
/**
 * Undefined for a transport that has not reached the `onRoad` node, so it also serves as a filter.
 */
const loadedAt = ({ nodes }: Waybill) => nodes.find(({ node }) => node === 'onRoad')?.transportTime;

// Faults are collected instead of failing at the first, so that one run shows every conflict.
test('no driver has two loads at once, and the steps of each transport are in the order of time', () => {
  const faults: string[] = [];
  const lastTrip = new Map<string, { code: string; end: string }>();
  const trips = world.waybills.all().filter(({ status }) => status !== 'refused');
  // Sorting by order date lets each trip be compared with just the previous one of the same
  // driver, car or trailer. The filter above made a new array, so the sort leaves the store alone.
  for (const trip of trips.sort((a, b) => a.orderDate.localeCompare(b.orderDate))) {
    const { billCode: code, orderDate, status, statusTime, nodes, log } = trip;
    // The word `open` sorts after any date that starts with a digit. A later trip for the same
    // driver or vehicle is therefore a fault as long as the earlier one is unfinished.
    const end = ['acceptance', 'backout'].includes(status) ? statusTime : 'open';
    for (const id of [trip.driverId, trip.carId, trip.trailerId].filter(Boolean)) {
      const last = lastTrip.get(id);
      if (last && last.end > orderDate) faults.push(`${id}: ${last.code} and ${code}`);
      lastTrip.set(id, { code, end });
    }
    // A missing carrier order gives an empty text, which is filtered out before the comparison.
    const born = [sourceOf(world, trip).orderDate, orderOf(world, trip)?.orderDate ?? '', orderDate];
    for (const times of [
      [...born.filter(Boolean), ...nodes.map(({ transportTime }) => transportTime), world.now()],
      [orderDate, ...log.map(({ nodeTime }) => nodeTime), world.now()],
    ])
      if (times.some((time, at) => at && time < times[at - 1])) faults.push(`${code}: ${times}`);
  }
  expect(faults).toEqual([]);
  // Guards against passing on a world that has hardly any transports.
  expect(trips.filter(loadedAt).length).toBeGreaterThan(100);
});

test('each person has one phone number, and each wallet the balance of its ledger', () => {
  const phones = new Map<string, Set<string>>();
  const know = (name: string, phone: string) =>
    phones.set(name, (phones.get(name) ?? new Set<string>()).add(phone));
  for (const { contact, contactPhone, linkMen, carriers } of world.enterprises.all()) {
    know(contact, contactPhone);
    for (const { name, mobileNo } of linkMen) know(name, mobileNo);
    for (const each of carriers.flatMap(({ contacts }) => contacts)) know(each.contacts, each.mobileNo);
  }
  for (const { name, mobileNo } of world.contactUnits.all().flatMap(({ persons }) => persons))
    know(name, mobileNo);
  for (const { name, phone } of world.drivers.all()) know(name, phone);
  expect([...phones].filter(([, known]) => known.size > 1)).toEqual([]);

  // A recharge counts only once it has succeeded, while other trades count unless they have
  // failed, so a running withdrawal already lowers the balance. Sums are made in whole cents to
  // avoid rounding drift; the id is in the compared pair so that a failure names its wallet.
  for (const { id } of world.wallets.all()) {
    const told = ledgerOf(world, id)
      .filter(({ tradeType, transactionStatus }) =>
        tradeType === 'recharge' ? transactionStatus === '成功' : transactionStatus !== '失败',
      )
      .map(({ tradeMoney }) => Math.round(tradeMoney * 100));
    expect([id, told.reduce((sum, money) => sum + money, 0) / 100]).toEqual([
      id,
      balanceOf(world, `wallet/${id}`),
    ]);
  }
});

test('lists start with the same records at every time of the day', () => {
  const begins = ['2026-03-02 00:01', '2026-03-03 00:11', '2026-03-04 08:30', '2026-03-05 20:00'].map(now => {
    // The fake time must be set before sampleWorld runs, as the sample data is kept per day. The
    // four different dates force four separate builds.
    jest.useFakeTimers({ now: new Date(now) });
    const world = sampleWorld();
    const lists = world.enterprises.all().map(enterprise => {
      const caller = callerOf(enterprise);
      return [sourcesOf(world, caller, {}), waybillsOf(world, caller, {})].map(rows =>
        rows.slice(0, 10).map(({ id }) => id),
      );
    });
    jest.useRealTimers();
    return lists;
  });
  for (const others of begins) expect(others).toEqual(begins[0]);
});

test('the ledger of this month is never empty', () => {
  const entries = ['2026-02-28 23:59', '2026-03-01 00:01', '2026-03-01 00:11'].map(now => {
    jest.useFakeTimers({ now: new Date(now) });
    const world = sampleWorld();
    const ledger = ledgerOf(world, ...world.wallets.of('ownerId', 'enterprise-3').map(({ id }) => id));
    // Picks the month of the fake date, such as 2026-02 for the first entry.
    const { length } = monthOf(ledger, now.slice(0, 7)).entries;
    jest.useRealTimers();
    return length;
  });
  expect(entries).not.toContain(0);
});
