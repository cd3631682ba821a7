/*
 * Checks the money side: paying drivers, service fees, payment by the platform, settling with a
 * carrier, the ledger, and recharges and withdrawals. `begin` gives three enterprises a wallet
 * with 10000 each and one driver with a captain. `direct` and `carried` then bring loads to the
 * point where a settlement is due, and `payment` fills in the fields that a test does not care
 * about. Amounts are compared to the cent, so a change in rounding or in the order of the steps
 * shows up in the balances.
 */
import type { TruckListItem } from '../../src/api/bill/Dispatch';
import type { ConsignmentPayInput } from '../../src/api/bill/SettleAccountServiceProxy';
import type { OpenWalletInput } from '../../src/api/payCenter/WalletServiceProxy';
import * as order from './carrierOrder';
import { ledgerOf, monthOf } from './ledger';
import { balanceOf } from './money';
import { openOilCard, topUp } from './oilCards';
import type { Waybill } from './Records';
import * as returnBill from './returnBill';
import { callerOf } from './rights';
import * as settlement from './settlement';
import * as source from './source';
import { blankCar, blankDriver } from './stories/blankPapers';
import { addEnterprises } from './stories/enterprises';
import { addGoodsAndProjects } from './stories/goods';
import { loadForm } from './stories/loads';
import { World } from './World';
import {
  addCard,
  failTrade,
  finishTrade,
  openAtBank,
  openWallet,
  processTrade,
  recharge,
  setPassword,
  updateCard,
  walletOf,
  withdraw,
} from './wallet';
import * as waybill from './waybill';

const OUT_OF_TURN = '状态已变更，请刷新后重试';
const card = {
  cardType: 'personal',
  cardNumber: '6217001',
  bankName: '中国建设银行',
  bankCode: 'CCB',
} as const;
/**
 * The card number and the password have to fit `card` and the wallets opened in `begin`, or every
 * transfer in these tests would be refused.
 */
const transfer = {
  cardNo: '6217001',
  password: 'secret',
  bank: '',
  payee: '',
  payChannel: '',
  holderName: '',
};

function begin() {
  const world = new World();
  addEnterprises(world);
  addGoodsAndProjects(world);
  for (const id of ['enterprise-1', 'enterprise-2', 'enterprise-3']) {
    // The order matters: a recharge needs the wallet, its password and a card of the same owner.
    // The money is in the balance only after finishTrade.
    openWallet(world, id, { password: 'secret' });
    addCard(world, id, card);
    finishTrade(world, recharge(world, id, { ...transfer, money: '10000' }));
  }
  const certified = { enterpriseId: '', auditState: 'audited', isStart: true, timestamp: '1' } as const;
  // The captain is added first because the driver's record needs his id. Payments may later go to
  // him in place of the driver.
  const captain = world.drivers.add({
    ...certified,
    papers: blankDriver,
    name: '车队长',
    phone: '2',
    score: 90,
  });
  const driver = world.drivers.add({
    papers: blankDriver,
    ...certified,
    name: '司机',
    phone: '1',
    score: 90,
    captainId: captain.id,
  });
  const car = world.cars.add({ ...certified, papers: blankCar, plateNumber: '鲁A12345', isHead: true });
  for (const { id } of [captain, driver]) openWallet(world, id);
  // Both enterprises have the same driver and car in their fleets, so `direct` and `carried` can
  // share them.
  for (const enterpriseId of ['enterprise-2', 'enterprise-3'])
    for (const { id: memberId } of [driver, car]) world.fleet.add({ enterpriseId, memberId });

  const as = (id: number) => callerOf(world.enterprises.get(`enterprise-${id}`));
  const truck = (planQty: number, price: number, rest: Partial<TruckListItem> = {}) => ({
    sourceOrderId: '',
    truckList: [{ driverId: driver.id, carId: car.id, planQty, price, ...rest } as TruckListItem],
    prePayInfo: null,
  });
  /** Plays a waybill from the driver's acceptance to the shipper's confirmation. */
  const carry = (sent: Waybill, quantity: number, shipper: number) => {
    waybill.accept(world, sent);
    for (let node = 0; node < 4; node++)
      waybill.reachNextNode(world, sent, node === 3 ? { tons: quantity } : {});
    returnBill.confirmAsShipper(world, as(shipper), {
      consignmentId: sent.id,
      acceptanceCode: '',
      transportList: [],
    });
    // The settlement is ready once the shipper has confirmed the return bill, so it can be read
    // here.
    return world.settlements.of('waybillId', sent.id)[0];
  };
  const wallet = (ownerId: string) => balanceOf(world, `wallet/${walletOf(world, ownerId)!.id}`);
  return { world, as, truck, carry, wallet, driver, captain };
}

type World2 = ReturnType<typeof begin>;

/** A load of enterprise 3, transported with its own truck. The price includes the service fee. */
function direct({ world, as, truck, carry }: World2, rest: Partial<TruckListItem> = {}) {
  const form = loadForm(world, 'enterprise-3', { goods: '玉米', quantity: 65, mode: 'driver' });
  const { id } = source.create(world, as(3), { ...form, taxValueMode: 'haveTax' });
  // The truck is planned with 32 tons but delivers 31.92, and the freight follows the delivered
  // quantity: 31.92 at 80 make 2553.6.
  return carry(source.dispatch(world, as(3), { id, ...truck(32, 80, rest) }), 31.92, 3);
}

/** A load of enterprise 1, transported by enterprise 2. */
function carried({ world, as, truck, carry }: World2) {
  const form = loadForm(world, 'enterprise-1', { goods: '螺纹钢', quantity: 60, mode: 'assign' });
  const { id } = source.create(world, as(1), form);
  const share = { carrierId: 'enterprise-2', planQty: '60', price: '86.5' } as never;
  const [given] = source.assign(world, as(1), {
    sourceOrderId: id,
    carrierInfoList: [share],
    agreementStatus: 'unuse',
  });
  order.accept(world, as(2), given.id);
  // Each truck is planned with 30 tons, and the first finishes its trip before the second is sent.
  // The shipper's price is 86.5 and the driver's 70.
  return [32.38, 27.5].map(quantity =>
    carry(order.dispatch(world, as(2), { id: given.id, ...truck(30, 70) }), quantity, 1),
  );
}

/**
 * The defaults are a payment from the balance without service fee. `rest` comes last, so a test
 * can replace any of them, even the receivable amount.
 */
const payment = (
  feeId: string,
  receivableFee: number,
  payMoney: number,
  rest: Partial<ConsignmentPayInput> = {},
) => ({
  feeId,
  calculateFeeType: 'sign' as const,
  payWay: 'balance' as const,
  receivableFee,
  payMoney,
  isNeedPlatformHelpPay: false,
  taxMoney: 0,
  ...rest,
});

test('pays a driver in two parts with service fee, and not more than he is due', () => {
  const stage = begin();
  const { world, as, wallet, driver } = stage;
  const { id } = direct(stage);
  const state = () => settlement.stateOfSettlement(world, world.settlements.get(id)!);
  // The service fee is 6 percent of the price that includes it: 2553.6 gives 153.22. The driver is
  // due the rest, 2400.38.
  expect(state()).toMatchObject({ realFee: 2553.6, taxMoney: 153.22, payStatus: 'pay' });

  // The fee follows the part that is paid: 1000 are 94 percent of 1063.83, so the fee is 63.83.
  settlement.pay(world, as(3), payment(id, 2400.38, 1000, { isContainTax: true, taxMoney: 63.83 }));
  expect(state()).toMatchObject({
    realFee: 2553.6,
    alreadyPayMoney: 1000,
    taxMoney: 153.22,
    payStatus: 'pay',
  });
  settlement.pay(world, as(3), payment(id, 2400.38, 1400.38, { isContainTax: true, taxMoney: 153.22 }));
  expect(state()).toMatchObject({ alreadyPayMoney: 2400.38, payStatus: 'payed', canPay: false });
  // The enterprise has paid 2553.6 in total and the driver got 2400.38. The fee of 153.22 is the
  // difference.
  expect([wallet('enterprise-3'), wallet(driver.id)]).toEqual([7446.4, 2400.38]);
  // The second payment has the fee for the whole sum, so the first fee is returned.
  const entries = ledgerOf(world, walletOf(world, 'enterprise-3')!.id).map(({ tradeMoney }) => tradeMoney);
  expect(entries).toEqual(expect.arrayContaining([-1063.83, -1553.6, 63.83]));
  // Once the settlement is paid, even one cent is refused, and as a step out of turn rather than
  // as a wrong amount.
  expect(() => settlement.pay(world, as(3), payment(id, 2400.38, 0.01))).toThrow(OUT_OF_TURN);
});

test('a refused payment moves no money', () => {
  const stage = begin();
  const { world, as } = stage;
  const [{ id }] = carried(stage);
  const before = world.moves.all().length;
  // Enterprise 2 is the carrier that owes the freight of 2266.6, enterprise 1 is the shipper and
  // enterprise 3 has no part in the load. A row differs from a valid payment in one point, so its
  // sentence shows which check refused it.
  const refused: [who: number, money: number, rest: Partial<ConsignmentPayInput>, sentence: string][] = [
    [1, 1, {}, '您没有该操作的权限'],
    [3, 1, {}, '数据不存在'],
    [2, 1, { receivableFee: 2266.62 }, '应付运费已变更，请刷新后重试'],
    [2, 2266.61, {}, '实付运费不能超过剩余应付运费'],
    [2, -1, {}, '实付运费不能超过剩余应付运费'],
    [2, 0.001, {}, '实付运费不能超过剩余应付运费'],
    [2, 1, { taxMoney: 5 }, '服务费已变更，请刷新后重试'],
    [2, 1, { isContainTax: true }, '非直发运单不允许操作服务费！'],
    [2, 1, { realReceiverId: 'enterprise-3' }, '收款账户不存在'],
    [2, 1, { payWay: 'oilcard' }, '收款账户不存在'],
  ];
  for (const [who, money, rest, sentence] of refused)
    expect(() => settlement.pay(world, as(who), payment(id, 2266.6, money, rest))).toThrow(sentence);
  // The withdrawal takes the 9000 from the balance at once, before it is finished. With 1000 left,
  // a payment of 1000.01 is within the freight due but not covered.
  withdraw(world, 'enterprise-2', { ...transfer, money: 9000 });
  expect(() => settlement.pay(world, as(2), payment(id, 2266.6, 1000.01))).toThrow('账户余额不足');
  // The one additional move is the withdrawal. The refused payments leave neither a move nor a
  // payment record.
  expect(world.moves.all()).toHaveLength(before + 1);
  expect(world.payments.all()).toEqual([]);
});

test('the platform can pay in place of the enterprise, to the captain, and the shipper pays the carrier', () => {
  const stage = begin();
  const { world, as, wallet, captain } = stage;
  const [first, second] = carried(stage);
  const sent = world.waybills.get(first.waybillId)!;
  const status = () => settlement.stateOfSettlement(world, first).payStatus;

  // The captain is a permitted receiver because the driver's record names him. An enterprise as
  // receiver was refused in the test above.
  const help = { isNeedPlatformHelpPay: true, realReceiverId: captain.id };
  settlement.pay(world, as(2), payment(first.id, 2266.6, 2266.6, help));
  expect(status()).toBe('paying');
  // A refusal by the platform is not the end: the freight can be changed and the payment asked for
  // again.
  settlement.refuseAsPlatform(world, sent);
  expect(status()).toBe('payFail');
  settlement.adjust(world, sent, { reduce: 66.6, remark: '迟到' });
  // The reduction of 66.6 lowers the freight from 2266.6 to 2200, and the request has to give the
  // new amount.
  settlement.pay(world, as(2), payment(first.id, 2200, 2200, help));
  settlement.payAsPlatform(world, sent);
  // The captain has his 2200, but the wallet of enterprise 2 is unchanged because the platform
  // paid in its place.
  expect([status(), wallet(captain.id), wallet('enterprise-2')]).toEqual(['payed', 2200, 10000]);
  expect(() => settlement.adjust(world, sent, { reduce: 1 })).toThrow(OUT_OF_TURN);

  // One waybill is enough to settle the whole order: 59.88 tons at 86.5 make 5179.62. A second try
  // with the other waybill is therefore out of turn.
  settlement.settleWithCarrier(world, world.waybills.get(second.waybillId)!);
  expect([wallet('enterprise-1'), wallet('enterprise-2')]).toEqual([4820.38, 15179.62]);
  expect(() => settlement.settleWithCarrier(world, sent)).toThrow(OUT_OF_TURN);
});

test('the ledger has one entry for each payment, and its totals leave out failed ones', () => {
  const stage = begin();
  const { world, as, wallet } = stage;
  const { id } = direct(stage, { isPrePay: true, preMoney: 500, splitPoint: 'onRoad' });
  // 500 are prepaid, so 1900.38 of the 2400.38 remain. With the fee of 153.22, this payment takes
  // 2053.6.
  settlement.pay(world, as(3), payment(id, 2400.38, 1900.38, { isContainTax: true, taxMoney: 153.22 }));
  const failed = withdraw(world, 'enterprise-3', { ...transfer, money: 300 });
  processTrade(failed);
  // 10000 - 500 - 2053.6 - 300 = 7146.4. A withdrawal in process is already taken off.
  expect(wallet('enterprise-3')).toBe(7146.4);
  // The failure gives the 300 back, and the trade cannot be finished afterwards.
  failTrade(world, failed, '账号有误');
  expect(() => finishTrade(world, failed)).toThrow(OUT_OF_TURN);
  settlement.payInvoice(world, 'enterprise-3', 46.4);
  expect(wallet('enterprise-3')).toBe(7400);

  const entries = ledgerOf(world, walletOf(world, 'enterprise-3')!.id);
  expect(entries.map(entry => [entry.dataSourceType, entry.tradeMoney, entry.transactionStatus])).toEqual(
    expect.arrayContaining([
      ['充值', 10000, '成功'],
      ['提现', -300, '失败'],
      ['预付支付', -500, '成功'],
      ['结算支付', -2053.6, '成功'],
      ['开票支付', -46.4, '成功'],
    ]),
  );
  // The returned 300 have no entry of their own: the withdrawal stays in the list and is marked as
  // failed.
  expect(entries).toHaveLength(5);
  const [year, month] = world.now().split('-');
  // The month is passed without its leading zero, so this also covers the padding in monthOf.
  const { InMoney, OutMoney, entries: out } = monthOf(entries, `${year}-${Number(month)}`, 'moneyOut');
  // 500 + 2053.6 + 46.4 = 2600 went out, without the failed 300. The recharge still counts as
  // incoming although only outgoing payments are listed.
  expect([InMoney, OutMoney, out.length]).toEqual([10000, -2600, 3]);
});

test('recharge and withdrawal need the right password, an own bank card and whole cents', () => {
  const { world, wallet } = begin();
  const refused: [object, string][] = [
    [{ password: 'wrong' }, '支付密码错误'],
    [{ cardNo: '0' }, '银行卡不存在'],
    [{ money: '0.001' }, '请输入正确的金额'],
    [{ money: '-5' }, '请输入正确的金额'],
    [{ money: '10000.01' }, '账户余额不足'],
  ];
  // The wrong field replaces a valid one, so a single check can fail at a time. The last amount is
  // one cent above the balance.
  for (const [wrong, sentence] of refused)
    expect(() => withdraw(world, 'enterprise-1', { ...transfer, money: 5, ...wrong })).toThrow(sentence);
  const account = { ...card, cardType: 'enterprise', cardNumber: '3700' } as const;
  const { id: bankCardId } = addCard(world, 'enterprise-1', account, 'audited');
  const payIn = (cardNo: string) => recharge(world, 'enterprise-1', { ...transfer, money: '5', cardNo });
  payIn('3700');
  const holder = { openedBankNodeCode: '', holderName: '', certificateNo: '' };
  // The card was accepted a moment ago. With its new number it has to be approved again, so the
  // next recharge is refused.
  updateCard(world, 'enterprise-1', { ...account, ...holder, bankCardId, cardNumber: '3701' });
  expect(() => payIn('3701')).toThrow('未通过审核');
  expect(() => setPassword(walletOf(world, 'enterprise-1')!, 'wrong', 'new')).toThrow('原支付密码错误');
  // The recharge of 5 was started but not finished, so it does not count in the balance yet.
  expect(wallet('enterprise-1')).toBe(10000);

  const bound = { bankAccount: card.cardNumber } as OpenWalletInput;
  addCard(world, 'enterprise-4', card);
  expect(() => openAtBank(world, 'enterprise-4', bound)).toThrow('该银行卡已绑定');
  // The refusal must come before the wallet is created, or enterprise 4 would be left with one.
  expect(walletOf(world, 'enterprise-4')).toBeUndefined();

  const oilCard = openOilCard(world, 'enterprise-1');
  topUp(world, 'enterprise-1', 0.1);
  topUp(world, 'enterprise-1', 0.2);
  // In floating point, 0.1 + 0.2 is not exactly 0.3. `toBe` passes only if the balance is added up
  // in exact decimals.
  expect(balanceOf(world, `oil/${oilCard.id}`)).toBe(0.3);
});
