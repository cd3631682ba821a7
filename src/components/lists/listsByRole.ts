import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import type { OrderIdentityEnum } from '../../enums/SharedEnums';

const sides = [
  ['All', '全部', 'none'],
  ['Carrier', '接货单', 'carrier'],
  ['Broker', '发货单', 'shipper'],
] as const;

/** An enterprise that is both shipper and carrier gets one tab for each role. Others get one list without tabs. */
export const listsByRole = <Row>(
  isDoubleRole: boolean,
  orderIdentity: OrderIdentityEnum,
  listOf: (side: OrderIdentityEnum) => ListSource<Row>,
) =>
  isDoubleRole ? sides.map(([key, title, side]) => ({ key, title, ...listOf(side) })) : listOf(orderIdentity);
