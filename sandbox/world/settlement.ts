/*
 * Works out what drivers and carriers are owed for waybills and records the payments. The state of
 * a settlement is not stored but derived from its payments on each call, so changing a payment's
 * status is enough to change it. Paying a driver compares the caller's figures with fresh ones,
 * then either moves the money at once or leaves a payment in status paying for the platform to
 * carry out or refuse. Carriers are paid for several waybills of an order together, and the moves
 * show which waybills are settled.
 */
import Big from 'big.js';
import type { ConsignmentPayInput, ReceiverAccount } from '../../src/api/bill/SettleAccountServiceProxy';
import type {
  BalanceTypeEnum,
  PayStatusEnum,
  PriceUnitEnum,
  SettleAccountPayWayEnum,
  TaxValueMode,
} from '../../src/enums/SharedEnums';
import { minus, sum, times, toCents, toNumber } from './decimals';
import { checkBalance, move, notePayment } from './money';
import type { Move, Payment, Settlement, Waybill } from './Records';
import { found, notAllowed, outOfTurn, Refusal } from './Refusal';
import type { Caller } from './rights';
import { fromTonnes, orderOf, returnBillOf, sourceOf, trucksOf } from './state';
import type { World } from './World';
import { purseOf, walletOf } from './wallet';
import { sentWaybill, unitOfWaybill } from './waybill';

/** The loaded or the signed quantity, in the unit of the price. */
export function amountAt(
  world: World,
  waybill: Waybill,
  node: 'onRoad' | 'acceptance',
  { priceUnit }: { priceUnit: PriceUnitEnum } = waybill,
) {
  // A node that has not been reached gives 0, and this comes before the vehicle case. So a price
  // per vehicle also yields nothing until the node is recorded, and 1 afterwards.
  const record = waybill.nodes.find(each => each.node === node);
  if (!record) return 0;
  if (priceUnit === 'vehicle') return 1;
  // The choice depends on the unit of the waybill, not on priceUnit. For cubes the recorded tonnes
  // are converted by means of the source.
  return unitOfWaybill(world, waybill) === 'cube'
    ? fromTonnes(sourceOf(world, waybill), record.tonNumber)
    : record.unitAmount;
}

/** All payments to the driver of a waybill, also those on their way. */
const paymentsTo = (world: World, { id }: Waybill) =>
  world.payments.of('waybillId', id).filter(({ reason }) => reason === 'prepayment' || reason === 'freight');

/** Only for a load without a carrier can the price include the service fee. */
export const taxModeOf = (world: World, waybill: Waybill): TaxValueMode =>
  orderOf(world, waybill) ? 'noTax' : sourceOf(world, waybill).form.taxValueMode;

/**
 * Pricing takes the total stored on the waybill; load and sign multiply the price by the loaded or
 * the signed quantity. At a price of 50 and 30 signed units, sign gives 1500. Other modes give 0.
 */
export function grossOf(world: World, waybill: Waybill, mode: BalanceTypeEnum) {
  if (mode === 'pricing') return waybill.total;
  if (mode !== 'load' && mode !== 'sign') return 0;
  return times(waybill.price, amountAt(world, waybill, mode === 'load' ? 'onRoad' : 'acceptance'));
}

/** The service fee for a sum that does not include it. */
function feeOn(world: World, net: number) {
  const { rate, calculation } = world.settings.tax;
  const part = new Big(rate).div(100);
  const fee = new Big(net).times(part);
  return toCents((calculation === 'TaxFees' ? fee : fee.div(new Big(1).minus(part))).toNumber());
}

/** The driver's pay: the price without the service fee, then plus and minus the adjustments. */
function netOf(world: World, settlement: Settlement, mode: BalanceTypeEnum, withFee: boolean) {
  const waybill = world.waybills.get(settlement.waybillId)!;
  const { rate, calculation } = world.settings.tax;
  const part = withFee && taxModeOf(world, waybill) === 'haveTax' ? new Big(rate).div(100) : new Big(0);
  const gross = new Big(grossOf(world, waybill, mode));
  const freight = calculation === 'TaxFees' ? gross.div(part.plus(1)) : gross.times(new Big(1).minus(part));
  // Adjustments are added after the fee is taken out, so they count in full. A freight of 1000
  // with a reduction of 50 gives 950. Rounding comes last, once for the whole sum.
  return toCents(freight.plus(adjustmentOf(settlement)).toNumber());
}

/**
 * The result can be negative. An increase of 100, a reduction of 30 and damage of 20 give 50.
 */
export const adjustmentOf = ({ increaseFee, reduceFee, damageFee }: Settlement) =>
  minus(increaseFee, reduceFee, damageFee);

interface SettlementState {
  /** That of the last payment. */
  calculateFeeType: BalanceTypeEnum;
  /** The driver's pay with the service fee. After the last payment, without it. */
  realFee: number;
  /**
   * Prepayments and freight that are payed. Payments still under way or failed do not count.
   */
  alreadyPayMoney: number;
  /** The service fee that is part of the price. */
  taxMoney: number;
  /**
   * Derived on each call. To change it, change the payments.
   */
  payStatus: PayStatusEnum;
  /**
   * True for pay and payFail, so a failed payment can be tried again, while one under way blocks
   * the next.
   */
  canPay: boolean;
}

export function stateOfSettlement(world: World, settlement: Settlement): SettlementState {
  const waybill = world.waybills.get(settlement.waybillId)!;
  const payments = paymentsTo(world, waybill);
  // The last freight payment that did not fail fixes the mode and the receivable sum. Before there
  // is one, the price unit picks the mode: the agreed total for a vehicle price, otherwise the
  // signed quantity.
  const said = payments.findLast(({ reason, status }) => reason === 'freight' && status !== 'payFail');
  const calculateFeeType = said?.calculateFeeType ?? (waybill.priceUnit === 'vehicle' ? 'pricing' : 'sign');
  const hasFee = taxModeOf(world, waybill) === 'haveTax';
  const net = said?.receivableFee ?? netOf(world, settlement, calculateFeeType, hasFee);
  const taxMoney = hasFee ? feeOn(world, net) : 0;
  const alreadyPayMoney = sum(payments.filter(({ status }) => status === 'payed').map(({ money }) => money));
  // A net sum of zero or less counts as paid without any payment. Prepayments count here too, so
  // they can cover the whole sum.
  const isPaid = net <= alreadyPayMoney;
  // With a net of 940 and a fee of 60, realFee is 1000 while something is open, and 940 once all
  // is paid.
  const realFee = isPaid ? net : sum([net, taxMoney]);

  let payStatus: PayStatusEnum = 'pay';
  // The order of these cases matters. A payment under way wins over everything, a covered sum wins
  // over a failure, and a failure shows only if it is the latest payment.
  if (payments.some(({ status }) => status === 'paying')) payStatus = 'paying';
  else if (isPaid) payStatus = 'payed';
  else if (payments.at(-1)?.status === 'payFail') payStatus = 'payFail';
  const canPay = payStatus === 'pay' || payStatus === 'payFail';
  return { calculateFeeType, realFee, alreadyPayMoney, taxMoney, payStatus, canPay };
}

/** The fields of a payment for the whole remaining sum, or for a part of it. */
export function dueOf(world: World, settlement: Settlement, part?: number) {
  const { calculateFeeType, alreadyPayMoney } = stateOfSettlement(world, settlement);
  const isContainTax = taxModeOf(world, world.waybills.get(settlement.waybillId)!) === 'haveTax';
  const receivableFee = netOf(world, settlement, calculateFeeType, isContainTax);
  const payMoney = part ?? minus(receivableFee, alreadyPayMoney);
  // The fee covers the sum paid so far plus this payment. With 400 paid and 600 due, it is worked
  // out on 1000, not on 600.
  const taxMoney = isContainTax ? feeOn(world, sum([payMoney, alreadyPayMoney])) : 0;
  return { calculateFeeType, isContainTax, receivableFee, payMoney, taxMoney };
}

/** The accounts to which a driver can be paid: his own and his captain's. The first one is the default. */
export function receiversOf(
  world: World,
  driverId: string,
  payWay: SettleAccountPayWayEnum,
): Omit<ReceiverAccount, 'companyName'>[] {
  const driver = found(world.drivers.get(driverId));
  const captain = driver.captainId ? world.drivers.get(driver.captainId) : undefined;
  // The driver comes before his captain, which makes his own first account the default. If he has
  // no account of this kind, the captain's first one takes that place.
  const accounts = [driver, ...(captain ? [captain] : [])].flatMap(({ id, name, phone }) => {
    const holder = { receiverId: id, holderName: name, phone, openedBankNodeName: '' };
    if (payWay === 'bankcard')
      return world.bankCards.of('ownerId', id).map(({ id, cardNumber, openedBankNodeName }) => ({
        ...holder,
        bankId: id,
        cardNumber,
        openedBankNodeName,
      }));
    if (payWay === 'oilcard')
      return world.oilCards.of('ownerId', id).map(card => ({
        ...holder,
        bankId: card.id,
        cardNumber: card.cardNum,
        openedBankNodeName: card.agentName,
      }));
    // Every other way of payment is treated as one that needs a wallet.
    return world.wallets.of('ownerId', id).map(wallet => ({ ...holder, bankId: wallet.id }));
  });
  return accounts.map((account, at) => ({
    ...account,
    cardType: 'personal',
    isDriverCaptainWallet: account.receiverId !== driverId,
    isBelongtoDriver: account.receiverId === driverId,
    isDefaultReceiver: at === 0,
  }));
}

function receiverOf(world: World, { driverId }: Waybill, input: ConsignmentPayInput) {
  const { payWay, realReceiverId = driverId, reveiverCardId } = input;
  // Money paid outside needs no account, so none is looked up. The default for realReceiverId
  // covers only undefined, and the fallback here also covers an empty string.
  if (payWay === 'offonline') return { receiverId: realReceiverId || driverId, to: 'outside' as const };
  // Searching the list of receiversOf limits payment to the driver and his captain. Without a card
  // id the receiver's first account is taken.
  const account = receiversOf(world, driverId, payWay).find(
    ({ receiverId, bankId }) =>
      receiverId === (realReceiverId || driverId) && (!reveiverCardId || bankId === reveiverCardId),
  );
  if (!account) throw new Refusal('收款账户不存在');
  const kinds = { bankcard: 'card', oilcard: 'oil' } as Partial<
    Record<SettleAccountPayWayEnum, 'card' | 'oil'>
  >;
  return { receiverId: account.receiverId, to: `${kinds[payWay] ?? 'wallet'}/${account.bankId}` as const };
}

/** The last payment of a service fee for a waybill. */
const feeOf = (world: World, { id }: Waybill) =>
  world.moves.of('waybillId', id).findLast(({ reason, to }) => reason === 'fee' && to === 'platform');

/**
 * The source of the old fee becomes the target here, so the money goes back to the purse that paid
 * it, even if the new payment uses another one. The reason feeReturn keeps this record out of
 * paymentsTo, so it does not count as driver's pay.
 */
function returnFee(world: World, { waybillId, payerId }: Payment, { from: to, money }: Move) {
  const due = { reason: 'feeReturn', waybillId, payerId: '', receiverId: payerId, to, money } as const;
  const { id: paymentId } = notePayment(world, due);
  move(world, { from: 'platform', to, money, reason: 'fee', paymentId });
}

/** Pays the driver of a waybill, completely or in part. */
export function pay(world: World, caller: Caller, input: ConsignmentPayInput): Payment {
  const settlement = found(world.settlements.get(input.feeId));
  const waybill = sentWaybill(world, caller, settlement.waybillId);
  if (!caller.rights.has('ConsignmentIndexForOrder')) throw notAllowed();
  const { canPay, alreadyPayMoney } = stateOfSettlement(world, settlement);
  if (!canPay) throw outOfTurn();

  const { calculateFeeType, payWay, payMoney, receivableFee, isContainTax = false, remark = '' } = input;
  const containsFee = taxModeOf(world, waybill) === 'haveTax';
  if (isContainTax && orderOf(world, waybill)) throw new Refusal('非直发运单不允许操作服务费！');
  // The caller can add a fee where the price does not include one. In that case netOf leaves the
  // freight unreduced and the fee comes on top.
  const withFee = isContainTax || containsFee;
  // Allows a difference of one cent, which rounding on the two sides can cause.
  const isNear = (value: number, given: unknown) => Math.abs(minus(value, toNumber(given))) <= 0.01;
  if (!isNear(netOf(world, settlement, calculateFeeType, withFee), receivableFee))
    throw new Refusal('应付运费已变更，请刷新后重试');
  // Written as a negation so that NaN is refused too. The last condition refuses fractions of a
  // cent.
  if (!(payMoney > 0) || payMoney > minus(receivableFee, alreadyPayMoney) || toCents(payMoney) !== payMoney)
    throw new Refusal('实付运费不能超过剩余应付运费');
  const wholeFee = withFee ? feeOn(world, sum([payMoney, alreadyPayMoney])) : 0;
  if (!isNear(wholeFee, input.taxMoney)) throw new Refusal('服务费已变更，请刷新后重试');

  const { receiverId, to } = receiverOf(world, waybill, input);
  // A bank card is always paid through the platform, whatever the input says.
  const isNeedPlatformHelpPay = payWay === 'bankcard' || input.isNeedPlatformHelpPay;
  const belong = sourceOf(world, waybill).belong;
  const from = isNeedPlatformHelpPay ? 'platform' : purseOf(world, caller.enterpriseId, payWay, belong);
  if (!from) throw new Refusal('付款账户未开通');
  // The fee of each payment is for the whole sum paid so far. So the fee of the last payment is returned.
  const fee = toNumber(input.taxMoney);
  // Looked up before the new fee is moved, as feeOf would otherwise find the new one.
  const replaced = fee ? feeOf(world, waybill) : undefined;
  // The old fee lowers the need only if it returns to the same purse. At a rate of 6 with TaxFees,
  // after 400 with a fee of 24, a payment of 600 has a fee of 60 and needs 600 + 60 − 24 = 636.
  checkBalance(world, from, minus(sum([payMoney, fee]), replaced?.from === from ? replaced.money : 0));

  const payment = notePayment(world, {
    reason: 'freight',
    waybillId: waybill.id,
    payerId: caller.enterpriseId,
    receiverId,
    to,
    money: payMoney,
    fee,
    calculateFeeType,
    receivableFee,
    payWay,
    isNeedPlatformHelpPay,
    status: isNeedPlatformHelpPay ? 'paying' : 'payed',
    remark,
  });
  // No money moves yet. The payment stays in status paying, which blocks further payments until
  // payAsPlatform or refuseAsPlatform ends it.
  if (isNeedPlatformHelpPay) return payment;
  const paymentId = payment.id;
  // The old fee returns first because the balance check has already counted on it.
  if (replaced) returnFee(world, payment, replaced);
  move(world, { from, to, money: payMoney, reason: 'freight', paymentId });
  if (fee) move(world, { from, to: 'platform', money: fee, reason: 'fee', paymentId });
  return payment;
}

/** The sum that a driver got this month by one way of payment. */
export function proceedsOf(world: World, driverId: string, payWay: SettleAccountPayWayEnum) {
  // Compares the first seven characters of the times, which are the year and month in a text of
  // the form YYYY-MM-DD.
  const isOfMonth = ({ time }: Payment) => time.slice(0, 7) === world.now().slice(0, 7);
  const payments = world.waybills
    .of('driverId', driverId)
    .flatMap(waybill => paymentsTo(world, waybill))
    .filter(payment => payment.status === 'payed' && payment.payWay === payWay && isOfMonth(payment));
  return sum(payments.map(({ money }) => money));
}

/**
 * Finds the oldest waiting payment in the order of the store, whether prepayment or freight.
 */
const waitingOf = (world: World, waybill: Waybill) =>
  paymentsTo(world, waybill).find(each => each.isNeedPlatformHelpPay && each.status === 'paying');

/** The platform pays a driver, as the enterprise has asked it to do. */
export function payAsPlatform(world: World, waybill: Waybill) {
  const payment = waitingOf(world, waybill);
  if (!payment) throw outOfTurn();
  // The status alone makes the settlement count this sum as paid. The move below books the money
  // from the platform to the account chosen when the payment was made.
  payment.status = 'payed';
  const { to, money, id: paymentId } = payment;
  const reason = payment.reason === 'prepayment' ? 'prepayment' : 'freight';
  move(world, { from: 'platform', to, money, reason, paymentId });
  world.tell({ enterpriseId: payment.payerId, event: 'Pay' });
  return payment;
}

export function refuseAsPlatform(world: World, waybill: Waybill) {
  const payment = waitingOf(world, waybill);
  if (!payment) throw outOfTurn();
  // A failed payment no longer fixes the mode and receivable sum, so the enterprise can pay again
  // with fresh figures.
  payment.status = 'payFail';
  world.tell({ enterpriseId: payment.payerId, event: 'Pay' });
  return payment;
}

/** Adjusts the driver's pay, if nothing has been paid yet. */
export function adjust(
  world: World,
  waybill: Waybill,
  { increase = 0, reduce = 0, damage = 0, remark = '' },
): Settlement {
  const [settlement] = world.settlements.of('waybillId', waybill.id);
  // Prepayments do not block an adjustment, and neither do failed freight payments. Any other
  // freight payment does, because it has fixed the receivable sum.
  const isBegun = paymentsTo(world, waybill).some(
    ({ reason, status }) => reason === 'freight' && status !== 'payFail',
  );
  if (!settlement || isBegun) throw outOfTurn();
  // The new values replace the earlier ones and are not added to them. A value left out becomes 0.
  const fees = { increaseFee: increase, reduceFee: reduce, damageFee: damage };
  if (Object.values(fees).some(fee => fee < 0)) throw new Refusal('请输入正确的金额');
  const { calculateFeeType } = stateOfSettlement(world, settlement);
  // With a gross of 500, a reduction of 400 and damage of 150, the result is −50 and the
  // adjustment is refused. Exactly 0 is allowed.
  if (sum([grossOf(world, waybill, calculateFeeType), minus(increase, reduce, damage)]) < 0)
    throw new Refusal('扣减金额不能超过运费');
  return Object.assign(settlement, fees, { remark });
}

/** The sum that a carrier gets for a waybill, by the price of its order. */
export function carrierFreightOf(world: World, waybill: Waybill) {
  // Needs a waybill with a carrier order. Both price and price unit come from that order, so the
  // result can differ from the driver's freight for the same truck.
  const order = orderOf(world, waybill)!;
  return toCents(times(order.price, amountAt(world, waybill, 'acceptance', order)));
}

/** Whether the carrier was paid for this waybill. */
export const isSettledWithCarrier = (world: World, { id }: Waybill) =>
  world.moves.of('waybillId', id).some(({ reason }) => reason === 'carrierFreight');

/** The shipper pays the carrier for all confirmed and unpaid waybills of the same order. */
export function settleWithCarrier(world: World, waybill: Waybill): Payment {
  const order = orderOf(world, waybill);
  if (!order) throw outOfTurn();
  const isOpen = (truck: Waybill) =>
    returnBillOf(world, truck)?.status === 'shipperConfirm' && !isSettledWithCarrier(world, truck);
  const trucks = trucksOf(world, order.id).filter(isOpen);
  // Compares objects, so the waybill must be the stored record and not a copy. This also refuses a
  // waybill that is unconfirmed or already settled.
  if (!trucks.includes(waybill)) throw outOfTurn();

  const { ownerId, belong } = sourceOf(world, waybill);
  const from = purseOf(world, ownerId, 'balance', belong);
  const to = purseOf(world, order.carrierId, 'balance', belong);
  if (!from || !to) throw new Refusal('钱包未开通');
  // Adds up the rounded sum of each truck, so the payment equals the total of the moves below to
  // the cent.
  const money = sum(trucks.map(truck => carrierFreightOf(world, truck)));
  checkBalance(world, from, money);
  const payment = notePayment(world, {
    reason: 'carrierFreight',
    payerId: ownerId,
    receiverId: order.carrierId,
    to,
    money,
  });
  // One payment, but one move for each truck. isSettledWithCarrier looks for these moves by
  // waybill, so a single move for the total would leave the trucks open to be paid again.
  for (const truck of trucks)
    move(world, {
      from,
      to,
      money: carrierFreightOf(world, truck),
      reason: 'carrierFreight',
      paymentId: payment.id,
      waybillId: truck.id,
    });
  return payment;
}

/** An enterprise pays the platform for an invoice. */
export function payInvoice(world: World, enterpriseId: string, money: number): Payment {
  const wallet = walletOf(world, enterpriseId);
  if (!wallet) throw new Refusal('钱包未开通');
  const from = `wallet/${wallet.id}` as const;
  // The negated comparison refuses NaN as well as zero and negative sums.
  if (!(money > 0)) throw new Refusal('请输入正确的金额');
  checkBalance(world, from, money);
  const payment = notePayment(world, {
    reason: 'invoice',
    payerId: enterpriseId,
    receiverId: '',
    to: 'platform',
    money,
  });
  // Ties the invoice to the waybill of the enterprise's latest paid freight. If there is none, the
  // move carries no waybill.
  const invoiced = world.payments
    .all()
    .findLast(each => each.reason === 'freight' && each.payerId === enterpriseId && each.status === 'payed');
  move(world, {
    from,
    to: 'platform',
    money,
    reason: 'invoice',
    paymentId: payment.id,
    waybillId: invoiced?.waybillId,
  });
  return payment;
}
