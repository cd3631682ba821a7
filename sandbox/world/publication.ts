import type { Offer, Publication } from './Records';
import { Refusal } from './Refusal';
import { publicationOf } from './state';
import type { World } from './World';

/** Offers a goods source or a carrier order to drivers, for the first time or again. */
export function publish(world: World, parent: { id: string; billCode: string }, offer: Offer): Publication {
  if (offer.quantity <= 0) throw new Refusal('请输入公开数量');
  if (offer.price <= 0) throw new Refusal('请输入正确的单价');
  const known = publicationOf(world, parent.id);
  if (known) return Object.assign(known, offer, { openings: known.openings + 1 });
  return world.publications.add({
    ...offer,
    parentId: parent.id,
    scrambleIdentify: parent.billCode,
    openings: 1,
  });
}
