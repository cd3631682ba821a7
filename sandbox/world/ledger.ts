/*
 * Builds the ledger of a wallet from the recorded moves of money. Nothing is stored here: a call
 * groups the wallet's moves by payment, adds its recharges and withdrawals, and sorts the entries
 * by time. Outgoing money is negative and incoming money positive, and the monthly totals rely on
 * that sign. A failed trade stays in the list with its amount, so the totals have to skip it.
 */
import type { LedgerEntry } from '../../src/api/payCenter/WalletServiceProxy';
import type { BalanceTradeTypeEnum, DataSourceTypeEnum } from '../../src/enums/SharedEnums';
import { minus, sum } from './decimals';
import type { Move, Payment, Purse, Trade } from './Records';
import type { World } from './World';

/** An entry of the ledger without its texts. */
export type Entry = Omit<LedgerEntry, 'transactionStatus_Text' | 'createTime_str' | 'tradeMoney'> & {
  tradeMoney: number;
};

const sources: Record<Payment['reason'], DataSourceTypeEnum> = {
  prepayment: '预付支付',
  freight: '结算支付',
  feeReturn: '结算支付',
  carrierFreight: '结算支付',
  invoice: '开票支付',
  topUp: '充值',
};

/**
 * An id of neither an enterprise nor a driver gives the name of the first operator. Returned
 * prepayments use this to name the platform.
 */
const nameOf = (world: World, id: string) =>
  (world.enterprises.get(id) ?? world.drivers.get(id))?.name ?? world.settings.operators[0].name;

/** The moves of money from or to a purse, grouped by payment. */
export function byPayment(world: World, purse: Purse, side: 'from' | 'to') {
  const sums = new Map<Payment, Move[]>();
  for (const move of world.moves.of(side, purse)) {
    const payment = world.payments.get(move.paymentId);
    // A move without a payment record is skipped. Recharges and withdrawals enter the ledger
    // through the trades instead.
    if (payment) sums.set(payment, [...(sums.get(payment) ?? []), move]);
  }
  return [...sums];
}

function entryOfTrade(world: World, ownerId: string, trade: Trade): Entry {
  const isIn = trade.kind === 'recharge';
  return {
    id: trade.id,
    dataSourceType: isIn ? '充值' : '提现',
    tradeType: trade.kind,
    transactionStatus: trade.status,
    payerName: isIn ? trade.bankName : nameOf(world, ownerId),
    receiverName: isIn ? nameOf(world, ownerId) : trade.bankName,
    dataSourceTitle: trade.outTradeNo,
    dataSourceId: trade.id,
    outTradeNo: trade.outTradeNo,
    createTime: trade.time,
    tradeMoney: isIn ? trade.money : -trade.money,
  };
}

/** The ledger of these wallets, newest first. */
export const ledgerOf = (world: World, ...walletIds: string[]) =>
  walletIds
    .flatMap(id => entriesOf(world, id))
    .reverse()
    .sort((a, b) => b.createTime.localeCompare(a.createTime));

/** One entry for each payment, recharge and withdrawal, even if it has several moves of money. */
function entriesOf(world: World, walletId: string): Entry[] {
  const purse = `wallet/${walletId}` as const;
  const { ownerId } = world.wallets.get(walletId)!;
  const paid = (['from', 'to'] as const).flatMap(side =>
    byPayment(world, purse, side).map(([payment, moves]): Entry => {
      const isOut = side === 'from';
      // Freight of 1000 and a service fee of 63.83 in one payment become one entry of 1063.83.
      const money = sum(moves.map(move => move.money));
      // A returned prepayment comes from the platform, which has held it.
      const isReturned = !isOut && payment.payerId === ownerId;
      // One payment can take money from a wallet and also return some to it. The suffix keeps the
      // ids of these two entries apart.
      return {
        id: isOut ? payment.id : `${payment.id}-in`,
        dataSourceType: sources[payment.reason],
        tradeType: isOut ? 'moneyOut' : 'moneyIn',
        transactionStatus: payment.status === 'paying' ? '处理中' : '成功',
        payerName: nameOf(world, isReturned ? '' : payment.payerId),
        receiverName: nameOf(world, isReturned ? ownerId : payment.receiverId),
        dataSourceTitle: payment.billCode,
        dataSourceId: payment.id,
        outTradeNo: payment.billCode,
        createTime: moves[0].time,
        tradeMoney: isOut ? -money : money,
      };
    }),
  );
  const trades = world.trades.of('walletId', walletId).map(trade => entryOfTrade(world, ownerId, trade));
  // This order counts for equal times: ledgerOf reverses the list before its stable sort, so
  // payments then stand before trades.
  return [...trades, ...paid];
}

/** The entries of one month, such as "2026-3" or "2026-03". The totals leave out failed entries. */
export function monthOf(entries: Entry[], month: string, tradeType: BalanceTradeTypeEnum = 'none') {
  const [year, number = ''] = month.split('-');
  // "2026-3" becomes the prefix "2026-03". Without a month, the prefix ends in "00" and fits no
  // date.
  const inMonth = entries.filter(entry => entry.createTime.startsWith(`${year}-${number.padStart(2, '0')}`));
  // Taken before the filter by trade type, so the totals cover the whole month whatever type is
  // asked for. OutMoney is zero or negative.
  const done = inMonth.filter(entry => entry.transactionStatus !== '失败').map(entry => entry.tradeMoney);
  return {
    entries: inMonth.filter(entry => tradeType === 'none' || entry.tradeType === tradeType),
    InMoney: sum(done.filter(money => money > 0)),
    OutMoney: minus(0, ...done.filter(money => money < 0).map(money => -money)),
  };
}
