import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../api/BillReview';
import type { CreateOrderInput, SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { SourceOrderImplementWay, SourceOrderTabs } from '../../enums/SharedEnums';

/** A page of the shipper's goods sources, the newest first. */
export const sourcesOf = (
  { search, startTime, endTime, skip, take }: ListQuery,
  way: SourceOrderImplementWay = 'none',
  tab: SourceOrderTabs = 'underway',
) =>
  BillReview.getSourceOrderService().getSourceOrderList(
    search,
    way,
    /* status */ 'none',
    startTime,
    endTime,
    tab,
    /* promoterName */ '',
    /* sourceOrderNo */ undefined,
    /* projectName */ undefined,
    /* shipperName */ undefined,
    skip,
    take,
  );

export const newestSources = async () =>
  (await sourcesOf({ ...ListDateUtils.getDetaultDate('货源'), search: '', skip: 0, take: 20 })).items ?? [];

/** Finds a load that was stored though no answer came: only one that was not known before it was sent proves it. */
export async function findStored(known: SourceOrderRecord[], sent: CreateOrderInput) {
  const { orderDetails, orderDelivery, orderReceiving, assignMode } = sent;
  const isSent = (source: SourceOrderRecord) =>
    source.assignMode === assignMode &&
    source.goodsName === orderDetails.goodsName &&
    source.deliveryName === orderDelivery.name &&
    source.receivingName === orderReceiving.name;
  const found = (await newestSources()).find(
    source => isSent(source) && !known.some(({ id }) => id === source.id),
  );
  return found?.id;
}
