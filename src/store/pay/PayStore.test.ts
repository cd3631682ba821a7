import { waitFor } from '@testing-library/react-native';
import { playSandbox } from '../../../jest/playSandbox';
import { openWallet, tradeAtBank } from '../../../sandbox/world/wallet';
import { AccountSession } from '../../model/AccountSession';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { LoginStore } from '../account/LoginStore';
import { PayCenterRouter } from './PayCenterRouter';
import { PayStore } from './PayStore';

const sandbox = playSandbox();

test('with several wallets, the balance of the open wallet is refreshed', async () => {
  sandbox.logIn('13800000003');
  const { world } = sandbox.platform;
  world.settings.wallet.channel = '网商';
  const [first, second] = world.settings.operators.map(({ orgcode }) => orgcode);
  openWallet(world, 'enterprise-3', { belong: first });
  tradeAtBank(world, 'enterprise-3', 'recharge', 800);
  openWallet(world, 'enterprise-3', { belong: second });
  await SysConfigUtils.getSysConfig();

  await PayStore.showWallet(second);
  expect(PayStore.payBalance).toBe(0);
  await PayStore.refreshBalance();
  expect(PayStore.payBalance).toBe(0);
  await PayStore.showWallet();
  expect(PayStore.payBalance).toBe(800);
});

test('a wallet that was opened on a computer is found', async () => {
  sandbox.platform.reset();
  sandbox.logIn('13800000003');
  const { world } = sandbox.platform;
  world.settings.wallet.channel = '宝付';
  await Promise.all([SysConfigUtils.getSysConfig(), LoginStore.getUserInfo()]);
  await PayStore.getHasWallet();
  expect(PayStore.walletOpenSuccess).toBe(false);
  openWallet(world, 'enterprise-3');
  PayStore.refreshBalance();
  await waitFor(() => expect(PayStore.walletOpenSuccess).toBe(true));
});

test('the data of the wallet is cleared at the end of the session', async () => {
  sandbox.platform.reset();
  sandbox.logIn('13800000003');
  await LoginStore.getUserInfo();
  const known = () => {
    const { walletOpenSuccess, payBalance, drowMoney } = PayStore;
    return [PayCenterRouter.walletChannel, walletOpenSuccess, payBalance, drowMoney];
  };
  PayStore.refresh();
  await waitFor(() => expect(known()).toEqual(['衡舟驿', true, 502300, 502300]));
  AccountSession.end();
  expect(known()).toEqual([undefined, undefined, undefined, undefined]);
});
