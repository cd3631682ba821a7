import { runInAction } from 'mobx';
import { holdAnswers, playSandbox } from '../../../jest/playSandbox';
import { balanceOf } from '../../../sandbox/world/money';
import { failTrade, recharge as rechargeAtBank, walletOf, withdraw } from '../../../sandbox/world/wallet';
import { PayCenter } from '../../api/PayCenter';
import type { BankCard } from '../../api/payCenter/WalletServiceProxy';
import { NOT_KNOWN, noAnswer } from '../../api/Refusal';
import { ActionLocks } from '../../model/actions/ActionLocks';
import { Doubt } from '../../model/actions/Doubt';
import { hex_md5 } from '../../model/hex_md5';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { BankTransfer, type Direction } from './BankTransfer';
import { PayStore } from './PayStore';
import { recharge } from './recharge';
import { withdrawal } from './withdrawal';

const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
const scene = jest.spyOn(Router, 'currentScene', 'get');

const sandbox = playSandbox();
let wallet: ReturnType<typeof PayCenter.getWalletService>;
let cards: BankCard[];
beforeAll(async () => {
  wallet = PayCenter.getWalletService();
});
beforeEach(async () => {
  sandbox.platform.reset();
  push.mockClear();
  sandbox.logIn('13800000003');
  cards = (await wallet.getBankCardList(undefined, 0, 10)).items;
  await PayStore.getBalance();
});
afterEach(Toast.hide);

const FORMAT = '金额格式输入有误，请重新输入';
const TOO_MUCH = '提现金额超过可提现金额，请重新输入';
const WRONG = '金额格式有误,请重新输入';

test.each<[typed: string, withdrawn: string | true, charged: string | true]>([
  ['0.5', true, true],
  ['5', true, true],
  ['50', true, true],
  ['101', TOO_MUCH, true],
  ['10.25', true, true],
  ['100.5', true, true],
  ['100.50', true, true],
  ['100.51', TOO_MUCH, true],
  ['05', FORMAT, WRONG],
  ['0', FORMAT, WRONG],
  ['0.00', FORMAT, WRONG],
  ['12.', FORMAT, WRONG],
  ['00.5', FORMAT, WRONG],
  ['1.234', '提现金额最多2位小数', WRONG],
  ['', '', WRONG],
])('"%s" can be withdrawn: %s, and recharged: %s', (typed, withdrawn, charged) => {
  runInAction(() => {
    PayStore.drowMoney = 100.5;
  });
  const outcome = (direction: Direction) => {
    const transfer = new BankTransfer(direction, cards);
    transfer.setMoney(typed);
    return transfer.isReady || transfer.fault;
  };
  expect([outcome(withdrawal), outcome(recharge)]).toEqual([withdrawn, charged]);
});

const openWith = (direction: Direction, money: string) => {
  scene.mockReturnValue(direction.tradeType === 'withdraw' ? 'BalanceCash' : 'BalanceCharge');
  const transfer = new BankTransfer(direction, cards);
  transfer.setMoney(money);
  return transfer;
};
const send = (transfer: BankTransfer, password: string) =>
  ActionLocks.send(transfer.subject, transfer.submit(password)!, {
    onLateFailure: () => {},
    doubt: new Doubt(transfer.subject, transfer.once),
  });

const right = hex_md5('123456');
const world = () => sandbox.platform.world;
const trades = () => world().trades.of('walletId', walletOf(world(), 'enterprise-3')!.id);
const held = () => balanceOf(world(), `wallet/${walletOf(world(), 'enterprise-3')!.id}`);

test.each([
  { ...withdrawal, body: { money: 100.5, payee: '山东鲁通供应链管理有限公司' }, opened: 'BalanceCashDetail' },
  { ...recharge, body: { money: '100.50', payChannel: '银行卡' }, opened: 'BalanceChargeResult' },
])('$name: money is sent as it was typed', async row => {
  const { body, opened, ...direction } = row;
  const request = jest.spyOn(wallet, direction.tradeType);
  const transfer = openWith(direction, '100.50');
  await send(transfer, right);
  expect(request).toHaveBeenCalledWith(expect.objectContaining({ ...body, cardNo: cards[0].cardNumber }));
  expect(push).toHaveBeenCalledWith(opened, expect.anything());
  request.mockRestore();
});

test.each([withdrawal, recharge])(
  '$name: after a lost answer, the next press shows the last transfer and asks whether to send again',
  async direction => {
    const { tradeType, name } = direction;
    const before = trades().length;
    const request = wallet[tradeType] as (input: never) => Promise<unknown>;
    const lost = jest.spyOn(wallet, tradeType);
    // The first request reaches the platform, the second one does not.
    lost.mockImplementationOnce(async input => {
      await request(input as never);
      throw noAnswer(NOT_KNOWN);
    });
    const questions: unknown[] = [];
    const press = async (money: string) => {
      const transfer = openWith(direction, money);
      await new Doubt(transfer.subject, transfer.once).mayBegin(
        async ({ content }) => !!questions.push(content),
      );
      await send(transfer, right).catch(() => {});
    };
    await press('300');
    // A colleague's transfer, which the bank refuses.
    const input = { cardNo: cards[0].cardNumber, money: 20, password: right } as never;
    const order = tradeType === 'withdraw' ? withdraw : rechargeAtBank;
    failTrade(world(), order(world(), 'enterprise-3', input));
    lost.mockRejectedValueOnce(noAnswer(NOT_KNOWN));
    // The screen was opened anew, and another amount is typed.
    for (const money of ['40', '40', '50']) await press(money);
    expect(questions).toEqual([
      expect.stringMatching(
        `上一次${name}300元结果未知，平台最新记录为.*${name}300元.*，是否再${name}40元？`,
      ),
      expect.stringMatching(`上一次${name}40元结果未知，平台最新记录为.*${name}300元.*，是否再${name}40元？`),
    ]);
    expect(trades()).toHaveLength(before + 4);
    lost.mockRestore();
  },
);

test.each([withdrawal, recharge])(
  '$name: a success that comes late shows the amount that was sent, not the one typed since',
  async direction => {
    const letThrough = holdAnswers(direction.tradeType === 'withdraw' ? 'Withdraw' : 'Recharge');
    const transfer = openWith(direction, '50');
    const sent = send(transfer, right);
    transfer.setMoney('7');
    letThrough();
    await sent;
    expect(Toast.current?.text).toBe(`${direction.name}50元已提交`);
  },
);

test('an amount is not too much because it has just been withdrawn', () => {
  const transfer = openWith(withdrawal, String(PayStore.drowMoney));
  ActionLocks.lock(transfer.subject);
  runInAction(() => {
    PayStore.drowMoney = 0;
  });
  expect(transfer.fault).toBe('');
  ActionLocks.free(transfer.subject);
  expect(transfer.fault).toBe(TOO_MUCH);
});

test('a refusal by the bank shows its reason, and the balance stays', async () => {
  const before = held();
  const refuse = jest.spyOn(wallet, 'withdraw').mockResolvedValueOnce({ isOK: false, belongId: '' });
  await send(openWith(withdrawal, '5'), right);
  expect(Toast.current?.text).toBe('提现失败，请稍后再试');
  refuse.mockResolvedValueOnce({ isOK: false, belongId: '', message: '银行维护中' });
  await send(openWith(withdrawal, '5'), right);
  expect(Toast.current?.text).toBe('银行维护中');
  expect(push).not.toHaveBeenCalled();
  expect(held()).toBe(before);
  refuse.mockRestore();
});

test('a card that is audited while its page is open can be used', async () => {
  const transfer = new BankTransfer(withdrawal, [{ ...cards[0], auditStatus: 'auditing' as never }]);
  transfer.setMoney('5');
  expect(transfer.isReady).toBe(false);
  await transfer.renewCard();
  expect(transfer.isReady).toBe(true);
});
