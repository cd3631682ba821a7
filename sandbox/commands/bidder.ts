import type { Platform } from '../Platform';
import { bid, bidOf } from '../world/bidding';
import { toCents } from '../world/decimals';
import type { Source } from '../world/Records';
import { outOfTurn } from '../world/Refusal';
import { callerOf } from '../world/rights';
import { isShipper, offerOf } from '../world/state';
import { enterpriseNamed, take } from './Command';

interface Input {
  source?: string;
  carrier?: string;
  price?: number;
  comment?: string;
}

/** A carrier that has not bid yet. Carriers without an account come first. */
function rivalFor({ world, records }: Platform, source: Source) {
  const hasAccount = (id: string) => records.accounts.some(account => account.enterpriseId === id);
  const rivals = world.enterprises
    .all()
    .filter(
      ({ id, carrierState }) =>
        carrierState === 'audited' && !isShipper(source, id) && !bidOf(world, source.id, id),
    );
  return rivals.find(({ id }) => !hasAccount(id)) ?? rivals[0];
}

export function bidder(platform: Platform, { source: name, carrier, price, comment = '' }: Input) {
  const { world } = platform;
  return take(world.sources.all(), name, source => {
    const rival = carrier ? enterpriseNamed(platform, carrier) : rivalFor(platform, source);
    // Carriers cannot see drafts.
    if (!rival || source.runStatus === 'unpublished') throw outOfTurn();
    const reference = offerOf(world, source)?.price || 100;
    const below = 0.99 - world.bids.of('sourceId', source.id).length / 100;
    return bid(world, callerOf(rival), {
      sourceOrderId: source.id,
      price: price ?? toCents(reference * below),
      contact: '',
      contactPhone: '',
      comment,
      agreementStatus: 'unuse',
    });
  });
}
