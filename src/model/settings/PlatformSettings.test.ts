import { runInAction, when } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { holdAnswers, playSandbox } from '../../../jest/playSandbox';
import { serviceConfig } from '../../api/ServiceConfig';
import { QMTScope } from '../../enums/SharedEnums';
import { Storage } from '../../platform/Storage';
import { Toast } from '../../platform/Toast';
import { RegexVerifier } from '../checks/RegexVerifier';
import { Validator } from '../checks/Validator';
import { sendVerifyCode } from '../sendVerifyCode';
import { AuthFieldSettingStore } from './AuthFieldSettingStore';
import { BusinessSettings } from './BusinessSettings';
import { DefaultAuthFieldSettings } from './DefaultAuthFieldSettings';
import { GetAppInfoUtils } from './GetAppInfoUtils';
import { GlobalDataUtils } from './GlobalDataUtils';
import { LogisticsSettingStore } from './LogisticsSettingStore';
import { PickerDataStore } from './PickerDataStore';
import { SysConfigUtils } from './SysConfigUtils';

const sandbox = playSandbox();
beforeAll(async () => {
  serviceConfig.setImageUrlByPrex(sandbox.url);
});
beforeEach(() => ApiTokenService.setToken(sandbox.platform.login(sandbox.platform.records.accounts[0])));
afterEach(() => {
  sandbox.platform.reset();
  RegexVerifier.initRegularData();
  Toast.hide();
});

test('a field that was made required stays required until the rules are loaded again', () => {
  AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings);
  runInAction(() => {
    AuthFieldSettingStore.belonger.isRequired = true;
  });
  expect(AuthFieldSettingStore.belonger.isRequired).toBe(true);
  AuthFieldSettingStore.refreshData(DefaultAuthFieldSettings);
  expect(AuthFieldSettingStore.belonger.isRequired).toBe(false);
});

test('without the server the stored dictionary is used, and a damaged one is loaded again', async () => {
  await Storage.write('carType', '[{"id":"1","na');
  await Storage.write('carLength', '[{"id":"1","name":"9.6 米"}]');
  await sandbox.command('fault', { path: 'GetDataDictionaries', status: 500, times: 4 });

  PickerDataStore.getDataDictionaries();
  await when(() => !!PickerDataStore.organizeList.nodes);
  expect(PickerDataStore.carLengthTypeList).toEqual([{ id: '1', name: '9.6 米' }]);
  expect(PickerDataStore.carTypeList).toEqual([]);

  await sandbox.command('settings', {
    dictionaries: { carType: ['油罐车'] },
    operators: [{ id: '1', name: '总部' }],
  });
  PickerDataStore.getDataDictionaries();
  await when(() => PickerDataStore.carTypeList[0]?.name === '油罐车');
  await when(() => PickerDataStore.organizeList.nodes?.[0].name === '总部');
  expect(JSON.parse((await Storage.read('carType')) ?? '')).toEqual(PickerDataStore.carTypeList);
});

test.each<[path: string, requests: number, load: () => Promise<unknown>, old: unknown, isOld: () => boolean]>(
  [
    [
      'GetLogisticsSetting',
      1,
      LogisticsSettingStore.getServerConfig,
      { items: [{ key: 'ReceivingIdCard', value: '1' }] },
      () => LogisticsSettingStore.isShowIdCardNo,
    ],
    ['GetSettingByTop', 11, BusinessSettings.initSetting, '1', () => BusinessSettings.isOn('DriverExpired')],
    [
      'GetAppInfo',
      1,
      GetAppInfoUtils.getAppInfo,
      { reg: { mobileNo: { regex: '^0$' } } },
      () => !Validator.phoneNoTip('13800000000'),
    ],
  ],
)('a late answer of %s does not bring old settings back', async (path, requests, load, result, isOld) => {
  const asked = async () => (await sandbox.command('requests', { path })).length;
  await sandbox.command('reset', {});
  await sandbox.command('fault', { path, times: requests, body: { success: true, result } });
  const letThrough = holdAnswers(path, requests);
  const late = load();
  while ((await asked()) < requests);
  await load();
  letThrough();
  await late;
  expect(isOld()).toBe(false);
});

test('the platform sets the number of pictures for a step of the transport', async () => {
  const items = [
    null,
    { currentStatus: 'onRoad', picMaxNum: '9,9' },
    { currentStatus: 'loadable', picMaxNum: '2,5' },
  ];
  await LogisticsSettingStore.getProcessSetting();
  await sandbox.command('fault', { path: 'GetProcessSetting', body: { success: true, result: { items } } });
  await LogisticsSettingStore.getProcessSetting();
  const { loadable, acceptance } = LogisticsSettingStore;
  expect([loadable.picMaxNum, acceptance.picMaxNum]).toEqual(['2,5', '1,3']);
});

test('settings that are null or numbers cause no error', async () => {
  const answer = (path: string, result: unknown, times = 1) =>
    sandbox.command('fault', { path, times, body: { success: true, result } });
  await answer('GetSysConfig', {
    SysConfigObj: { isOpenWallet: true, serviceURL: null, apiServiceURL: null, sysVersion: 2 },
  });
  await answer('GetLogisticsSetting', {
    items: [null, { key: 'PaymentMethod', value: 32 }, { key: 'StartedAgreementItem', value: null }],
  });
  await answer('GetSettingByTop', 49, 11);
  await Promise.all([
    SysConfigUtils.getSysConfig(),
    LogisticsSettingStore.getServerConfig(),
    BusinessSettings.initSetting(),
  ]);
  expect(SysConfigUtils).toMatchObject({ isOpenWallet: true });
  expect(SysConfigUtils.getSysVersion()).toBe('2');
  expect(LogisticsSettingStore.paymentMethod).toEqual(['余额支付', '线下支付']);
  expect(LogisticsSettingStore.hasAgreement).toBe(false);
  expect(GlobalDataUtils.getMaximumTonnage()).toBe(49);
});

test('the server can decrypt the request for an SMS code', async () => {
  const report = await new Promise(resolve => {
    expect(sendVerifyCode('13800000001', QMTScope.EnterpriseLogon, resolve)).toBe(true);
  });
  expect(report).toBe(true);
  expect(sandbox.platform.records.smsCodes).toHaveLength(1);
});
