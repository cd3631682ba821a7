import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { playSandbox, settled } from '../jest/playSandbox';
import { GlobalDataUtils } from './model/settings/GlobalDataUtils';
import { LogisticsSettingStore } from './model/settings/LogisticsSettingStore';
import { SysConfigUtils } from './model/settings/SysConfigUtils';
import { StorageKeys } from './model/storage/StorageKeys';
import { StorageUtil } from './model/storage/StorageUtil';
import { Events } from './platform/Events';
import { Router } from './platform/Router';
import { Toast } from './platform/Toast';
import { restoreSession } from './Session';
import { StartupData } from './StartupData';
import { GetUserAppLimitStore } from './store/account/GetUserAppLimitStore';
import { LoginStore } from './store/account/LoginStore';
import { AuthStore } from './store/auth/AuthStore';
import { PayStore } from './store/pay/PayStore';
import { TaxStore } from './store/pay/TaxStore';

const CARRIER = '13800000002';

const sandbox = playSandbox();
beforeAll(() => {
  jest.spyOn(Router, 'reset').mockImplementation(() => {});
  // The app's timers are stopped. Answers still arrive.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'performance', 'queueMicrotask', 'setImmediate'] });
});

const fault = (how: object) => sandbox.command('fault', how);

/** The data for the first screens and for the forms. */
const known = () => ({
  name: LoginStore.userInfo.orgName,
  tabs: [GetUserAppLimitStore.SourceOrderIndexForShipper, GetUserAppLimitStore.CarrierOrderLimitBidding],
  papers: AuthStore.status_text,
  wallet: PayStore.walletOpenSuccess,
  balance: PayStore.payBalance,
  isOpenWallet: SysConfigUtils.isOpenWallet,
  hasPatterns: LoginStore.isPatternSetKnown,
  hasSettings: LogisticsSettingStore.setting.isAnswered && TaxStore.taxStoreSuccess(),
  hasEnums: !!GlobalDataUtils.getEnums(),
  hasCities: !!GlobalDataUtils.getArea().length,
});

const whole = {
  name: '济南顺达物流有限公司',
  tabs: [false, true],
  papers: '已认证',
  wallet: true,
  balance: 36480.5,
  isOpenWallet: true,
  hasPatterns: true,
  hasSettings: true,
  hasEnums: true,
  hasCities: true,
};

test('after a start without network, the data is loaded when the network is back, and failed requests are repeated after 10 seconds', async () => {
  NetWorkStore.updateConnectStatus(false);
  ApiTokenService.setToken(sandbox.platform.login(sandbox.platform.accountNamed(CARRIER)!));
  await StorageUtil.saveObjectData(StorageKeys.RightsKey, { of: 'an earlier version' });
  restoreSession();
  await settled();
  expect(LoginStore.isSettled).toBe(true);
  expect(known()).toMatchObject({ name: undefined, papers: '', wallet: undefined, balance: undefined });

  for (const path of ['GetUserAppLimit', 'GetEnterpriseDetail', 'GetLogisticsSetting', 'HasWallet'])
    await fault({ path, status: 500 });
  NetWorkStore.updateConnectStatus(true);
  await settled();
  expect(known()).toEqual({
    ...whole,
    tabs: [true, true],
    papers: '',
    wallet: undefined,
    hasSettings: false,
  });
  jest.advanceTimersByTime(10_000);
  await settled();
  expect(known()).toEqual(whole);
});

test('if the user’s data fails to load at login, it is loaded again after 10 seconds', async () => {
  LoginStore.cleanUserInfo();
  await fault({ path: 'GetUserInfo', status: 500 });
  const tokenValue = sandbox.platform.login(sandbox.platform.accountNamed(CARRIER)!);
  await LoginStore.handleAfterLogin({ tokenValue }, CARRIER);
  await settled();
  expect(known().name).toBeUndefined();
  jest.advanceTimersByTime(10_000);
  await settled();
  expect(known()).toEqual(whole);
});

test('a press on 我的 shows the newest balance, also if the server’s events do not arrive', async () => {
  await fault({ path: 'Wallet/Balance', body: { success: true, result: { balance: 5, drowMoney: 5 } } });
  StartupData.renew('mine');
  await settled();
  expect(known().balance).toBe(5);
});

test.each([{ path: 'GetUserAppLimit', status: 500 }, { status: 500 }, { cut: true }])(
  'requests that the app makes by itself show no errors: %o',
  async how => {
    await fault({ path: '', times: 1000, ...how });
    NetWorkStore.showTip = Toast.show;
    Toast.hide();
    for (const event of [
      'Auth.EnterPrise.GetEnterpriseDetail',
      'Pay',
      'Auth.NewWebMessage',
      'Bill.SettingItems.Modify',
      'System.ClientConfig.Modify',
      'tab',
      'mine',
    ])
      StartupData.renew(event);
    LogisticsSettingStore.getServerConfig();
    await settled();
    expect(Toast.current).toBeUndefined();
    await sandbox.command('reset');
  },
);

test('the settings of an opened form do not wait for the other data', async () => {
  const path = 'GetLogisticsSetting';
  const isAsked = async () => !!(await sandbox.command('requests', { path })).length;
  LoginStore.cleanUserInfo();
  await settled();
  await sandbox.command('reset');
  await fault({ path: '', times: 1000, delay: 60_000 });
  sandbox.logIn(CARRIER);
  StartupData.loadMissing();
  Events.emit('settingsNeeded', ['Logistics']);
  while (!(await isAsked()));
  await sandbox.command('letThrough');
  await settled();
  await sandbox.command('reset');
});

const isDemanded = () => LogisticsSettingStore.isShowIdCardNo;
const mayAdd = () => GetUserAppLimitStore.SourceOrderLimitCreate;

const SHIPPER = '13800000009';
async function logInAnew() {
  LoginStore.cleanUserInfo();
  const tokenValue = sandbox.platform.login(sandbox.platform.accountNamed(SHIPPER)!);
  await LoginStore.handleAfterLogin({ tokenValue }, SHIPPER);
  await settled();
}

test.each<[string, string, isNew: () => unknown]>([
  ['Bill.SettingItems.Modify', 'GetLogisticsSetting', isDemanded],
  ['Auth.EnterPrise.GetEnterpriseDetail', 'GetUserInfo', mayAdd],
  ['Auth.EnterPrise.GetEnterpriseDetail', 'GetUserAppLimit', mayAdd],
])('after the event %s, a failed %s is repeated', async (event, path, isNew) => {
  await logInAnew();
  expect(isNew()).toBe(false);

  await sandbox.command('settings', { logistics: { ReceivingIdCard: '1' } });
  await sandbox.command('account', { phone: SHIPPER, mayPublish: true });
  await fault({ path, status: 500 });
  StartupData.renew(event);
  await settled();
  expect(isNew()).toBe(false);
  jest.advanceTimersByTime(10_000);
  await settled();
  expect(isNew()).toBe(true);
  await sandbox.command('reset');
});

test('after an interruption of the server’s events, rights are loaded at once, and settings when a form opens', async () => {
  await logInAnew();
  await sandbox.command('settings', { logistics: { ReceivingIdCard: '1' } });
  await sandbox.command('account', { phone: SHIPPER, mayPublish: true });
  Events.emit('reconnected');
  await settled();
  expect([mayAdd(), isDemanded()]).toEqual([true, false]);
  Events.emit('settingsNeeded', []);
  await settled();
  expect(isDemanded()).toBe(true);
  await sandbox.command('reset');
});

test('a setting that the server refuses to the next user does not stay as it was for the last one', async () => {
  await sandbox.command('settings', { logistics: { ReceivingIdCard: '1' } });
  await LogisticsSettingStore.getServerConfig();
  expect(isDemanded()).toBe(true);
  LoginStore.cleanUserInfo();
  expect(isDemanded()).toBe(false);
});
