/*
 * Takes a carrier's price for a load and keeps one bid for each pair of load and carrier. All
 * checks come first and throw before anything changes. A repeat of the same bid then returns the
 * stored one without a message, while a new or changed bid informs both sides and is stored.
 */
import { isDeepStrictEqual } from 'node:util';
import type { BidInput } from '../../src/api/bill/SourceOrderBiddingServiceProxy';
import { toNumber } from './decimals';
import { found, notAllowed, notFound, Refusal } from './Refusal';
import type { Caller } from './rights';
import { checkTurn } from './Step';
import { bidPrice, isShipper } from './state';
import type { World } from './World';

export const bidOf = (world: World, sourceId: string, carrierId: string) =>
  world.bids.of('sourceId', sourceId).find(bid => bid.carrierId === carrierId);

/** A carrier bids for a load. A second bid replaces its first one. */
export function bid(world: World, { enterpriseId, rights }: Caller, input: Omit<BidInput, 'contactId'>) {
  const source = world.sources.get(input.sourceOrderId);
  if (!source || source.runStatus === 'unpublished') throw notFound();
  if (!rights.has('BiddingLimit.Bidding')) throw notAllowed();
  const carrier = found(world.enterprises.get(enterpriseId));
  if (isShipper(source, enterpriseId)) throw new Refusal('不能对自己的货源报价');
  checkTurn(['bidding'], source.runStatus);
  // Unreadable input becomes 0 here, so the next check refuses it too.
  const price = toNumber(input.price);
  if (price <= 0) throw new Refusal('请输入正确的单价');

  const given = {
    price,
    contacts: input.contact || carrier.contact,
    contactTel: input.contactPhone || carrier.contactPhone,
    comment: input.comment ?? '',
    agreementStatus: input.agreementStatus,
    time: world.now(),
  };
  // `given` has a new time in each request. The comparison below therefore uses the earlier time,
  // or no repeat would ever count as equal.
  const earlier = bidOf(world, source.id, enterpriseId);
  // After a lost answer, the app sends the same bid again.
  if (earlier && isDeepStrictEqual({ ...earlier, ...given, time: earlier.time }, earlier)) return earlier;
  const told = `${carrier.name}对货源 ${source.billCode} 报价${bidPrice(world, source, price)}。`;
  world.writeShippers(source, '收到新的报价', told);
  world.tell({ enterpriseId, event: 'Auth.NewWebMessage' });
  // Only the fields in `given` are overwritten, so the bid keeps its status.
  if (earlier) return Object.assign(earlier, given);
  return world.bids.add({ ...given, sourceId: source.id, carrierId: enterpriseId, status: 'priced' });
}
