import { BillReview } from '../../../api/BillReview';
import type { WaitPayConsignment } from '../../../api/bill/SettleAccountServiceProxy';
import { TabListComponent } from '../../../components/lists/TabListComponent';
import type { TabRoute } from '../../../components/lists/TabPages';
import type { PayStatusEnum } from '../../../enums/SharedEnums';
import { SettlementItem } from './SettlementItem';

const listOf = (key: string, title: string, payStatus: PayStatusEnum): TabRoute<WaitPayConsignment> => ({
  key,
  title,
  placeholder: '请输入司机/车牌/地址进行搜索',
  onFetch: ({ skip, take, search, startTime, endTime }) =>
    BillReview.getSettleAccountService().getWaitPayConsignmentList(
      payStatus,
      search,
      startTime,
      endTime,
      skip,
      take,
    ),
  rowKey: ({ feeId }) => feeId,
  partsOf: ({ canPay }) => String(!!canPay),
  renderItem: (item, { refresh }) => (
    <SettlementItem
      item={item}
      update={now => refresh(now === 'paid' && payStatus === 'pay' ? 'gone' : now && { canPay: false })}
    />
  ),
});

const routes = [
  listOf('all', '全部', 'none'),
  listOf('wait', '待支付', 'pay'),
  listOf('finish', '已支付', 'payed'),
];

/** The freights of drivers: all, unpaid and paid. */
export const SettlementTab = () => <TabListComponent tabTitle="单车结算" routes={routes} inputDate="半年" />;
