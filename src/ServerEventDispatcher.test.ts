import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { DataChanges } from 'qmt-app-basic-module/src/DataChanges';
import { playSandbox, settled } from '../jest/playSandbox';
import { BuildConfig } from './platform/BuildConfig';
import { Router } from './platform/Router';
import { Screen } from './platform/Screen';
import { Toast } from './platform/Toast';
import { ServerEventDispatcher } from './ServerEventDispatcher';
import { LoginStore } from './store/account/LoginStore';

const sandbox = playSandbox();
beforeAll(async () => {
  BuildConfig.auto_update_url = sandbox.url;
  Screen.isIOS = false;
  sandbox.logIn('13800000003');
  await LoginStore.getUserInfo();
});

async function requested(): Promise<string[]> {
  await settled();
  return (await sandbox.command('requests')).map(({ path }: { path: string }) => path.split('/').pop());
}

const showModal = jest.fn();
const event = (method: string, data?: unknown) =>
  ServerEventDispatcher.handleEvent(method, { method, data }, showModal);

test.each([
  ['Auth.Car.GetCarDetail', []],
  ['Auth.Driver.GetDriverDetail', []],
  ['Auth.EnterPrise.GetEnterpriseDetail', ['GetUserInfo']],
  ['Auth.DriverStatusInDriverTeam', ['GetUserInfo']],
  ['Auth.UpdateDriverTeamStatus', ['GetUserInfo']],
  ['System.ClientConfig.Modify', ['GetSysConfig']],
  ['Bill.SettingItems.Modify', ['GetLogisticsSetting']],
  ['System.FieldsConfig.Modify', ['GetSettingFields']],
  ['Auth.NewWebMessage', ['HasNewFeedMessage', 'GetNoReadNumber']],
  ['Pay', ['GetView', 'Balance']],
  ['System.Version.Push', ['GetVersion']],
  ['Auth.AccountInfo.CheckUserPassExpire', []],
  ['pay', []],
  ['constructor', []],
])('the event %s without data starts the requests %j', async (method, requests) => {
  const before = await requested();
  DataChanges.pause();
  const refreshes = DataChanges.fromOthers;
  event(method);
  const names = (await requested()).slice(before.length);
  expect(names).toEqual(expect.arrayContaining(requests));
  expect(showModal).not.toHaveBeenCalled();
  if (requests.length) return;
  expect(names).toEqual([]);
  await new Promise(resolve => setTimeout(resolve, 400));
  expect(DataChanges.fromOthers).toBe(refreshes);
});

test('a forced logout ends the session, and the alert’s button opens the login screen', () => {
  const reset = jest.spyOn(Router, 'reset').mockImplementation();
  const scene = jest.spyOn(Router, 'currentScene', 'get').mockReturnValue('MainScreen');

  for (const [data, text] of [
    [{ msg: '您的账号在别处登录' }, '您的账号在别处登录'],
    [undefined, '您的登录已失效，请重新登录'],
  ] as const) {
    ApiTokenService.setToken('token');
    event('Auth.NotifyUserOffline', data);
    expect(ApiTokenService.getToken()).toBe('');
    expect(showModal).toHaveBeenLastCalledWith(text, 'alert', expect.any(Function));
  }

  const [, , press] = showModal.mock.lastCall;
  press();
  scene.mockReturnValue('LoginScreen');
  press();
  expect(reset.mock.calls).toEqual([['LoginScreen']]);
});

test('an expired password shows a toast, or an alert if it must be changed', () => {
  const expired = (isForceModifyPassword: boolean) =>
    event('Auth.AccountInfo.CheckUserPassExpire', { passwordIsExpire: true, isForceModifyPassword });
  showModal.mockClear();
  expired(false);
  expect(Toast.current?.text).toBe('您的密码已到期，请及时修改密码。');
  expect(showModal).not.toHaveBeenCalled();
  expired(true);
  expect(showModal.mock.lastCall?.[0]).toBe('您的密码已到期，请修改密码登录。');
});
