/*
 * Carries a goods source through its life: as a draft, then by delegation, bidding, reservations
 * by drivers, direct assignment or dispatch, until it is withdrawn or finished. The shipper's
 * changes to an existing source go through take, which checks ownership, right and status against
 * the table of steps. The functions then do their own checks and set runStatus, which is the
 * stored status, while stateOfSource supplies the status and quantities that the checks use. The
 * platform's answers to a delegation have no caller and check just the stored status.
 */
import type { DispatchInput } from '../../src/api/bill/Dispatch';
import type { ReOpenScrambleInput } from '../../src/api/bill/ScrambleServiceProxy';
import type {
  AssignCarrierInput,
  EditOrderInput,
  SourceOrderInput,
  SourcePublishInput,
} from '../../src/api/bill/SourceOrderServiceProxy';
import type { PriceUnitEnum, SourceOrderStatusEnum } from '../../src/enums/SharedEnums';
import { checkShare, giveOrder, type Share } from './carrierOrder';
import { minus, sum, toNumber } from './decimals';
import { send } from './dispatch';
import { publish } from './publication';
import type { Offer, Source } from './Records';
import { notAllowed, notFound, outOfTurn, Refusal } from './Refusal';
import type { Caller } from './rights';
import { check, checkTurn, type Step } from './Step';
import { bidPrice, isShipper, priceUnitFor, priceUnitName, publicationOf, stateOfSource } from './state';
import type { World } from './World';

/**
 * The general right for the shipper's page, used for steps without a right of their own.
 */
const page = 'SourceOrderIndexForShipper';
/**
 * Every status here lies after publishing and before the end. It is only a first filter for
 * withdraw and finish, which then ask stateOfSource whether the step is allowed.
 */
const anywhere: SourceOrderStatusEnum[] = [
  'bidding',
  'biddingClose',
  'biddingEnd',
  'scramble',
  'scrambleClose',
  'scrambleEnd',
  'waitAccept',
  'refused',
  'accepted',
  'toCarrier',
  'toDriver',
];

/**
 * The table that take reads. The names of the rights are keys, so their spelling must stay as it
 * is. Using satisfies checks the entries but keeps the exact step names, which take needs for its
 * parameter type.
 */
const steps = {
  edit: { right: 'SourceOrderLimit.Edit', from: ['unpublished'] },
  remove: { right: page, from: ['unpublished'] },
  delegate: { right: page, from: ['unpublished'] },
  openBidding: { right: 'SourceOrderLimit.Bidding', from: ['unpublished', 'biddingClose'] },
  closeBidding: { right: 'SourceOrderLimit.CloseBidding', from: ['bidding'] },
  chooseWinner: { right: page, from: ['bidding', 'biddingClose'] },
  openScramble: { right: 'SourceOrderLimit.Scrabmle', from: ['unpublished'] },
  reopenScramble: { right: 'SourceOrderLimit.Scrabmle', from: ['scrambleClose'] },
  closeScramble: { right: 'SourceOrderLimit.CloseScrabmle', from: ['scramble'] },
  assign: { right: 'SourceOrderLimit.Assign', from: ['unpublished', 'toCarrier'] },
  dispatch: { right: 'SourceOrderLimit.Dispatch', from: ['unpublished', 'toDriver'] },
  withdraw: { right: page, from: anywhere },
  finish: { right: page, from: anywhere },
} satisfies Record<string, Step<SourceOrderStatusEnum>>;

/** The goods source, if the caller owns or has created it. */
export function ownSource(world: World, { enterpriseId }: Caller, id: string) {
  const source = world.sources.get(id);
  // A removed source looks like an unknown one, and so does one of another enterprise. A finished
  // source can still be found.
  if (!source || source.runStatus === 'discard' || !isShipper(source, enterpriseId)) throw notFound();
  return source;
}

/** The goods source, if the caller owns it, can bid for it or could bid before. */
export function visibleSource(world: World, caller: Caller, id: string) {
  const source = world.sources.get(id);
  // Stays true after the bidding has ended, so carriers with the bidding right can still look at
  // the result. All other callers must be shippers of the source.
  const isOffered =
    source?.form.assignMode === 'bidding' && !['unpublished', 'discard'].includes(source.runStatus);
  return isOffered && caller.rights.has('BiddingLimit.Bidding') ? source : ownSource(world, caller, id);
}

/**
 * Every check comes before the messages, so a refused step tells nobody. The caller changes the
 * returned record afterwards.
 */
function take(world: World, caller: Caller, id: string, step: keyof typeof steps) {
  const source = ownSource(world, caller, id);
  const { status } = stateOfSource(world, source);
  check<SourceOrderStatusEnum>(caller, steps[step], status);
  // Refresh the apps of the owner and the maker. If the list of loads for bidding changes, also those of all carriers.
  const isInMarket = step === 'openBidding' || status === 'bidding';
  const watching = isInMarket
    ? world.enterprises.all().filter(({ carrierState }) => carrierState === 'audited')
    : [];
  // The set keeps an enterprise from being told twice when it is owner and maker, or a carrier as
  // well.
  for (const enterpriseId of new Set([source.ownerId, source.makerId, ...watching.map(({ id }) => id)]))
    world.tell({ enterpriseId, event: 'Auth.NewWebMessage' });
  return source;
}

/** The owner of the goods in a form: the caller, or a shipper for whom it publishes. */
function ownerOf(world: World, { enterpriseId }: Caller, { shipperId, sourceOrderTrend }: SourceOrderInput) {
  const id = shipperId || enterpriseId;
  // Publishing for another enterprise is allowed only if that one is in the caller's list of
  // shippers. An empty shipperId means the caller itself.
  if (id !== enterpriseId && !world.enterprises.get(enterpriseId)?.shippers.includes(id)) throw notAllowed();
  const owner = world.enterprises.get(id)!;
  // In the consignment case the owner sends trucks without a carrier in between, so it must itself
  // be audited as a carrier.
  if (sourceOrderTrend === 'consignment' && owner.carrierState !== 'audited')
    throw new Refusal('货主未认证承运业务，不能直接派车');
  return owner;
}

export const operatorCode = (world: World, enterpriseId: string) => {
  const { operators } = world.settings;
  const parentId = world.enterprises.get(enterpriseId)?.parentId;
  // An enterprise whose parent is not an operator falls to the first operator, so the settings
  // need at least one.
  return (operators.find(each => each.id === parentId) ?? operators[0]).orgcode;
};

export function create(world: World, caller: Caller, form: SourceOrderInput) {
  // The right is checked directly, as there is no source yet that take could look up.
  if (!caller.rights.has('SourceOrderLimit.Create')) throw notAllowed();
  const owner = ownerOf(world, caller, form);
  const source = world.sources.add({
    billCode: world.number('HY'),
    orderDate: world.now(),
    ownerId: owner.id,
    makerId: caller.enterpriseId,
    belong: operatorCode(world, owner.id),
    form,
    runStatus: 'unpublished',
    refuseReason: '',
  });
  world.tell({ enterpriseId: caller.enterpriseId, event: 'Auth.NewWebMessage' });
  const maker = world.enterprises.get(caller.enterpriseId)!;
  // Compares the stored records themselves. An enterprise that publishes its own goods gets no
  // letter.
  if (owner !== maker)
    world.write(owner.id, '运营方代发货源', `${maker.name}为您创建了货源 ${source.billCode}。`);
  return source;
}

/**
 * billId and saveHistory are taken out so that they do not end up in the stored form. The new form
 * replaces the old one as a whole, so a field left out is gone and not kept.
 */
export function edit(world: World, caller: Caller, { billId, saveHistory, ...form }: EditOrderInput) {
  const source = take(world, caller, billId, 'edit');
  const owner = ownerOf(world, caller, form);
  Object.assign(source, { form, ownerId: owner.id });
  return source;
}

/** Hides a goods source. The record stays, as carriers who refused an order for it can still open that order. */
export function remove(world: World, caller: Caller, id: string) {
  take(world, caller, id, 'remove').runStatus = 'discard';
}

/** The offer in the app's input. */
function offerIn(input: SourcePublishInput): Offer {
  const quantity = toNumber(input.planQty);
  if (quantity <= 0) throw new Refusal('请输入数量');
  const unit = input.publishUnitType;
  // The price unit has to fit the unit of the quantity, so the app's choice is passed through
  // priceUnitFor and not used directly.
  const priceUnit = priceUnitFor(unit, input.priceUnit as PriceUnitEnum);
  return { quantity, unit, price: toNumber(input.price), priceUnit };
}

export function delegate(world: World, caller: Caller, input: SourcePublishInput) {
  const source = take(world, caller, input.sourceOrderId, 'delegate');
  const offer = offerIn(input);
  if (offer.price <= 0) throw new Refusal('请输入正确的单价');
  // From here the platform decides, through acceptDelegation or refuseDelegation.
  Object.assign(source, { offer, runStatus: 'waitAccept' });
}

/** The platform accepts a load and gives it to carriers. */
export function acceptDelegation(world: World, source: Source, shares: Share[]) {
  checkTurn(['waitAccept'], source.runStatus);
  // All shares are checked before the status changes or an order is given, so one bad share
  // refuses the whole distribution.
  checkShares(world, source, shares);
  source.runStatus = 'accepted';
  const { operators } = world.settings;
  const { name } = operators.find(({ orgcode }) => orgcode === source.belong) ?? operators[0];
  // The orders carry the operator's name here, while assign and chooseWinner use the name of the
  // owner.
  for (const share of shares) giveOrder(world, source, share, name);
  world.writeShippers(source, '平台已受理', `货源 ${source.billCode} 已由平台受理并安排承运。`);
}

export function refuseDelegation(world: World, source: Source, reason: string) {
  checkTurn(['waitAccept'], source.runStatus);
  source.runStatus = 'refused';
  source.refuseReason = reason;
  world.writeShippers(source, '平台已拒绝', `货源 ${source.billCode} 未被受理：${reason}`);
}

/** Opens the bidding, for the first time or again. Old bids stay valid, unless the unit of the price changes. */
export function openBidding(world: World, caller: Caller, input: SourcePublishInput) {
  const source = take(world, caller, input.sourceOrderId, 'openBidding');
  const offer = offerIn(input);
  // Must run before the new offer is stored, since it compares the new price unit with the old
  // one. A bid per tonne could not be compared with one per vehicle, so the old bids are deleted
  // and their carriers asked to bid again.
  if (source.offer && source.offer.priceUnit !== offer.priceUnit)
    for (const each of world.bids.of('sourceId', source.id)) {
      world.bids.delete(each);
      const perUnit = priceUnitName(world, source, offer.priceUnit);
      world.write(
        each.carrierId,
        '请重新报价',
        `货源 ${source.billCode} 改为按${perUnit}竞价，原报价已失效。`,
      );
    }
  Object.assign(source, { offer, runStatus: 'bidding' });
}

export function closeBidding(world: World, caller: Caller, id: string) {
  // The bids stay untouched, so a winner can still be chosen or the bidding opened again.
  take(world, caller, id, 'closeBidding').runStatus = 'biddingClose';
}

export function chooseWinner(world: World, caller: Caller, bidId: string) {
  const bid = world.bids.get(bidId);
  if (!bid) throw notFound();
  const source = take(world, caller, bid.sourceId, 'chooseWinner');
  const { carrierId, price, contacts, contactTel, comment } = bid;
  // One winner takes the whole published quantity.
  const planQty = stateOfSource(world, source).publishQty!;
  const share = { carrierId, planQty, price, carrierContacts: contacts, carrierTel: contactTel, comment };
  // Checked before the status and the bids change, so a share that is refused leaves the bidding
  // as it was.
  checkShare(world, source, share);
  source.runStatus = 'biddingEnd';
  for (const each of world.bids.of('sourceId', source.id)) {
    // Every bid gets a final status and its carrier a letter, also the losing ones.
    each.status = each === bid ? 'winning' : 'bidders';
    const result = each === bid ? `${bidPrice(world, source, price)}已中标` : '未中标';
    world.write(each.carrierId, '竞价结果', `您对货源 ${source.billCode} 的报价${result}。`);
  }
  return giveOrder(world, source, share, world.enterprises.get(source.ownerId)!.name);
}

export function openScramble(world: World, caller: Caller, input: SourcePublishInput) {
  const source = take(world, caller, input.sourceOrderId, 'openScramble');
  // The status follows after publishing, so a refusal there leaves the source unpublished.
  publish(world, source, offerIn(input));
  source.runStatus = 'scramble';
}

/** Offers a load to drivers again. The offered quantity includes what was already sent. */
export function reopenScramble(world: World, caller: Caller, input: ReOpenScrambleInput) {
  const source = take(world, caller, input.sourceOrderId, 'reopenScramble');
  const { dispatchQty, unit } = stateOfSource(world, source);
  const offered = toNumber(input.publishQty);
  if (offered <= 0) throw new Refusal('请输入公开数量');
  // The quantity below adds sent and offered goods, which makes sense only in one unit. As long as
  // nothing was sent, the unit may change.
  if (dispatchQty > 0 && input.publishUnitType !== unit) throw new Refusal('已派车的货源不能更换单位');
  // With 30 already sent and 20 offered, the publication gets a quantity of 50. The price unit is
  // taken over from the earlier publication, which exists because this step starts from
  // scrambleClose.
  publish(world, source, {
    quantity: sum([dispatchQty, offered]),
    unit: input.publishUnitType,
    price: toNumber(input.price),
    priceUnit: publicationOf(world, source.id)!.priceUnit,
  });
  source.runStatus = 'scramble';
}

export function closeScramble(world: World, caller: Caller, id: string) {
  take(world, caller, id, 'closeScramble').runStatus = 'scrambleClose';
}

function checkShares(world: World, source: Source, shares: Share[]) {
  if (!shares.length) throw new Refusal('请选择承运商');
  // Each share is checked alone first, then their sum. With 100 left, shares of 60 and 50 each
  // stay below the limit but together give −10 and are refused.
  for (const share of shares) checkShare(world, source, share);
  const { residueQty } = stateOfSource(world, source);
  // An undefined remainder means that the load has no limit, which differs from a remainder of 0.
  if (residueQty !== undefined && minus(residueQty, ...shares.map(share => share.planQty)) < 0)
    throw new Refusal('分配数量不能超过剩余数量');
}

export function assign(
  world: World,
  caller: Caller,
  { sourceOrderId, carrierInfoList, agreementStatus }: AssignCarrierInput,
) {
  // The step is also allowed from toCarrier, so the remaining quantity can be given to carriers in
  // several rounds.
  const source = take(world, caller, sourceOrderId, 'assign');
  const shares = carrierInfoList.map(
    ({ carrierId, carrierContacts, carrierTel, planQty, price, priceUnit, comment }) => ({
      carrierId,
      carrierContacts,
      carrierTel,
      planQty: toNumber(planQty),
      price: toNumber(price),
      priceUnit,
      comment,
    }),
  );
  checkShares(world, source, shares);
  source.runStatus = 'toCarrier';
  const { name } = world.enterprises.get(source.ownerId)!;
  // Gives one order for each share and puts the same agreement status on all of them.
  return shares.map(share => Object.assign(giveOrder(world, source, share, name), { agreementStatus }));
}

/** Dispatches a truck of the owner, without a carrier order. */
export function dispatch(
  world: World,
  caller: Caller,
  { id, truckList: [truck], prePayInfo }: DispatchInput,
) {
  // Allowed again from toDriver, so a load can go out truck by truck. Each call sends the first
  // truck of the list.
  const source = take(world, caller, id, 'dispatch');
  const { residueQty, unit } = stateOfSource(world, source);
  const load = { parentId: id, unit, limit: residueQty, dispatcherId: source.ownerId };
  const waybill = send(world, load, truck, prePayInfo);
  // Set after send, so a refused truck leaves the status as it was.
  source.runStatus = 'toDriver';
  return waybill;
}

/** Turns a published load back into a draft, if no carrier or driver has a part of it. */
export function withdraw(world: World, caller: Caller, id: string) {
  const source = take(world, caller, id, 'withdraw');
  // The status alone is not enough, because a published load may already have been given out in
  // part. This check comes before anything is deleted.
  if (!stateOfSource(world, source).isAllowBackout) throw outOfTurn();
  source.runStatus = 'unpublished';
  // Clears what publishing has left behind, so the draft starts without an old offer or reason for
  // refusal.
  source.offer = undefined;
  source.refuseReason = '';
  for (const bid of world.bids.of('sourceId', id)) world.bids.delete(bid);
  const publication = publicationOf(world, id);
  // Loads that were never offered to drivers end here, as they have no reservations either.
  if (!publication) return;
  // The reservations go with their publication. One left behind would point to a missing record,
  // and the steps in scramble.ts would answer with not found.
  for (const reservation of world.reservations.of('publicationId', publication.id))
    world.reservations.delete(reservation);
  world.publications.delete(publication);
}

/** Ends a load: nothing more can be sent. Existing orders and trucks continue. */
export function finish(world: World, caller: Caller, id: string) {
  const source = take(world, caller, id, 'finish');
  if (!stateOfSource(world, source).isAllowFinish) throw outOfTurn();
  source.runStatus = 'finish';
  // Closes just the bids that are still undecided. Winning and losing bids keep their result.
  for (const bid of world.bids.of('sourceId', id)) if (bid.status === 'priced') bid.status = 'closed';
}
