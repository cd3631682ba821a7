import { holdAnswers, playSandbox, settled } from '../../../jest/playSandbox';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { getFinishPermission } from '../carrier/CarrierOrderStore';
import { selectItem } from '../source/selectItem';
import { GetUserAppLimitStore } from './GetUserAppLimitStore';
import { LoginStore } from './LoginStore';

const sandbox = playSandbox();
const reset = jest.spyOn(Router, 'reset').mockImplementation(() => {});

beforeEach(() => {
  LoginStore.cleanUserInfo();
  reset.mockClear();
});

const logIn = (phone: string) => {
  const tokenValue = sandbox.platform.login(sandbox.platform.accountNamed(phone)!);
  return LoginStore.handleAfterLogin({ tokenValue }, phone);
};

test.each([
  ['13800000001', ['全部', '委托平台', '自选承运商', '承运竞价'], 0],
  ['13800000002', ['全部', '委托平台', '自选承运商', '承运竞价'], 1],
  ['13800000003', ['全部', '委托平台', '自选承运商', '承运竞价', '司机抢单', '自选司机'], 0],
])('after the login, %s sees the tabs and ways to publish of its role', async (phone, ways, selectedTab) => {
  await logIn(phone);
  await LoginStore.getPatternSet();
  expect(selectItem()[0].data.map(({ title }) => title)).toEqual(ways);
  expect(reset).toHaveBeenCalledWith('MainScreen', { selectedTab });
});

test('a second login works while the first one is still loading its user', async () => {
  const letThrough = holdAnswers('GetUserInfo');
  const earlier = logIn('13800000001');
  await logIn('13800000002');
  letThrough();
  await earlier;
  expect(LoginStore.userInfo.accountName).toBe('13800000002');
  expect(reset).toHaveBeenCalledTimes(1);
});

test('a logout that fails on the server shows no error on the login screen', async () => {
  await logIn('13800000001');
  Toast.hide();
  await sandbox.command('fault', { path: 'LoginOut', status: 500 });
  LoginStore.loginOut();
  await settled();
  expect(Toast.current).toBeUndefined();
});

test('after a lost registration, the user is not told that his account does not exist', async () => {
  Toast.hide();
  expect(await LoginStore.hasPassword('13911112222', 'Hello2026')).toBeUndefined();
  expect(Toast.current).toBeUndefined();
});

test('loading the rights in the background does not hide a toast', async () => {
  await logIn('13800000001');
  Toast.show('请先进行资料认证');
  await LoginStore.getUserInfo();
  expect(Toast.current?.text).toBe('请先进行资料认证');
});

test('after a new certification, the rights are loaded at once', async () => {
  await logIn('13800000005');
  await LoginStore.getPatternSet();
  expect(getFinishPermission()).toBe(false);
  await sandbox.command('account', { phone: '13800000005', enterpriseId: 'enterprise-2' });
  await LoginStore.getUserInfo();
  await settled();
  expect(getFinishPermission()).toBe(true);
});

test('a right inside a page is independent of the right to open that page', () => {
  const point = (key: string) => ({ key, isHad: true });
  GetUserAppLimitStore.apply([
    {
      pageKey: 'ReceiptIndexForOrder',
      isHad: false,
      limitPoints: [point('ReceiptLimit.UpdateStatusToCarrierConfirm')],
    },
    {
      pageKey: 'ExceptionIndex',
      isHad: true,
      limitPoints: [point('ReceiptLimit.UpdateStatusToShipperConfirm')],
    },
    { pageKey: 'Unknown', isHad: true, limitPoints: [] },
  ]);
  const {
    isHasHuiDanLimit,
    ReceiptLimitUpdateStatusToCarrierConfirm,
    ReceiptLimitUpdateStatusToShipperConfirm,
  } = GetUserAppLimitStore;
  expect([
    isHasHuiDanLimit,
    ReceiptLimitUpdateStatusToCarrierConfirm,
    ReceiptLimitUpdateStatusToShipperConfirm,
  ]).toEqual([false, true, undefined]);
  GetUserAppLimitStore.clearData();
  expect(GetUserAppLimitStore.isHasHuiDanLimit).toBeUndefined();
});

test('an answer without rights changes none', async () => {
  await logIn('13800000001');
  await sandbox.command('fault', { path: 'GetUserAppLimit', nulls: ['pages'] });
  await GetUserAppLimitStore.getUserAppLimit();
  expect(GetUserAppLimitStore.SourceOrderLimitCreate).toBe(true);
});

test('a login says so if the server has no data of the user', async () => {
  Toast.hide();
  await sandbox.command('fault', { path: 'GetUserInfo', body: { success: true, result: null } });
  await logIn('13800000001');
  expect([Toast.current?.text, reset.mock.calls]).toEqual(['呀，出了一点小状况!', []]);
});
