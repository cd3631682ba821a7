import { waitFor } from '@testing-library/react-native';
import { when } from 'mobx';
import { playSandbox } from '../jest/playSandbox';
import { Validator } from './model/checks/Validator';
import { AuthFieldSettingStore } from './model/settings/AuthFieldSettingStore';
import { GetAppInfoUtils } from './model/settings/GetAppInfoUtils';
import { LogisticsSettingStore } from './model/settings/LogisticsSettingStore';
import { Hub } from './platform/Hub';
import { Toast } from './platform/Toast';
import { ServerEventDispatcher } from './ServerEventDispatcher';

const sandbox = playSandbox();
const set = (settings: object) => sandbox.command('settings', settings);

beforeAll(async () => {
  const token = sandbox.logIn('13800000001');
  Hub.onMessage(message => ServerEventDispatcher.handleEvent(message.method, message, () => {}));
  Hub.connect({ url: `${sandbox.url}/ws/hubs/app`, token });
  await waitFor(() => expect(sandbox.platform.push('Auth.Car.GetCarDetail')).toBe(1));
});
afterAll(Hub.stop);

test('changed settings of the platform are used at once in the running app', async () => {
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
