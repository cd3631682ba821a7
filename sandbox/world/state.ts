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

/** Values that are computed from the records and never stored. */

export const orderOf = (world: World, waybill: Waybill) => world.orders.get(waybill.parentId);

/** The goods source with this id, or that of the carrier order with this id. */
export const parentSource = (world: World, parentId: string) =>
  world.sources.get(world.orders.get(parentId)?.sourceId ?? parentId)!;

export const sourceOf = (world: World, { parentId }: Waybill) => parentSource(world, parentId);

/** The enterprise that has sent the truck and pays its driver. */
export const dispatcherOf = (world: World, waybill: Waybill) =>
  orderOf(world, waybill)?.carrierId ?? sourceOf(world, waybill).ownerId;

/** Whether an enterprise owns the goods, or has published them for the owner. */
export const isShipper = ({ ownerId, makerId }: Source, enterpriseId: string) =>
  enterpriseId === ownerId || enterpriseId === makerId;

const isLive = ({ status }: Waybill) => status !== 'refused' && status !== 'backout';
/** True from the dispatch until the receiver signs. */
export const isUnsigned = (waybill: Waybill) => isLive(waybill) && waybill.status !== 'acceptance';
const isLiveOrder = ({ answer }: CarrierOrder) => answer !== 'refused' && answer !== 'backout';

export const trucksOf = (world: World, parentId: string) =>
  world.waybills.of('parentId', parentId).filter(isLive);

const sentBy = (trucks: Waybill[]) => sum(trucks.map(truck => truck.planQty));

export const returnBillOf = (world: World, waybill: Waybill) =>
  world.returnBills.of('waybillId', waybill.id)[0];

export const publicationOf = (world: World, parentId: string): Publication | undefined =>
  world.publications.of('parentId', parentId)[0];

/** The last offer of a goods source, to the platform, to carriers or to drivers. */
export const offerOf = (world: World, source: Source): Offer | undefined =>
  source.offer ?? publicationOf(world, source.id);

/** The unit of a load. An offer by the car changes it to cars. */
export const unitOf = (world: World, source: Source) =>
  offerOf(world, source)?.unit ?? (source.form.orderDetails.unitType as GoodsUnitTypeEnum);

/** The name of a unit. Goods may have their own name for it, such as 袋. */
export function unitNameOf(world: World, { form }: Source, unit: GoodsUnitTypeEnum) {
  const { unitType, unitName } = form.orderDetails;
  return (unit === unitType && unitName) || world.settings.enums.GoodsUnitTypeEnum[unit] || '';
}

/** The unit of a price. The default is that of the load. Cars are "cube" as a quantity and "vehicle" in a price. */
export const priceUnitFor = (unit: GoodsUnitTypeEnum, given?: PriceUnitEnum | GoodsUnitTypeEnum | '') => {
  const counted = given && given !== 'none' ? given : unit;
  return counted === 'cube' ? 'vehicle' : counted;
};

/** The unit of the quantity for a price. */
export const countedBy = (priceUnit: PriceUnitEnum): GoodsUnitTypeEnum =>
  priceUnit === 'vehicle' ? 'cube' : priceUnit;

/** For example 元/吨. */
export const priceUnitName = (world: World, source: Source, priceUnit: PriceUnitEnum) =>
  `元/${unitNameOf(world, source, countedBy(priceUnit))}`;

/** The text of a bid's price, for example 86.50元/吨. */
export const bidPrice = (world: World, source: Source, price: number) =>
  price.toFixed(2) + priceUnitName(world, source, offerOf(world, source)!.priceUnit);

/** Converts tonnes to the unit of the goods. */
export const fromTonnes = ({ form }: Source, tonnes: number) =>
  Number((tonnes / (toNumber(form.orderDetails.proportion) || 1)).toFixed(4));

interface SourceState {
  status: SourceOrderStatusEnum;
  assignMode: AssignMode;
  unit: GoodsUnitTypeEnum;
  publishQty?: number;
  planQty?: number;
  dispatchQty: number;
  /** Undefined means no limit. */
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
  /** The quantity that drivers can still reserve. `assignableQty` is what the carrier can still dispatch himself. */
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
  // The weight of a reserved car is unknown before the dispatch, so it cannot be subtracted.
  const assignableQty = isByCar ? residueQty : minus(residueQty, scrambleResidueQty);
  return { status, residueQty, scrambleResidueQty, assignableQty };
}

/** Whether drivers can still reserve something. */
export function isOpen(world: World, publication: Publication) {
  const order = world.orders.get(publication.parentId);
  if (order) return stateOfOrder(world, order).scrambleResidueQty > 0;
  const source = world.sources.get(publication.parentId)!;
  return stateOfSource(world, source).status === 'scramble';
}

/** A reservation is closed when nothing is left to transport, but not when only the publication is closed. */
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

/** Whether the driver has got any money for this waybill. */
const isPaid = (world: World, waybill: Waybill) =>
  world.payments.of('waybillId', waybill.id).some(payment => payment.status === 'payed');

export const isRevocable = (world: World, waybill: Waybill) =>
  ['waitAccept', 'goingLoad', 'loadable'].includes(waybill.status) && !isPaid(world, waybill);

export const isSignable = (world: World, waybill: Waybill) =>
  ['goingLoad', 'loadable', 'onRoad', 'arrived'].includes(waybill.status) ||
  returnBillOf(world, waybill)?.status === 'carrierRefused';
