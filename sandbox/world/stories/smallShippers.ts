/*
 * Loads are played for two small shippers, each with the same series of stages but its own goods,
 * unit and price. A further load is then offered for bidding. Every stage starts by setting the
 * time through the teller, and the calls after it rely on that time.
 */
import * as source from '../source';
import type { Teller } from './Teller';

const forGrain = { shipperId: 'enterprise-9', shipperName: '潍坊润丰粮油有限公司' };

/** Some loads, from draft to return bill, for a natural person (enterprise 4) and an operator (enterprise 8). */
export function tellSmallShippers(teller: Teller) {
  const { world } = teller;
  const plots = [
    { maker: 4, carrier: 3, load: { goods: '红富士苹果', mode: 'assign' }, unit: 1, price: 3600, rest: {} },
    { maker: 8, carrier: 3, load: { goods: '豆粕', mode: 'assign' }, unit: 32, price: 68, rest: forGrain },
  ] as const;
  for (const { maker, carrier, load, unit, price, rest } of plots) {
    // Creates and assigns a load of `count` units, the given number of days back: two units of 32
    // make 64.
    const give = (days: number, count: number) => {
      teller.begin(days, '10:15');
      const quantity = unit * count;
      return teller.assign(teller.create(maker, { ...load, quantity }, rest), carrier, quantity, price);
    };
    // The driver gets 85 percent, rounded: 3600 gives 3060, and 68 gives 58.
    const freight = Math.round(price * 0.85);
    teller.begin(0, '07:10');
    teller.create(maker, { ...load, quantity: unit * 2 }, rest);
    give(1, 2);
    // One unit of the two is sent, so half of this order stays without a truck.
    teller.drive(teller.send(teller.accept(give(1, 2)), unit, freight), 'onRoad');
    teller.drive(teller.send(teller.accept(give(4, 1)), unit, freight));
    // Kept in a variable because its source is finished after the return bill is confirmed.
    const old = teller.accept(give(12, 1));
    teller.confirm(teller.drive(teller.send(old, unit, freight)));
    source.finish(world, teller.as(maker), old.sourceId);
  }

  teller.begin(1, '14:00');
  const load = { goods: '螺纹钢', quantity: 96, mode: 'bidding', from: 1, to: 1 } as const;
  teller.offer(
    'bidding',
    teller.create(8, load, { shipperId: 'enterprise-1', shipperName: '青岛海源钢铁贸易有限公司' }),
    96,
    90,
  );
}
