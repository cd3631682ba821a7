/*
 * Describes everything about money: balances, bank and oil cards, recharges, withdrawals,
 * settlements and the bills of a payment. Balances are not kept in the wallet or card but
 * calculated from the moves of an account, which is named by a path such as wallet/ or oil/ plus
 * the id. Settlements and bills start from the waybill, and go from there to the goods source, the
 * carrier order if there is one, and the weights noted on the way.
 */
import type { OilCard as OilCardAnswer, OilCardOrder } from '../../../src/api/bill/OilCardServiceProxy';
import type {
  ReceiverAccount,
  SettlementBill,
  WaitPayConsignment,
} from '../../../src/api/bill/SettleAccountServiceProxy';
import type {
  Balance,
  BankCard as BankCardAnswer,
  LedgerEntry,
  RechargeResult,
  WithdrawResult,
} from '../../../src/api/payCenter/WalletServiceProxy';
import type { SettleAccountPayWayEnum } from '../../../src/enums/SharedEnums';
import type { Call } from '../../Service';
import { bankProvinces } from '../../samples/Banks';
import { textOf, type WithoutTexts } from '../../Texts';
import { minus, sum, times } from '../../world/decimals';
import { byPayment, type Entry } from '../../world/ledger';
import { balanceOf } from '../../world/money';
import type { BankCard, OilCard, Payment, Settlement, Trade, Wallet } from '../../world/Records';
import {
  adjustmentOf,
  amountAt,
  carrierFreightOf,
  grossOf,
  type receiversOf,
  stateOfSettlement,
  taxModeOf,
} from '../../world/settlement';
import {
  countedBy,
  dispatcherOf,
  orderOf,
  priceUnitName,
  returnBillOf,
  sourceOf,
  unitNameOf,
} from '../../world/state';
import type { World } from '../../world/World';
import { unitOfWaybill } from '../../world/waybill';
import { describeShipper } from './load';
import { describeTruck, describeTruckLoad } from './waybill';

/** In the sandbox, the whole balance can be withdrawn. */
export function describeBalance(world: World, wallet: Wallet | undefined): Balance {
  // An owner without a wallet is no error and has a balance of 0.
  const balance = wallet ? balanceOf(world, `wallet/${wallet.id}`) : 0;
  return { balance, drowMoney: balance };
}

export function describeBankCard(_call: Call<unknown>, card: BankCard): BankCardAnswer {
  // These three fields stay out of the answer; cardType is only needed to choose the text below.
  const { ownerId, cardType, openedBankNodeName, ...shown } = card;
  return {
    ...shown,
    provName: bankProvinces.find(({ provCode }) => provCode === card.provCode)?.provName,
    pubCardType_Text: textOf('pubCardType', card.pubCardType),
    bankCardType_Text: cardType === 'enterprise' ? '对公账户' : '储蓄卡',
  };
}

export const describeEntry = (_call: Call<unknown>, entry: Entry): LedgerEntry => ({
  ...entry,
  tradeMoney: entry.tradeMoney.toFixed(2),
  transactionStatus_Text: entry.transactionStatus,
  createTime_str: entry.createTime,
});

/** The wallet's balance after a recharge or a withdrawal. */
function balanceAfter(world: World, { id, walletId, time }: Trade) {
  const wallet = `wallet/${walletId}` as const;
  // A trade can have several moves, also between other accounts. The last one that touches this
  // wallet on either side gives the moment for the balance, so later trades don't change the
  // figure. If no move has touched the wallet, the time of the trade is used.
  const moved = world.moves.of('paymentId', id).findLast(({ from, to }) => from === wallet || to === wallet);
  return balanceOf(world, wallet, moved?.time ?? time);
}

/**
 * Amounts are numbers here, but texts with two decimals in describeRecharge, as the two answer
 * types differ. If the card is no longer among the bank cards, the icon is empty.
 */
export const describeWithdrawal = ({ world }: Call<unknown>, trade: Trade): WithdrawResult => ({
  bankName: trade.bankName,
  withdrawMoney: trade.money,
  outTradeNo: trade.outTradeNo,
  createTime: trade.time.replace(' ', 'T'),
  transactionStatus: trade.status,
  icon: world.bankCards.all().find(card => card.cardNumber === trade.cardNumber)?.bankIcon ?? '',
  remark: trade.remark,
  serviceFee: 0,
  balance: balanceAfter(world, trade),
});

export const describeRecharge = ({ world }: Call<unknown>, trade: Trade): RechargeResult => ({
  rechargeMoney: trade.money.toFixed(2),
  serviceFee: 0,
  transactionStatus_Text: trade.status,
  createTime: trade.time,
  bankName: trade.bankName,
  lastNo: trade.cardNumber.slice(-4),
  outTradeNo: trade.outTradeNo,
  balance: balanceAfter(world, trade).toFixed(2),
  remark: trade.remark,
});

/** Quantities are in the unit of the price. */
export function describeSettlement(call: Call<unknown>, settlement: Settlement) {
  const { world } = call;
  const waybill = world.waybills.get(settlement.waybillId)!;
  const source = sourceOf(world, waybill);
  // The price decides the unit: the amounts, the unit name and the choice of the shown figures
  // below all follow from it, not from the unit of the source.
  const unitType = countedBy(waybill.priceUnit);
  const amounts = (['onRoad', 'acceptance'] as const).map(node => amountAt(world, waybill, node));
  // The weights in tonnes at loading and at signature. A waybill that has not reached a node
  // counts 0 for it.
  const [loaded, signed] = (['onRoad', 'acceptance'] as const).map(
    name => waybill.nodes.find(({ node }) => node === name)?.tonNumber ?? 0,
  );
  // More weight at the signature than at loading is not a negative loss: 30 and 30.2 give 0. With
  // 30 and 29.7 the loss is 0.3, and the rate below is per thousand: 0.3 / 30 * 1000 = 10. Nothing
  // loaded gives a rate of 0, which avoids a division by zero.
  const realLossWeight = Math.max(0, minus(loaded, signed));
  const { driverName, carNo } = describeTruck(world, waybill);
  // The two spreads come first, so the fields written out below win. Without a carrier order the
  // shipper has assigned the truck directly.
  return {
    ...describeTruckLoad(call, waybill),
    ...stateOfSettlement(world, settlement),
    unitType,
    unitName: unitNameOf(world, source, unitType),
    consignmentId: waybill.id,
    feeId: settlement.id,
    driverId: waybill.driverId,
    driverName,
    plateNumber: carNo,
    belong: source.belong,
    shipperId: source.ownerId,
    shipperName: describeShipper(world, source).shipperName,
    statusTime: settlement.time,
    insuredStatus: 'uninsured',
    // The sum agreed at the dispatch.
    receivableFee: waybill.total,
    increaseFee: settlement.increaseFee,
    reduceFee: settlement.reduceFee,
    damageFee: settlement.damageFee,
    taxValueMode: taxModeOf(world, waybill),
    isDirectAssign: !orderOf(world, waybill),
    transportPrice: waybill.price,
    transportPriceType: waybill.priceUnit,
    transportPriceType_Text: priceUnitName(world, source, waybill.priceUnit),
    truck_UnitAmount: amounts[0],
    sign_UnitAmount: amounts[1],
    // If the price is per car, the app shows the weight.
    showTruck_Amount: String(unitType === 'cube' ? loaded : amounts[0]),
    showSign_Amount: String(unitType === 'cube' ? signed : amounts[1]),
    realLossRate: loaded ? Number(times(realLossWeight / loaded, 1000).toFixed(2)) : 0,
    realLossWeight,
    deliveryArea: source.form.orderDelivery.areaName.replaceAll('-', ''),
    cardType: 'personal',
  } satisfies WithoutTexts<WaitPayConsignment>;
}

export const describeReceiver = (
  _call: Call<unknown>,
  account: ReturnType<typeof receiversOf>[number],
): ReceiverAccount => ({ ...account, companyName: account.holderName });

/**
 * Only these ways have a text. In a bill, any other one gives an empty text, unless the reason of
 * the payment has a text of its own, which goes first.
 */
const payWays: Partial<Record<SettleAccountPayWayEnum, string>> = {
  balance: '余额支付',
  bankcard: '银行卡支付',
  oilcard: '电子油卡支付',
  offonline: '线下支付',
};

/** Shown in place of the way of payment. */
const purposes: Partial<Record<Payment['reason'], string>> = {
  feeReturn: '服务费退回',
  invoice: '开票支付',
};

/** The bills of a payment: one waybill, or several of one carrier. */
export function describeBills({ world }: Call<unknown>, payment: Payment) {
  // Moves that belong to no waybill produce no bill.
  const moves = world.moves.of('paymentId', payment.id).filter(({ waybillId }) => waybillId);
  // Several moves can belong to the same waybill, so the Set keeps one bill for each, in the order
  // in which the waybills first appear.
  const waybills = [...new Set(moves.map(({ waybillId }) => waybillId!))].map(id => world.waybills.get(id)!);
  // The truck was cancelled, so nothing has to be paid.
  const isCancelled = payment.status === 'none';
  return waybills.map(waybill => {
    const source = sourceOf(world, waybill);
    // Set only when the payment is the freight for a carrier. It then supplies price and price
    // unit in place of the waybill, whose own price is a different agreement.
    const order = payment.reason === 'carrierFreight' ? orderOf(world, waybill) : undefined;
    // The settlement belongs to the waybill's own price, so it is not consulted for a carrier's
    // freight. Such a bill has no state and no adjustment.
    const [settlement] = order ? [] : world.settlements.of('waybillId', waybill.id);
    const state = settlement && stateOfSettlement(world, settlement);
    // A payment to a carrier can cover several waybills, so each bill gets the freight of its own
    // waybill. Otherwise, the bill shows the money of the payment plus its fee.
    const paid = order ? carrierFreightOf(world, waybill) : sum([payment.money, payment.fee]);
    // Before there is a settlement, the agreed total stands for the real fee: with 5000 agreed and
    // 1000 prepaid, 4000 remains to be paid. A carrier's freight counts as paid in full, so
    // nothing remains.
    const { realFee, alreadyPayMoney } = state ?? {
      realFee: order ? paid : waybill.total,
      alreadyPayMoney: paid,
    };
    const { driverName, carNo } = describeTruck(world, waybill);
    const signed = waybill.nodes.find(({ node }) => node === 'acceptance');
    // Goods in other units have no weight until the signature.
    const planned = unitOfWaybill(world, waybill) === 'ton' ? waybill.planQty : undefined;
    // The open amount is calculated from the fee without tax and never falls below 0. The tax is
    // added to realFee only once the settlement is paid.
    return {
      settleAccountNo: payment.billCode,
      receiptTime: returnBillOf(world, waybill)?.lastModificationTime ?? '',
      provideCompanyName: source.form.orderDelivery.name,
      receivingCompanyName: source.form.orderReceiving.name,
      goodsName: source.form.orderDetails.goodsName,
      truck_NetWeight: signed?.tonNumber ?? planned,
      transportPrice: (order ?? waybill).price,
      transportPriceType: (order ?? waybill).priceUnit,
      transportPriceType_Text: priceUnitName(world, source, (order ?? waybill).priceUnit),
      mileage: source.form.receivingDistance,
      nonPayMoney: isCancelled ? 0 : Math.max(0, minus(realFee, alreadyPayMoney)),
      alreadyPayMoney,
      realFee: state?.payStatus === 'payed' ? sum([realFee, state.taxMoney]) : realFee,
      currentPayMoney: paid,
      payWay_Text: purposes[payment.reason] ?? payWays[payment.payWay] ?? '',
      payStatus: payment.status,
      settlAccontStatus: isCancelled ? 'cancled' : 'normal',
      driverName,
      plateNumber: carNo,
      isAdjustment: !!settlement && adjustmentOf(settlement) !== 0,
      beforAdjustmentMoney: state ? grossOf(world, waybill, state.calculateFeeType) : realFee,
      adjustmentRemark: settlement?.remark ?? '',
    } satisfies Omit<WithoutTexts<SettlementBill>, 'payWay'> & { payWay_Text: string };
  });
}

export function describeOilCard({ world }: Call<unknown>, card: OilCard): OilCardAnswer {
  // The password and the owner's id are taken out before the rest of the card is copied into the
  // answer.
  const { ownerId, password, ...shown } = card;
  // The card has a single account, so the total and the card balance are the same figure.
  const balance = balanceOf(world, `oil/${card.id}`);
  return { ...shown, totalBalance: balance, cardBalance: balance };
}

/** All recharges and payments of an oil card, newest first. */
export function oilOrdersOf(world: World, { id }: OilCard): OilCardOrder[] {
  // The ledger is read twice: payments out of the card are uses, those into it are recharges. Each
  // payment becomes at most one entry on a side.
  const orders = (['from', 'to'] as const).flatMap(side =>
    byPayment(world, `oil/${id}`, side).flatMap(([payment, moves]): OilCardOrder[] => {
      const isUsed = side === 'from';
      // A returned prepayment is part of the entry of that prepayment.
      if (!isUsed && payment.reason === 'prepayment') return [];
      // A payment with this status was undone. The use stays in the list, marked as cancelled, in
      // place of a second entry for the money that came back.
      const isBack = payment.status === 'none';
      // The moves of a payment are added up, so 300 and 200 appear as one entry of 500 with the
      // time of the first move.
      return [
        {
          depositWay: isUsed ? 'payOilCard' : 'platformTransfer',
          transferAmount: sum(moves.map(move => move.money)),
          transactionStatus: isUsed ? (isBack ? 'paymentCancel' : 'paymentSuccess') : 'transferSuccess',
          status_Text: isBack ? '已退回' : '操作成功',
          transferSerialNum: payment.billCode,
          tradeTime: moves[0].time,
        },
      ];
    }),
  );
  // Times are compared as text, which gives the right order only while they all have the same
  // format with the largest unit first. The sort changes just the new list, not the ledger.
  return orders.sort((a, b) => b.tradeTime.localeCompare(a.tradeTime));
}

/** Whether an enterprise has paid or received this payment, or has dispatched its truck. */
export const isPartOf = (world: World, { payerId, receiverId, waybillId }: Payment, enterpriseId: string) => {
  // A payment without a waybill can only belong to its payer and receiver. With one, the
  // enterprise that sent the truck has a part in it too, even if the money passes between two
  // others.
  const waybill = waybillId ? world.waybills.get(waybillId) : undefined;
  return (
    [payerId, receiverId].includes(enterpriseId) ||
    (!!waybill && dispatcherOf(world, waybill) === enterpriseId)
  );
};
