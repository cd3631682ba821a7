import type { SourceOrderForm } from '../../api/bill/SourceOrderServiceProxy';
import { lossUnitOf } from './lossRate';

/** Turns an amount into the text of an input. An empty input was saved as 0. */
const typed = (amount?: number | string) => (Number(amount) ? String(amount) : '');

const storedAs = (value: unknown) => {
  if (typeof value === 'object' && value) return 'id' in value ? value.id : 'value' in value && value.value;
  return Number.isNaN(Number(value)) ? value : Number(value);
};

/** Whether the server stores two values of the form in the same way. Choices have ids, and 45.50 becomes 45.5. */
export const isStoredAlike = (one: unknown, other: unknown) => storedAs(one) === storedAs(other);

/** The values of the form for a saved goods source. */
export function copiedSource(source: SourceOrderForm) {
  const { orderDetails: details = {}, orderRequire: demands = {}, shipperId, projectId } = source;
  const { goodsId, goodsName, goodsCategoryId, goodsCategoryName } = details;
  const { unitName, proportion, goodsUnitId } = source;
  return {
    goods: { id: goodsId, name: goodsName, goodsCategoryId, goodsCategoryName },
    unit: { id: goodsUnitId, unitName, proportion, unitCompany: details.unitType },
    typeCode: details.typeCode ?? '',
    lossRate: typed(details.lossRate),
    lossUnit: lossUnitOf(details.lossUnit_Text),

    shipper: shipperId ? { id: shipperId, enterPriseName: source.shipperName } : undefined,
    project: projectId ? { id: projectId, name: source.projectName } : undefined,
    pattern: { name: source.orderPattern_Text, value: source.orderPattern as string },
    target: { name: source.sourceOrderTrend_Text, value: source.sourceOrderTrend as string },
    mode: { name: source.assignMode_Text, value: source.assignMode as string },
    // For a load to carriers, nobody has chosen it.
    taxType: source.sourceOrderTrend === 'carrierOrder' ? '' : (source.taxValueMode_Text ?? ''),
    isTransportPriceShow: source.isTransportPriceShow ?? true,

    planNumber: typed(details.planQty),
    price: typed(details.price),
    deliverDate: demands.deliveryTime ?? '',
    transitDay: typed(demands.transitDay),
    drivingAge: demands.driveAge ?? 0,
    vehicleAge: demands.carAge ?? 0,
    carType: demands.carType ? { id: demands.carType, name: demands.carTypeName } : undefined,
    carLength: typed(demands.carLength),
    capacity: typed(demands.capacity),
    axisNumber: typed(demands.axisNumber),
    payWay: demands.payWay === 'none' ? '' : (demands.payWay ?? ''),
    remarks: source.comment ?? '',
    file: { id: source.agEnclosureURL ?? '', name: unescape(source.agEnclosureName ?? '') },
  };
}
