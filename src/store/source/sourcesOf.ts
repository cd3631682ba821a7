import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../api/BillReview';
import type { SourceOrderInput, SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import type { SourceOrderImplementWay, SourceOrderTabs } from '../../enums/SharedEnums';
import type { Seen } from '../../model/actions/Seen';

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

/** A load like the one that was sent without an answer, and not known before, may be that one or a colleague's. */
export function seenLike(known: SourceOrderRecord[], sent: SourceOrderInput): Seen<SourceOrderRecord[]> {
  const { orderDetails, orderDelivery, orderReceiving, assignMode } = sent;
  const isLike = (source: SourceOrderRecord) =>
    source.assignMode === assignMode &&
    source.goodsName === orderDetails.goodsName &&
    source.deliveryName === orderDelivery.name &&
    source.receivingName === orderReceiving.name;
  return {
    record: [],
    read: async () =>
      (await newestSources()).filter(source => isLike(source) && !known.some(({ id }) => id === source.id)),
    differs: ([{ goodsName, billCode }]) => ({
      content: `刚刚已创建一单${goodsName}（${billCode}），是否再创建一单？`,
    }),
  };
}
