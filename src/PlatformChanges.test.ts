import { when } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { startSandbox } from '../sandbox/server';
import { serviceConfig } from './api/ServiceConfig';
import { Validator } from './model/checks/Validator';
import { AuthFieldSettingStore } from './model/settings/AuthFieldSettingStore';
import { GetAppInfoUtils } from './model/settings/GetAppInfoUtils';
import { LogisticsSettingStore } from './model/settings/LogisticsSettingStore';
import { Hub } from './platform/Hub';
import { Toast } from './platform/Toast';
import { ServerEventDispatcher } from './ServerEventDispatcher';
import { StartupData } from './StartupData';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
  serviceConfig.setImageUrlByPrex(sandbox.url);
  const token = sandbox.platform.login(sandbox.platform.records.accounts[0]);
  ApiTokenService.setToken(token);
  Hub.onMessage(message => ServerEventDispatcher.handleEvent(message.method, message, () => {}));
  Hub.connect({ url: `${sandbox.url}/ws/hubs/app`, token });
  while (!sandbox.platform.push('Auth.Car.GetCarDetail'))
    await new Promise(resolve => setTimeout(resolve, 20));
});
afterAll(async () => {
  Hub.stop();
  // Nothing is missing any more, and nothing is asked for again.
  ApiTokenService.removeToken();
  StartupData.loadMissing();
  await new Promise(resolve => setTimeout(resolve, 300));
  Toast.hide();
  await sandbox.close();
});

const set = (settings: object) =>
  fetch(`${sandbox.url}/sandbox/settings`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(settings),
  });

test('what the platform changes shows in the running app', async () => {
  await set({
    logistics: { AuthTypeForCarrier: '0', PaymentMethod: '5,2' },
    business: { CustomStatisticsName: '货柜' },
    app: { companyEmail: 'new@example.com' },
    rules: { mobileNo: { regex: '^139\\d{8}$', message: '请使用139号码' } },
  });
  await when(() => !LogisticsSettingStore.isOn('AuthTypeForCarrier'));
  expect(LogisticsSettingStore.paymentMethod).toEqual(['银行卡支付', '线下支付']);
  await when(() => AuthFieldSettingStore.ConteinerName === '货柜');
  await when(() => GetAppInfoUtils.getCompanyEmail() === 'new@example.com');
  expect(Validator.phone('13800000000')).toBe(false);
  expect(Toast.current?.text).toBe('请使用139号码');

  await set({ fields: { 车辆认证字段必填配置: { Belonger: { isRequired: true } } } });
  await when(() => !!AuthFieldSettingStore.belonger.isRequired);
  await set({ fields: { 车辆认证字段必填配置: { Belonger: { isRequired: false } } } });
  await when(() => AuthFieldSettingStore.belonger.isRequired === false);
});
