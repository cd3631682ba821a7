/*
 * Builds the answers about goods sources: the record for lists and details, the stored form for
 * editing, and a bid on a source. The record is mostly derived at the time of the call, by joining
 * the source with its current state, offer, publication and the caller's own bid. The form instead
 * hands back what was entered, converted to the types the app expects. A bid borrows its price
 * unit from the offer of its source, so it can only be described while that offer exists.
 */
import type { Bid as BidAnswer } from '../../../src/api/bill/SourceOrderBiddingServiceProxy';
import type { SourceOrderForm, SourceOrderRecord } from '../../../src/api/bill/SourceOrderServiceProxy';
import type { GoodsUnitTypeEnum, PayWayType, SourceOrderTrend } from '../../../src/enums/SharedEnums';
import type { Call } from '../../Service';
import { bidOf } from '../../world/bidding';
import type { Bid, Source } from '../../world/Records';
import { operatorCode } from '../../world/source';
import { offerOf, priceUnitFor, publicationOf, stateOfSource, trucksOf, unitNameOf } from '../../world/state';
import { describeOrder, describePriceUnit } from './load';
import { sourceTexts } from './statusTexts';

/** The app has already URL-encoded the file name at the upload. */
const attachment = ({ platform }: Call<unknown>, { form: { agEnclosureID } }: Source) => ({
  agEnclosureName: platform.records.files.find(file => file.id === agEnclosureID)?.name ?? '',
  agEnclosureURL: agEnclosureID,
});

export function describeSource(call: Call<unknown>, source: Source): SourceOrderRecord {
  const { world, caller } = call;
  const { id, billCode, orderDate, refuseReason, form, ownerId, makerId } = source;
  // Takes status and unit out so that spreading the remaining state doesn't send them under these
  // names. The status goes out as runStatus, and the unit serves to describe the order.
  const { status, unit, ...state } = stateOfSource(world, source);
  // May be missing. The three price fields are then undefined, and the price unit falls back to
  // the one that priceUnitFor gives for the unit of the source.
  const offer = offerOf(world, source);
  // Also chooses what dispatchOrderCount means: with a publication it counts the trucks of the
  // source, without one the bids on it. A source with 4 bids and no publication gets 4.
  const publication = publicationOf(world, id);
  const myBid = bidOf(world, id, caller.enterpriseId);
  // Only set if it was published for another shipper. The app then offers that shipper's trucks for the dispatch.
  const onBehalf = ownerId === makerId ? '' : ownerId;
  // Later keys win, so the fields named here must stay below the three spreads. The remaining
  // quantity is sent as scrambleResidueQty only in the state scramble: with 30 left it is 30 there
  // and 0 in any other state.
  return {
    ...describeOrder(world, source, unit, offer?.priceUnit ?? priceUnitFor(unit)),
    ...state,
    ...attachment(call, source),
    id,
    billCode,
    orderDate,
    refuseReason,
    runStatus: status,
    runStatus_Text: sourceTexts[status],
    sourceOrderTrend: form.sourceOrderTrend as SourceOrderTrend,
    shipperId: onBehalf,
    dropShipId: onBehalf,
    projectId: form.projectId,
    distance: form.receivingDistance,
    dispatchOrderCount: publication ? trucksOf(world, id).length : world.bids.of('sourceId', id).length,
    publishUnitType_Text: offer && unitNameOf(world, source, offer.unit),
    unitPrice: offer?.price,
    adPrice: offer?.price,
    freightPrice: offer?.price,
    publicPrice: publication?.price,
    scramblePlanQty: publication && state.residueQty,
    scrambleResidueQty: status === 'scramble' ? state.residueQty : 0,
    scrambleIdentify: publication?.scrambleIdentify,
    scrambleInfoId: publication?.id,
    isSameAgency: source.belong === operatorCode(world, ownerId),
    bddingPrice: myBid?.price,
    biddingStatus: myBid?.status ?? 'none',
  };
}

/** The stored form of a goods source, to edit or copy it. */
export function describeSourceForm(call: Call<unknown>, source: Source) {
  const { form } = source;
  const { orderDetails, orderRequire } = form;
  // Keeps an empty field empty. Number alone would turn both null and '' into 0, which the form
  // would show as an entered value. So '' gives undefined, '0' gives 0 and '12.5' gives 12.5.
  const number = (value: unknown) => (value == null || value === '' ? undefined : Number(value));
  // Adds the abbreviation and the orgCode from the contact unit as it is now, not as it was when
  // the form was stored. If the unit or the address is no longer found, both lookups yield '' and
  // the stored fields still go out.
  const side = (given: typeof form.orderDelivery) => {
    const unit = call.world.contactUnits.get(given.contactUnitId);
    const address = unit?.addresses.find(({ id }) => id === given.contactAddressId);
    return {
      ...given,
      addressId: given.contactAddressId,
      addressAbbreviation: address?.addressAbbreviation ?? '',
      orgCode: unit?.orgCode ?? '',
    };
  };
  // The satisfies clause at the end makes the compiler check these fields against the app's type,
  // apart from the texts it lists as omitted. The lossRate bypasses the number helper, so an empty
  // one becomes 0 and not undefined.
  return {
    ...attachment(call, source),
    id: source.id,
    orderPattern: form.orderPattern,
    assignMode: form.assignMode as SourceOrderForm['assignMode'],
    sourceOrderTrend: form.sourceOrderTrend as SourceOrderTrend,
    taxValueMode_Text: form.taxValueMode === 'haveTax' ? '含服务费' : '不含服务费',
    isTransportPriceShow: form.isTransportPriceShow,
    projectId: form.projectId,
    projectName: form.projectName,
    shipperId: form.shipperId,
    shipperName: form.shipperName,
    unitName: orderDetails.unitName,
    proportion: number(orderDetails.proportion),
    goodsUnitId: orderDetails.goodsUnitId,
    comment: form.comment,
    orderDetails: {
      ...orderDetails,
      unitType: orderDetails.unitType as GoodsUnitTypeEnum,
      planQty: number(orderDetails.planQty),
      price: number(orderDetails.price),
      lossRate: Number(orderDetails.lossRate),
      lossUnit_Text: orderDetails.lossUnit === 'kg' ? 'kg' : '‰',
    },
    orderDelivery: side(form.orderDelivery),
    orderReceiving: side(form.orderReceiving),
    orderRequire: {
      ...orderRequire,
      payWay: orderRequire.payWay.toLowerCase() as PayWayType,
      transitDay: number(orderRequire.transitDay),
      carLength: number(orderRequire.carLength),
      axisNumber: number(orderRequire.axisNumber),
      capacity: number(orderRequire.capacity),
    },
  } satisfies Omit<
    SourceOrderForm,
    'orderPattern_Text' | 'assignMode_Text' | 'sourceOrderTrend_Text' | 'orderRequire'
  > & { orderRequire: Omit<SourceOrderForm['orderRequire'], 'payWay_Text'> };
}

/**
 * The name shown is that of the bidding carrier, found through carrierId. The source, the carrier
 * and the offer are all asserted to exist; a bid that lacks one of them makes the call throw.
 */
export function describeBid({ world }: Call<unknown>, bid: Bid): BidAnswer {
  const { id, price, contacts, contactTel, comment, carrierId, sourceId } = bid;
  const source = world.sources.get(sourceId)!;
  const { name } = world.enterprises.get(carrierId)!;
  const { priceUnit } = offerOf(world, source)!;
  return { id, name, price, ...describePriceUnit(world, source, priceUnit), contacts, contactTel, comment };
}
