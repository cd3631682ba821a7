import { playSandbox } from '../../../jest/playSandbox';
import { openWallet, tradeAtBank } from '../../../sandbox/world/wallet';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { PayStore } from './PayStore';

const sandbox = playSandbox();

test('of several wallets the one that is open keeps its own balance when money moves', async () => {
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
