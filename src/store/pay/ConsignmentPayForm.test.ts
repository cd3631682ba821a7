import { waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { holdAnswers, playSandbox, settled } from '../../../jest/playSandbox';
import { openWallet, tradeAtBank } from '../../../sandbox/world/wallet';
import { BillReview } from '../../api/BillReview';
import type { WaitPayConsignment } from '../../api/bill/SettleAccountServiceProxy';
import { AccountSession } from '../../model/AccountSession';
import { ActionLocks } from '../../model/actions/ActionLocks';
import { stillStands } from '../../model/actions/Seen';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayForm } from './ConsignmentPayForm';
import { ConsignmentPayStore } from './ConsignmentPayStore';
import { TaxStore } from './TaxStore';

const sandbox = playSandbox();

const leadBack = jest.spyOn(Router, 'popTo').mockImplementation(() => {});

beforeEach(async () => {
  leadBack.mockClear();
  await sandbox.door('reset');
  sandbox.logIn('13800000003');
  await Promise.all([LogisticsSettingStore.getServerConfig(), TaxStore.refreshTaxSetting()]);
  runInAction(() => {
    TaxStore.taxRateByPlatform = 6;
  });
});
afterEach(Toast.hide);

const toPay = async () =>
  (await BillReview.getSettleAccountService().getWaitPayConsignmentList('pay')).items.filter(
    ({ canPay }) => canPay,
  );
const formOf = (record: WaitPayConsignment) => new ConsignmentPayForm(record, () => {});

/** A direct load whose price contains the fee, of which 100 have been paid. */
const record = {
  feeId: '1',
  isDirectAssign: true,
  taxValueMode: 'haveTax',
  calculateFeeType: 'load',
  transportPrice: 100,
  truck_UnitAmount: 10,
  alreadyPayMoney: 100,
} as WaitPayConsignment;

test('a part is paid with the fee on the whole, typed or not', () => {
  const form = formOf(record);
  const amounts = () => [form.copeWith, form.actualPayment, form.tax, form.sumNumber];
  expect(amounts()).toEqual(['940.00', '840.00', '60.00', '900.00']);
  form.actualPayment = '840';
  expect(amounts()).toEqual(['940.00', '840', '60.00', '900.00']);
  form.setBalanceType('sign');
  expect(form.basePrice).toBeUndefined();
});

test('a record without payments, and one that is counted in no way the app offers', () => {
  const form = formOf({ ...record, alreadyPayMoney: null, calculateFeeType: 'minWeight' });
  expect([form.payPrice, form.actualPayment, form.balanceType]).toEqual(['0.00', '940.00', 'load']);
  form.actualPayment = '500';
  expect([form.tax, form.sumNumber]).toEqual(['31.91', '531.91']);
});

const viaCarrier = { ...record, isDirectAssign: false, taxValueMode: 'noTax' } as const;
const offline = (form: ConsignmentPayForm) => form.choosePayWay('线下支付');

test.each<
  [string, settings: string | number, WaitPayConsignment, (form: ConsignmentPayForm) => void, string?]
>([
  ['a fee that nobody chose', '1,2', record, () => {}, '请选择是否含服务费!'],
  [
    'a carrier’s load without the fee',
    '1,2',
    viaCarrier,
    form => form.checkTax(true),
    '非直发运单不允许操作服务费！',
  ],
  [
    'a price with the fee',
    '1,2',
    record,
    form => form.checkTax(false),
    '运单已经含服务费，不允许设置不含服务费！',
  ],
  [
    'a fee from an oil card',
    '1,2',
    record,
    form => {
      form.checkTax(true);
      form.choosePayWay('电子油卡支付');
    },
    '含服务费时不允许选择电子油卡支付!',
  ],
  [
    'nothing',
    '1',
    viaCarrier,
    form => {
      form.actualPayment = '0';
    },
    '运费范围必须大于0且小于5万',
  ],
  [
    '50,000',
    '1',
    viaCarrier,
    form => {
      form.actualPayment = '50000';
    },
    '运费范围必须大于0且小于5万',
  ],
  [
    '49,999.99, but to nobody',
    2,
    viaCarrier,
    form => {
      form.actualPayment = '49999.99';
    },
    '请选择收款账户',
  ],
  ['offline, but how', '1', viaCarrier, offline, '请选择付款方式'],
])('%s is not paid', async (_, settings, load, edit, text) => {
  await sandbox.door('settings', { tax: { driver: settings } });
  await TaxStore.refreshTaxSetting();
  const form = formOf(load);
  edit(form);
  if (Toast.current?.text !== text) expect(form.checkParame()).toBe(false);
  expect(Toast.current?.text).toBe(text);
});

test('without a way of paying nothing is paid', async () => {
  await sandbox.door('settings', { logistics: { PaymentMethod: '' } });
  await LogisticsSettingStore.getServerConfig();
  const form = formOf(viaCarrier);
  expect([form.payType, form.checkParame(), Toast.current?.text]).toEqual([
    '无支付方式',
    false,
    '请选择支付方式!',
  ]);
});

test('late answers reach neither another way of paying nor the next payment', async () => {
  const [first, second] = await toPay();
  const form = formOf(first);
  form.choosePayWay('银行卡支付');
  expect(form.isCheckAgree).toBe(true);
  form.choosePayWay('线下支付');
  await settled();
  expect([form.receiver, form.isCheckAgree]).toEqual([undefined, false]);

  const letThrough = holdAnswers('GetPayData');
  form.choosePayWay('电子油卡支付');
  form.leave();
  expect(ConsignmentPayStore.payType).toBe('');
  const next = formOf(second);
  await next.load();
  letThrough();
  await settled();
  expect(next.payType).toBe('余额支付');
  expect(next.receiver?.receiverId).toBe(second.driverId);
  expect(form.receiver).toBeUndefined();
});

test('an oil card that is the first way of paying is there from the start', async () => {
  await sandbox.door('settings', { logistics: { PaymentMethod: '4' } });
  await LogisticsSettingStore.getServerConfig();
  const [open] = await toPay();
  const form = formOf(open);
  await form.load();
  await waitFor(() => expect([form.payType, form.oilData?.status]).toEqual(['电子油卡支付', 'valid']));
});

test('a rate that the platform does not name is no rate of 0', async () => {
  await sandbox.door('fault', { path: 'GetTaxRate', body: { success: true, result: {} } });
  await TaxStore.getTaxRateByPlatform('O1E000');
  const [open] = await toPay();
  formOf({ ...open, isDirectAssign: true }).checkTax(true);
  expect(Toast.current?.text).toBe('平台未设置服务费比例，不允许选中含服务费！');
});

test('a payment waits for the account that it goes to, and asks again for one that did not come', async () => {
  const form = formOf((await toPay())[0]);
  await sandbox.door('fault', { path: 'GetPayData', status: 500 });
  await form.load();
  expect(form.receiver).toBeUndefined();
  await form.defaults();
  expect(form.receiver?.isDefaultReceiver).toBe(true);
});

test.each([true, false])('a driver is offered an oil card where the company has one: %s', async hasOwn => {
  const { world } = sandbox.platform;
  const [open] = await toPay();
  for (const owner of [open.driverId, ...(hasOwn ? [] : ['enterprise-3'])])
    for (const card of world.oilCards.of('ownerId', owner)) world.oilCards.delete(card);
  const offer = jest.fn();
  const form = new ConsignmentPayForm(open, offer);
  form.choosePayWay('电子油卡支付');
  await settled();
  expect(offer).toHaveBeenCalledTimes(hasOwn ? 1 : 0);
  if (!hasOwn) expect(Toast.current?.text).toBe('您还未开通油卡功能，请开卡后使用');
});

test('a late success names what was paid, and leaves alone what is typed by then', async () => {
  const form = formOf((await toPay())[0]);
  await form.load();
  form.actualPayment = '100';
  const letThrough = holdAnswers('SubmitConsignmentPay');
  const sent = ActionLocks.send(form.subject, form.pay(), { onLateFailure: () => {} });
  form.actualPayment = '20';
  letThrough();
  await sent;
  expect(Toast.current?.text).toMatch(/的运费100元支付成功!$/);
  expect(leadBack).not.toHaveBeenCalled();
  await waitFor(() => expect([form.payPrice, form.actualPayment]).toEqual(['100.00', '20']));
});

test('who is not certified is told so, and pays nobody', async () => {
  AccountSession.end();
  sandbox.logIn('13800000005');
  expect(await TaxStore.getTaxRateByPlatform('O1E000')).toBe(false);
  expect(Toast.current?.text).toBe('当前企业未认证');
});

/** The next press after one of which nobody knows the end: it sends nothing before the sum is typed again. */
async function pressAgain(form: ConsignmentPayForm) {
  expect(await stillStands(form.seen(), async () => true)).toBe(false);
  expect(Toast.current?.text).toBe('该运费已有变动，请核对后再支付');
  expect([form.payPrice, form.basePrice, form.checkParame()]).toEqual(['100.10', '', false]);
}

test('a payment without an answer is shown before another one is made', async () => {
  const form = formOf((await toPay())[0]);
  await form.load();
  form.actualPayment = '100.10';
  await form.pay().requestPromise();
  await pressAgain(form);
});

test('what was paid on a page of the bank is not paid again, though the page was left before it said so', async () => {
  const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
  const { world, bankVisits } = sandbox.platform;
  await sandbox.door('settings', { wallet: { channel: '宝付' } });
  tradeAtBank(world, openWallet(world, 'enterprise-3').ownerId, 'recharge', 9000);
  const form = formOf((await toPay())[0]);
  await form.load();
  form.actualPayment = '100.10';
  await ActionLocks.send(form.subject, form.pay(), { onLateFailure: () => {} });
  expect(push).toHaveBeenCalledWith('CommonWebPage', expect.objectContaining({ title: '单车结算' }));
  expect(leadBack).not.toHaveBeenCalled();
  for (const visit of bankVisits.values()) visit.run?.({});
  await pressAgain(form);
});
