import { useState } from 'react';
import { PayCenter } from '../../../api/PayCenter';
import type { Ledger, LedgerEntry } from '../../../api/payCenter/WalletServiceProxy';
import { ThemeColors } from '../../../components/ThemeColors';
import type { BalanceTradeTypeEnum, ETransactionStatus } from '../../../enums/SharedEnums';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { whole, withUnit } from '../../../model/format/UnitTexts';
import { Router } from '../../../platform/Router';
import { PayCenterRouter } from '../../../store/pay/PayCenterRouter';
import { LedgerRow } from '../ledger/LedgerRow';
import { MonthLedger } from '../ledger/MonthLedger';
import { PayImages } from '../PayImages';

const { color } = ThemeColors;

const { formatMoneyNumber: money } = NumberFormatRules;

const types: [title: string, type: BalanceTradeTypeEnum][] = [
  ['全部', 'none'],
  ['充值', 'recharge'],
  ['提现', 'withdraw'],
  ['余额收款', 'moneyIn'],
  ['余额付款', 'moneyOut'],
];

const stateColors: Partial<Record<ETransactionStatus, string>> = {
  成功: color.main_color,
  失败: color.notice,
};

/** The icon, texts and press handler of an entry. They depend on the kind of payment. */
function kindOf(entry: LedgerEntry) {
  const { id, dataSourceType, tradeType, payerName, receiverName, dataSourceTitle } = entry;
  const state = { state: entry.transactionStatus_Text };
  const openBills = (title: string) => () => Router.push('BillReceivablesDetails', { title, item: entry });
  if (dataSourceType === '充值')
    return {
      ...state,
      icon: PayImages.balance_recharge,
      name: '充值',
      sign: '+',
      onPress: () => Router.push('RechargeDetail', { title: '充值详情', id }),
    };
  if (dataSourceType === '提现')
    return {
      ...state,
      icon: PayImages.balance_withdraw,
      name: '提现',
      onPress: () => Router.push('BalanceCashDetail', { orderNumber: id }),
    };
  if (tradeType === 'moneyIn')
    return {
      icon: PayImages.shou_icon,
      name: payerName,
      order: whole`支付单:${dataSourceTitle}`,
      sign: '+',
      onPress: openBills('收款详情'),
    };
  if (tradeType === 'moneyOut')
    return { icon: PayImages.zhi_icon, name: receiverName, onPress: openBills('付款详情') };
  return { name: '充值', onPress: openBills('') };
}

function renderEntry(entry: LedgerEntry) {
  const { sign = '', ...kind } = kindOf(entry);
  return (
    <LedgerRow
      {...kind}
      time={entry.createTime}
      amount={withUnit(entry.tradeMoney, '') && `${sign}${entry.tradeMoney}`}
      stateColor={stateColors[entry.transactionStatus] ?? color.text_four_auxiliary_color}
    />
  );
}

/** The ledger of the wallet. */
export function BalanceList() {
  const [offered] = useState(() =>
    types.filter(([, type]) => type !== 'recharge' || PayCenterRouter.isSupportCharge()),
  );
  return (
    <MonthLedger<LedgerEntry, Pick<Ledger, 'totalInfo'>>
      title="余额明细"
      types={offered.map(([title]) => title)}
      pageSize={20}
      onFetch={async ({ skip, take, month, type }) => {
        const ledger = await PayCenter.getWalletService().getPaymentList(
          month.join('-'),
          offered[type][1],
          skip,
          take,
        );
        // Without the totals, the answer is incomplete: show an error.
        if (!ledger.totalInfo) throw new TypeError('A ledger has no sums');
        return ledger;
      }}
      sumsOf={({ totalInfo: { InMoney, OutMoney } }) => [
        `支出¥${money(Math.abs(Number(OutMoney ?? 0)))}`,
        `收入¥${money(InMoney || 0)}`,
      ]}
      renderItem={renderEntry}
    />
  );
}
