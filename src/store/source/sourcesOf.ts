import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../api/BillReview';
import type { SourceOrderImplementWay, SourceOrderTabs } from '../../enums/SharedEnums';
import { named } from '../../model/format/UnitTexts';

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

/** The newest goods source, as a text. */
export async function newestSource() {
  const query = { ...ListDateUtils.withNextMonth('货源'), search: '', skip: 0, take: 1 };
  const [source] = (await sourcesOf(query)).items ?? [];
  return source && named(source.goodsName, source.billCode);
}
