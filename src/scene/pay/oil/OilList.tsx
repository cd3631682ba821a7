import { daysInMonth } from 'qmt-app-basic-module/src/dateWheel';
import type { ImageSourcePropType } from 'react-native';
import { BillReview } from '../../../api/BillReview';
import type { OilCardOrder } from '../../../api/bill/OilCardServiceProxy';
import { ThemeColors } from '../../../components/ThemeColors';
import type { OilCardDepositWay, OilCardTransferStatus } from '../../../enums/SharedEnums';
import { sum } from '../../../model/format/arithmetic';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { whole } from '../../../model/format/UnitTexts';
import { LedgerRow } from '../ledger/LedgerRow';
import { MonthLedger } from '../ledger/MonthLedger';
import { PayImages } from '../PayImages';

const { color } = ThemeColors;

const { formatMoneyNumber: money } = NumberFormatRules;

const kinds: [title: string, way: OilCardDepositWay, total: string][] = [
  ['充值', 'platformTransfer', '收入'],
  ['支出', 'payOilCard', '支出'],
];

const stateColors: Partial<Record<OilCardTransferStatus, string>> = {
  planning: color.main_color,
  transfering: color.main_color,
  paymentFailed: color.notice,
  transferFailed: color.notice,
};

/** The texts and icons of the entries. The platform's own text is always "操作成功". */
const looks: Partial<Record<OilCardDepositWay, { name: string; icon: ImageSourcePropType; done: string }>> = {
  platformTransfer: { name: '充值', icon: PayImages.balance_recharge, done: '充值成功' },
  payOilCard: { name: '支出', icon: PayImages.zhi_icon, done: '支付成功' },
};

function renderOrder({ depositWay, transferAmount, transactionStatus, ...order }: OilCardOrder) {
  const look = looks[depositWay];
  const isIn = depositWay === 'platformTransfer';
  return (
    <LedgerRow
      icon={look?.icon}
      name={look?.name ?? '充值'}
      order={whole`流水号:${order.transferSerialNum}`}
      time={order.tradeTime}
      amount={transferAmount == null ? '' : `${isIn ? '+' : '-'}${money(transferAmount)}`}
      amountColor={isIn ? color.main_color : color.text_routine_color}
      state={look && (order.status_Text === '操作成功' ? look.done : order.status_Text)}
      stateColor={stateColors[transactionStatus] ?? color.text_four_auxiliary_color}
    />
  );
}

/** The ledger of an oil card. */
export const OilList = ({ cardNum }: { cardNum: string }) => (
  <MonthLedger<OilCardOrder, object>
    title="油卡明细"
    types={kinds.map(([title]) => title)}
    // The whole month comes in one answer.
    pageSize={100_000}
    onFetch={({ skip, take, month: [year, month], type }) =>
      BillReview.getOilCardService().getMyOilCardOrderList(
        kinds[type][1],
        /* depositChannel */ 'none',
        /* status */ 'none',
        `${year}-${month}-01`,
        `${year}-${month}-${daysInMonth(year, month)}`,
        cardNum,
        skip,
        take,
      )
    }
    sumsOf={({ items }, type) => [
      `${kinds[type][2]}¥${money(sum(0, ...(items ?? []).map(({ transferAmount }) => transferAmount || 0)))}`,
    ]}
    rowKey={({ transferSerialNum }) => transferSerialNum}
    renderItem={renderOrder}
  />
);
