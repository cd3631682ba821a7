import { runInAction } from 'mobx';
import { playSandbox } from '../../../jest/playSandbox';
import { openWallet } from '../../../sandbox/world/wallet';
import { PayCenter } from '../../api/PayCenter';
import type { EWalletChannel } from '../../enums/SharedEnums';
import { AccountSession } from '../../model/AccountSession';
import { askForCamera } from '../../platform/askForCamera';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { PayCenterRouter } from './PayCenterRouter';

const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
jest.mock('../../platform/askForCamera', () => ({ askForCamera: jest.fn() }));

const sandbox = playSandbox();
beforeEach(() => {
  AccountSession.end();
  sandbox.platform.reset();
  push.mockClear();
  jest.mocked(askForCamera).mockClear();
});
afterEach(Toast.hide);

const steps = [
  PayCenterRouter.jump2Wallet,
  () => PayCenterRouter.jump2BalanceCharge({}),
  () => PayCenterRouter.jump2BalanceCash({}),
  PayCenterRouter.jump2BalanceList,
  PayCenterRouter.jump2MyBank,
  () => PayCenterRouter.jump2BindBank(),
  () => PayCenterRouter.jump2UpdatePwd({}),
  () => PayCenterRouter.jump2ResetPwd({}),
];

/** Runs a step. Answers the scene that it opened, or the toast. */
async function take(step: () => unknown) {
  Toast.hide();
  push.mockClear();
  await step();
  const [scene, params] = push.mock.calls[0] ?? [];
  const { pwdType = '' } = (params ?? {}) as { pwdType?: number };
  return scene ? scene + pwdType : Toast.current?.text;
}

const native = 'BalanceCharge BalanceCash BalanceList BankList CheckPayPwd4 CheckPayPwd4 CheckPhone';
const withoutPassword =
  'BalanceCharge BalanceCash BalanceList BankList AddBankCardTab CheckPayPwd2 CheckPhone';
const pages = 'CommonWebPage '.repeat(7).trim();
const none = '当前渠道不支持该操作! '.repeat(8).trim();

test.each<[EWalletChannel, hasWallet: boolean, opened: string]>([
  ['衡舟驿', true, `MineWallet ${native}`],
  ['浦发', true, `MineWallet ${native}`],
  ['浦发', false, `OpenWalletPF ${withoutPassword}`],
  ['网商', true, `WalletInfo ${native}`],
  ['网商', false, `WalletInfo ${withoutPassword}`],
  ['中信', true, `MineWallet ${native}`],
  ['中信', false, `OpenWalletZX ${withoutPassword}`],
  ['农业银行', true, `MineWallet ${native}`],
  ['农业银行', false, `OpenWalletNX ${withoutPassword}`],
  ['宝付', true, `MineWallet ${pages}`],
  ['民生', true, none],
])('at %s, with a wallet: %s, every step opens its scene', async (channel, hasWallet, opened) => {
  sandbox.logIn('13800000003');
  const { world } = sandbox.platform;
  world.settings.wallet.channel = channel;
  if (hasWallet && channel !== '衡舟驿') openWallet(world, 'enterprise-3', { password: 'set' });
  const ways = [];
  for (const step of steps) ways.push(await take(step));
  expect(ways.join(' ')).toBe(opened);
  // No wallet was opened on a page of the bank.
  expect(askForCamera).not.toHaveBeenCalled();
});

test.each<[EWalletChannel, offered: string]>([
  ['衡舟驿', 'password prepayment withdrawal balance charge unbind secondLevel opening'],
  ['宝付', 'prepayment withdrawal balance charge unbind secondLevel opening'],
  ['浦发', 'prepayment withdrawal balance secondLevel opening'],
  ['网商', 'password secondLevel'],
  ['中信', 'password prepayment withdrawal balance edit opening'],
  ['农业银行', 'password withdrawal balance edit opening'],
  ['民生', ''],
])('the wallet channel %s has these features: %s', (walletChannel, offered) => {
  runInAction(() => {
    PayCenterRouter.walletChannel = walletChannel;
    LoginStore.userInfo = { ...LoginStore.userInfo, agencyLevel: 2, userFlag: 1 };
  });
  const answers = {
    password: PayCenterRouter.isCheckPassword(),
    prepayment: PayCenterRouter.getNodeJurisdiction('supportPrePay'),
    withdrawal: PayCenterRouter.getNodeJurisdiction('withdrawal'),
    balance: PayCenterRouter.getNodeJurisdiction('showBalance'),
    charge: PayCenterRouter.isSupportCharge(),
    unbind: PayCenterRouter.isUnBindBank(),
    edit: PayCenterRouter.isEditBank(),
    secondLevel: PayCenterRouter.isSupportCurrentOperator(),
    opening: PayCenterRouter.getWalletOpenStatusInfo(false),
  };
  const given = Object.entries(answers).flatMap(([name, answer]) => (answer ? name : []));
  expect(given.join(' ')).toBe(offered);
});

test('if a wallet can only be opened on a computer, the app says so, and refuses operators', async () => {
  sandbox.logIn('13800000003');
  await LoginStore.getUserInfo();
  sandbox.platform.world.settings.wallet.channel = '宝付';
  await PayCenterRouter.jump2Wallet();
  expect(push).not.toHaveBeenCalled();
  expect(PayCenterRouter.mustOpenOnComputer).toBe(true);

  PayCenterRouter.setNextNodeInfo('none', '', 'default');
  runInAction(() => {
    LoginStore.userInfo = { ...LoginStore.userInfo, isBusiness: true };
  });
  expect(await take(PayCenterRouter.jump2Wallet)).toBe('当前账号不支持开户!');
  expect(PayCenterRouter.mustOpenOnComputer).toBe(false);
});

test('without a bank card the step asks for one, and without certification it is refused', async () => {
  sandbox.logIn('13800000003');
  const dataCall = jest.fn();
  await sandbox.command('fault', { path: 'GetBankCardList', status: 500 });
  expect(await take(() => PayCenterRouter.jump2BalanceCash({ dataCall }))).toBe('获取银行卡异常');
  for (const card of sandbox.platform.world.bankCards.of('ownerId', 'enterprise-3'))
    sandbox.platform.world.bankCards.delete(card);
  await PayCenterRouter.jump2BalanceCash({ dataCall });
  expect(dataCall).toHaveBeenCalledTimes(1);

  AccountSession.end();
  sandbox.logIn('13800000005');
  expect(await take(PayCenterRouter.jump2MyBank)).toBe('请先进行资料认证');
});

test('of two steps that are pressed on a slow line, only the last one opens', async () => {
  sandbox.logIn('13800000003');
  const cards = PayCenter.getWalletService();
  const answer = await cards.getBankCardList(undefined, 0, 10);
  let last: Promise<unknown> | undefined;
  jest.spyOn(cards, 'getBankCardList').mockImplementationOnce(async () => {
    last = PayCenterRouter.jump2BalanceCash({});
    return answer;
  });
  await PayCenterRouter.jump2BalanceCharge({});
  await last;
  expect(push.mock.calls.map(([scene]) => scene)).toEqual(['BalanceCash']);
});

test('the page on which a bank opens a wallet gets the camera', async () => {
  sandbox.logIn('13800000003');
  const page = { walletChannel: '宝付', viewType: 'url', content: 'https://bank.example.com' } as const;
  const getView = jest.spyOn(PayCenter.getWalletViewService(), 'getView').mockResolvedValueOnce(page);
  expect(await take(PayCenterRouter.jump2Wallet)).toBe('CommonWebPage');
  expect(askForCamera).toHaveBeenCalled();
  getView.mockRestore();
});

test('an endless chain of nodes ends, and only the newest step opens a scene', async () => {
  sandbox.logIn('13800000003');
  const getView = jest.spyOn(PayCenter.getWalletViewService(), 'getView');
  getView.mockResolvedValue({ walletChannel: '宝付', viewType: 'none', content: '免短签约' });
  expect(await take(PayCenterRouter.jump2Wallet)).toBe('暂时无法打开，请稍后再试');
  expect(getView.mock.calls.map(([node]) => node)).toEqual(['支付中心管理', ...Array(4).fill('开通')]);

  getView.mockRestore();
  await Promise.all([PayCenterRouter.jump2MyBank(), PayCenterRouter.jump2BalanceList()]);
  expect(push.mock.calls.map(([scene]) => scene)).toEqual(['BalanceList']);
});
