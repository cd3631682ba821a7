import { waitFor } from '@testing-library/react-native';
import { playSandbox } from '../../../jest/playSandbox';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayStore } from '../pay/ConsignmentPayStore';
import { DispathStore } from './DispathStore';
import { PrePayStore } from './PrePayStore';

const sandbox = playSandbox();
beforeAll(async () => {
  await SysConfigUtils.getSysConfig();
});
beforeEach(() => {
  sandbox.logIn('13800000002');
});
afterEach(() => {
  PrePayStore.clearData();
  DispathStore.clearData();
  Toast.hide();
});

const labels = () =>
  PrePayStore.getCellData().flatMap(row => (!row.hideRow && 'label' in row ? row.label : []));

test('each way to pay a prepayment has its own required fields', async () => {
  const refusal = () => (PrePayStore.checkParam() ? '' : Toast.current?.text);
  const choose = (payName: string) => {
    DispathStore.onChangeText('payWay', payName);
    PrePayStore.init(() => {});
  };
  choose('余额支付');
  expect([refusal(), labels()]).toEqual(['', ['付款账户', '收款账户']]);

  choose('电子油卡支付');
  expect([refusal(), labels()]).toEqual(['请等待数据获取完成', ['油卡余额(元)', '操作人', '备注']]);
  await PrePayStore.defaults();
  expect([refusal(), PrePayStore.oilCardBalance]).toEqual(['', 12860.75]);

  choose('线下支付');
  expect([refusal(), labels()]).toEqual(['请选择付款方式!', ['付款方式', '支付时间', '财务记账号', '备注']]);
  await waitFor(() => expect(ConsignmentPayStore.offlineTypes[1]?.label).toBe('银行转账'));
  PrePayStore.paymentMode = ConsignmentPayStore.offlineTypes[1];
  expect(refusal()).toBe('请选择支付时间!');
  PrePayStore.paymentTime = '2026-12-22 16:42:00';
  expect([refusal(), PrePayStore.getPayInfo()]).toEqual([
    '',
    expect.objectContaining({
      dataFrom: 'aPP',
      payWay: 'offonline',
      payDate: '2026-12-22 16:42:00',
      payWayCode: '2',
      isNeedPlatformHelpPay: false,
    }),
  ]);

  // Back on the dispatch form, the choice stays, but the next password check is for a wallet again.
  choose('电子油卡支付');
  PrePayStore.clearData();
  expect([DispathStore.payName, ConsignmentPayStore.payType]).toEqual(['电子油卡支付', '']);
  DispathStore.clearData();
  expect(DispathStore.payName).toBe('余额支付');
});

test('an oil card is offered to a driver who has none, but only if the company has one', async () => {
  const { world } = sandbox.platform;
  const withoutCard = world.drivers.all().find(({ id }) => !world.oilCards.of('ownerId', id).length)!;
  const ask = jest.fn();
  DispathStore.initOpenOilModal(ask);
  DispathStore.onChangeText('payWay', '电子油卡支付');
  DispathStore.onChangeText('isPrePay', '是');
  const choose = () => DispathStore.chooseBack({ driverId: withoutCard.id } as DispatchDriver);
  const ofCompany = world.oilCards.of('ownerId', 'enterprise-2')[0];
  const { status } = ofCompany;
  ofCompany.status = 'invalid';
  choose();
  await waitFor(() => expect(Toast.current?.text).toBe('您还未开通油卡功能，请开卡后使用'));
  expect(ask).not.toHaveBeenCalled();
  ofCompany.status = status;
  choose();
  await waitFor(() => expect(ask).toHaveBeenCalledTimes(1));
  await ask.mock.calls[0][0].onSubmit();
  expect(Toast.current?.text).toBe('开卡成功!');
  expect(await DispathStore.getWalletInfo('oilcard')).toBe(true);
});

test('while the user chooses another driver, the last one is not offered an oil card', async () => {
  const { world } = sandbox.platform;
  const withoutCard = world.drivers.all().find(({ id }) => !world.oilCards.of('ownerId', id).length)!;
  const ask = jest.fn();
  const lead = jest.fn();
  const no = () => false;
  jest.spyOn(Router, 'here').mockReturnValueOnce({ isOpen: () => true, isOnTop: no, hasStayed: no, lead });
  DispathStore.initOpenOilModal(ask);
  DispathStore.onChangeText('payWay', '电子油卡支付');
  DispathStore.onChangeText('isPrePay', '是');
  DispathStore.chooseBack({ driverId: withoutCard.id } as DispatchDriver);
  await waitFor(() => expect(lead).toHaveBeenCalled());
  DispathStore.clearDriver();
  const [[goBack]] = lead.mock.calls;
  goBack();
  expect(ask).not.toHaveBeenCalled();
});
