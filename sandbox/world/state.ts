import type {
  AssignMode,
  CarrierOrderStatus,
  DriverScrambleStatus,
  GoodsUnitTypeEnum,
  PriceUnitEnum,
  SourceOrderStatusEnum,
} from '../../src/enums/SharedEnums';
import { minus, sum, toNumber } from './decimals';
import type { CarrierOrder, Offer, Publication, Reservation, Source, Waybill } from './Records';
import type { World } from './World';

/** What follows from the records, and so is stored nowhere. */

export const orderOf = (world: World, waybill: Waybill) => world.orders.get(waybill.parentId);

/** The source that trucks are sent for, through a carrier order or without one. */
export const parentSource = (world: World, parentId: string) =>
  world.sources.get(world.orders.get(parentId)?.sourceId ?? parentId)!;

export const sourceOf = (world: World, { parentId }: Waybill) => parentSource(world, parentId);

/** Whoever sent the truck pays its driver. */
export const dispatcherOf = (world: World, waybill: Waybill) =>
  orderOf(world, waybill)?.carrierId ?? sourceOf(world, waybill).ownerId;

/** The enterprises that may act for the shipper: the owner of the goods, and whoever published them for it. */
export const isShipper = ({ ownerId, makerId }: Source, enterpriseId: string) =>
  enterpriseId === ownerId || enterpriseId === makerId;

const isLive = ({ status }: Waybill) => status !== 'refused' && status !== 'backout';
/** From the dispatch to the signature. */
export const isUnsigned = (waybill: Waybill) => isLive(waybill) && waybill.status !== 'acceptance';
const isLiveOrder = ({ answer }: CarrierOrder) => answer !== 'refused' && answer !== 'backout';

export const trucksOf = (world: World, parentId: string) =>
  world.waybills.of('parentId', parentId).filter(isLive);

const sentBy = (trucks: Waybill[]) => sum(trucks.map(truck => truck.planQty));

export const returnBillOf = (world: World, waybill: Waybill) =>
  world.returnBills.of('waybillId', waybill.id)[0];

export const publicationOf = (world: World, parentId: string): Publication | undefined =>
  world.publications.of('parentId', parentId)[0];

/** What a source was last offered for: to the platform, to bidders or to drivers. */
export const offerOf = (world: World, source: Source): Offer | undefined =>
  source.offer ?? publicationOf(world, source.id);

/** A load that is offered by the car counts in cars from then on. */
export const unitOf = (world: World, source: Source) =>
  offerOf(world, source)?.unit ?? (source.form.orderDetails.unitType as GoodsUnitTypeEnum);

/** The goods' own unit, or the kind in which they were offered. */
export function unitNameOf(world: World, { form }: Source, unit: GoodsUnitTypeEnum) {
  const { unitType, unitName } = form.orderDetails;
  return (unit === unitType && unitName) || world.settings.enums.GoodsUnitTypeEnum[unit] || '';
}

/** A price counts in the unit that was given with it, else in that of the load; cars go by two names. */
export const priceUnitFor = (unit: GoodsUnitTypeEnum, given?: PriceUnitEnum | GoodsUnitTypeEnum | '') => {
  const counted = given && given !== 'none' ? given : unit;
  return counted === 'cube' ? 'vehicle' : counted;
};

/** The kind of quantity that a price counts. */
export const countedBy = (priceUnit: PriceUnitEnum): GoodsUnitTypeEnum =>
  priceUnit === 'vehicle' ? 'cube' : priceUnit;

/** 元/吨, with the goods' own name of the unit. */
export const priceUnitName = (world: World, source: Source, priceUnit: PriceUnitEnum) =>
  `元/${unitNameOf(world, source, countedBy(priceUnit))}`;

/** Tonnes in the goods' own unit, of which one may weigh more or less. */
export const fromTonnes = ({ form }: Source, tonnes: number) =>
  Number((tonnes / (toNumber(form.orderDetails.proportion) || 1)).toFixed(4));

interface SourceState {
  status: SourceOrderStatusEnum;
  assignMode: AssignMode;
  unit: GoodsUnitTypeEnum;
  publishQty?: number;
  planQty?: number;
  dispatchQty: number;
  /** Without a quantity there is no limit. */
  residueQty?: number;
  isAllowBackout: boolean;
  isAllowFinish: boolean;
}

export function stateOfSource(world: World, source: Source): SourceState {
  const { runStatus, form } = source;
  const offer = offerOf(world, source);
  const unit = unitOf(world, source);
  const orders = world.orders.of('sourceId', source.id).filter(isLiveOrder);
  const trucks = trucksOf(world, source.id);
  const dispatchQty = sum([
    sentBy(trucks),
    ...orders.map(order => (order.answer === 'finish' ? sentBy(trucksOf(world, order.id)) : order.planQty)),
  ]);
  const typed = unit === form.orderDetails.unitType ? toNumber(form.orderDetails.planQty) : 0;
  const planQty = typed || offer?.quantity;
  const whole = offer?.quantity ?? planQty;
  const residueQty = whole === undefined ? undefined : minus(whole, dispatchQty);
  const isTaken = runStatus === 'scramble' && residueQty !== undefined && residueQty <= 0;
  const status = isTaken ? 'scrambleEnd' : runStatus;
  const isPublished = status !== 'unpublished' && status !== 'finish';
  return {
    status,
    assignMode: form.assignMode as AssignMode,
    unit,
    publishQty: offer?.quantity,
    planQty,
    dispatchQty,
    residueQty,
    isAllowBackout: isPublished && status !== 'accepted' && !orders.length && !trucks.length,
    isAllowFinish: isPublished && status !== 'waitAccept' && status !== 'refused',
  };
}

interface OrderState {
  status: CarrierOrderStatus;
  residueQty: number;
  /** What drivers can still take of it, and what the carrier can still give away. */
  scrambleResidueQty: number;
  assignableQty: number;
}

export function stateOfOrder(world: World, order: CarrierOrder): OrderState {
  const { answer, planQty, publicMode } = order;
  const trucks = trucksOf(world, order.id);
  const residueQty = answer === 'finish' ? 0 : minus(planQty, sentBy(trucks));

  const publication = publicMode === 'share' && residueQty > 0 ? publicationOf(world, order.id) : undefined;
  const isByCar = publication?.unit === 'cube' && order.unit !== 'cube';
  let scrambleResidueQty = 0;
  if (publication) {
    const taken = trucks.filter(truck => truck.opening === publication.openings);
    scrambleResidueQty = minus(publication.quantity, isByCar ? taken.length : sentBy(taken));
  }

  let status: CarrierOrderStatus = answer;
  if (answer === 'accepted' && trucks.length) {
    const isConfirmed = (truck: Waybill) => returnBillOf(world, truck)?.status === 'shipperConfirm';
    if (residueQty > 0) status = 'running';
    else status = trucks.every(isConfirmed) ? 'finish' : 'scheduled';
  }
  // A car has no weight before it is sent, so it takes nothing from what can be given away.
  const assignableQty = isByCar ? residueQty : minus(residueQty, scrambleResidueQty);
  return { status, residueQty, scrambleResidueQty, assignableQty };
}

/** Whether drivers can still take something of it. */
export function isOpen(world: World, publication: Publication) {
  const order = world.orders.get(publication.parentId);
  if (order) return stateOfOrder(world, order).scrambleResidueQty > 0;
  const source = world.sources.get(publication.parentId)!;
  return stateOfSource(world, source).status === 'scramble';
}

/** A reservation waits while its publication is closed, and ends when nothing is left to carry. */
export function stateOfReservation(
  world: World,
  { status, publicationId }: Reservation,
): DriverScrambleStatus {
  if (status !== 'priced' && status !== 'winning') return status;
  const { parentId } = world.publications.get(publicationId)!;
  const order = world.orders.get(parentId);
  const isOver = order
    ? ['finish', 'scheduled', 'backout'].includes(stateOfOrder(world, order).status)
    : ['finish', 'scrambleEnd'].includes(stateOfSource(world, world.sources.get(parentId)!).status);
  return isOver ? 'closed' : status;
}

/** Whether money of this waybill has reached its driver. */
const isPaid = (world: World, waybill: Waybill) =>
  world.payments.of('waybillId', waybill.id).some(payment => payment.status === 'payed');

export const isRevocable = (world: World, waybill: Waybill) =>
  ['waitAccept', 'goingLoad', 'loadable'].includes(waybill.status) && !isPaid(world, waybill);

export const isSignable = (world: World, waybill: Waybill) =>
  ['goingLoad', 'loadable', 'onRoad', 'arrived'].includes(waybill.status) ||
  returnBillOf(world, waybill)?.status === 'carrierRefused';
