import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { playSandbox, settled } from '../../jest/playSandbox';
import { LogisticsSettingStore } from '../model/settings/LogisticsSettingStore';
import { StorageKeys } from '../model/storage/StorageKeys';
import { Router } from '../platform/Router';
import { Storage } from '../platform/Storage';
import { restoreSession } from '../Session';
import { LoginStore } from '../store/account/LoginStore';
import { settledForm } from './settledForm';

const sandbox = playSandbox();
beforeAll(() => {
  jest.spyOn(Router, 'reset').mockImplementation(() => {});
  jest.useFakeTimers({ doNotFake: ['nextTick', 'performance', 'queueMicrotask', 'setImmediate'] });
});
afterEach(async () => {
  LoginStore.cleanUserInfo();
  await sandbox.command('reset');
});

const Form = settledForm(() => <Text>表单</Text>, ['Logistics', 'CarLoadUpper']);

/** Starts the app while requests to `path` fail. Answers whether a form opens. */
async function opensWithout(path: string, fault: object) {
  await sandbox.command('fault', { path, times: 100, ...fault });
  sandbox.logIn('13800000001');
  await restoreSession();
  const { queryByText, unmount } = await render(<Form />);
  await act(settled);
  const isOpen = !!queryByText('表单');
  await unmount();
  return isOpen;
}

const KEY = 'Setting/GetSettingByTop';

test.each<[does: string, answer: string, path: string, fault: object]>([
  ['waits for', 'a setting whose answer was lost', KEY, { cut: true }],
  ['waits for', 'a setting that a broken server cannot read', KEY, { status: 500, body: { success: false } }],
  ['waits for', 'the data of its user', 'Account/GetUserInfo', { status: 500 }],
  ['opens without', 'a setting that the server refuses', KEY, { body: { success: false } }],
  ['opens without', 'a setting that an older platform does not know', KEY, { status: 404 }],
  ['opens without', 'a setting that it does not name', 'GetSettingFields', { status: 500 }],
])('a form %s %s', async (does, _answer, path, fault) => {
  expect(await opensWithout(path, fault)).toBe(does === 'opens without');
});

test('a form opens with the settings of the last start, but not with those of another session', async () => {
  expect(await opensWithout('none', {})).toBe(true);
  const stored = (await Storage.read(StorageKeys.SettingsKey)) ?? '';
  LoginStore.cleanUserInfo();
  expect(await opensWithout(KEY, { cut: true })).toBe(false);

  LoginStore.cleanUserInfo();
  await Storage.write(StorageKeys.SettingsKey, stored);
  expect(await opensWithout(KEY, { cut: true })).toBe(true);
});

test('a setting that the server refused for a moment is loaded when a form opens', async () => {
  await sandbox.command('settings', { logistics: { ReceivingIdCard: '1' } });
  await sandbox.command('fault', { path: 'GetLogisticsSetting', status: 500, body: { success: false } });
  sandbox.logIn('13800000001');
  await restoreSession();
  await settled();
  expect(LogisticsSettingStore.isShowIdCardNo).toBe(false);
  await render(<Form />);
  await act(settled);
  expect(LogisticsSettingStore.isShowIdCardNo).toBe(true);
});
