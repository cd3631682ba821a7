import dayjs from 'dayjs';
import type { Platform } from '../Platform';
import { carriersOf } from '../world/people';
import { Refusal } from '../world/Refusal';
import { PARTS, playLoad, trucksAt } from '../world/stories/playLoad';
import { enterpriseNamed } from './Command';

/** Creates many loads in all states over the last months, for measurements. */
export function many(platform: Platform, { phone, count = 100 }: { phone: string; count?: number }) {
  const { world } = platform;
  const own = enterpriseNamed(platform, phone);
  const shipper =
    own.shipperState === 'audited'
      ? own
      : world.enterprises.all().find(each => carriersOf(world, each).includes(own));
  const [goods] = shipper ? world.goods.of('enterpriseId', shipper.id) : [];
  if (!shipper || !goods) throw new Refusal(`${own.name} has nothing to carry`);
  const carriers = shipper === own ? carriersOf(world, shipper) : [own];
  const trucks = carriers.flatMap(({ id: carrierId }) =>
    trucksAt(world, carrierId).map(truck => ({ carrierId, truck })),
  );

  const { tell } = world;
  world.tell = () => {};
  try {
    for (let at = 0; at < count; at++) {
      const begin = dayjs().subtract(1 + (at % 90), 'day');
      const load = { goods: goods.name, mode: 'assign', quantity: 28 + (at % 9) / 2 } as const;
      const plot = {
        shipperId: shipper.id,
        load,
        price: 92,
        freight: 76,
        begin,
        ...trucks[at % trucks.length],
      };
      playLoad(world, plot, 1 + (at % PARTS));
    }
  } finally {
    world.clock = undefined;
    world.tell = tell;
  }
  return { count };
}
