/*
 * Tests stores and requests against a sandbox server that runs inside the test process, so a test
 * can both call the app's code and look into the server's records. All tests share one server and
 * the module-level stores; what they change is put back after each test. The cases cover field
 * rules, stored dictionaries and the request for an SMS code.
 */
import { runInAction, when } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { startSandbox } from '../../sandbox/server';
import { serviceConfig } from '../api/ServiceConfig';
import { Storage } from '../platform/Storage';
import { Toast } from '../platform/Toast';
import { AuthFieldSettingStore } from './AuthFieldSettingStore';
import { DefaultAuthFieldSettings } from './DefaultAuthFieldSettings';
import { QMTScope } from './enums/SharedEnums';
import { PickerDataStore } from './PickerDataStore';
import { RegexVerifier } from './RegexVerifier';
import { sendVerifyCode } from './sendVerifyCode';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  // Port 0 lets the system choose a free port, so the address is known only after the start and
  // must be passed to serviceConfig then.
  sandbox = await startSandbox({ port: 0 });
  serviceConfig.setImageUrlByPrex(sandbox.url);
});
afterAll(() => sandbox.close());
// Server records, verification rules and a visible toast would otherwise reach the next test.
afterEach(() => {
  sandbox.platform.reset();
  RegexVerifier.initRegularData();
  Toast.hide();
});

/**
 * Sends a command to the sandbox over HTTP, for example to make a path fail a given number of
 * times.
 */
const door = (command: string, body: object) =>
  fetch(`${sandbox.url}/sandbox/${command}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });

test('a form that demands a field does so until the rules are loaded again', () => {
  AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings);
  // Changes the shared rule directly, as a form would; the second refreshData must undo it.
  runInAction(() => {
    AuthFieldSettingStore.belonger.isRequired = true;
  });
  expect(AuthFieldSettingStore.belonger.isRequired).toBe(true);
  AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings);
  expect(AuthFieldSettingStore.belonger.isRequired).toBe(false);
});

test('a stored dictionary serves without the server, a damaged one is fetched again', async () => {
  const [account] = sandbox.platform.records.accounts;
  // Gets a token straight from the platform object, without a login request.
  ApiTokenService.setToken(sandbox.platform.login(account));
  // Cut off in the middle of an entry, so it can't be parsed; the car lengths below are complete.
  await Storage.write('carType', '[{"id":"1","na');
  await Storage.write('carLength', '[{"id":"1","name":"9.6 米"}]');
  // Set before the first load, so that storage is the only source left for the dictionaries. The
  // fault ends after six answers, which lets a later load succeed.
  await door('fault', { path: 'GetDataDictionaries', status: 500, times: 6 });

  PickerDataStore.getDataDictionaries();
  // Waits for organizeList, because a list that stays empty gives no sign of its own that loading
  // is done.
  await when(() => !!PickerDataStore.organizeList.nodes);
  expect(PickerDataStore.carLengthTypeList).toEqual([{ id: '1', name: '9.6 米' }]);
  expect(PickerDataStore.carTypeList).toEqual([]);

  PickerDataStore.getDataDictionaries();
  // The list was empty after the first load, so entries here must come from the server.
  await when(() => PickerDataStore.carTypeList.length > 1);
  // The fetched list must also have replaced the damaged text in storage. If nothing were stored,
  // JSON.parse would throw on the empty text and fail the test.
  expect(JSON.parse((await Storage.read('carType')) ?? '')).toEqual(PickerDataStore.carTypeList);
});

test('the platform reads the encrypted request for an SMS code', async () => {
  const report = await new Promise(resolve => {
    // The function returns true at once and reports the outcome later through the callback. A
    // failed expectation in here rejects the promise, so the test fails instead of waiting.
    expect(sendVerifyCode('13800000001', QMTScope.EnterpriseLogon, resolve)).toBe(true);
  });
  expect(report).toBe(true);
  // Looks at the server's side: exactly one code was recorded, so the request was understood and
  // not sent twice.
  expect(sandbox.platform.records.smsCodes).toHaveLength(1);
});
