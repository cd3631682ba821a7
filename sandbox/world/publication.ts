import type { Offer, Publication } from './Records';
import { Refusal } from './Refusal';
import { publicationOf } from './state';
import type { World } from './World';

/** Opens a source or an order to drivers, for the first time or again. */
export function publish(
  world: World,
  parent: { id: string; billCode: string },
  given: Omit<Offer, 'priceUnit'>,
): Publication {
  if (given.quantity <= 0) throw new Refusal('请输入公开数量');
  if (given.price <= 0) throw new Refusal('请输入正确的单价');
  const offer: Offer = { ...given, priceUnit: given.unit === 'cube' ? 'vehicle' : given.unit };
  const known = publicationOf(world, parent.id);
  if (known) return Object.assign(known, offer, { openings: known.openings + 1 });
  return world.publications.add({
    ...offer,
    parentId: parent.id,
    scrambleIdentify: parent.billCode,
    openings: 1,
  });
}
