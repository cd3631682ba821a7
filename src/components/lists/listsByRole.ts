import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import type { OrderIdentityEnum } from '../../enums/SharedEnums';

const sides = [
  ['All', '全部', 'none'],
  ['Carrier', '接货单', 'carrier'],
  ['Broker', '发货单', 'shipper'],
] as const;

/** Who ships and carries sees the documents of each side on a tab of their own. */
export const listsByRole = <Row>(
  isDoubleRole: boolean,
  orderIdentity: OrderIdentityEnum,
  listOf: (side: OrderIdentityEnum) => ListSource<Row>,
) =>
  isDoubleRole ? sides.map(([key, title, side]) => ({ key, title, ...listOf(side) })) : listOf(orderIdentity);
