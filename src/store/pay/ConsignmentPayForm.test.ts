import { waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { holdAnswers, playSandbox, settled } from '../../../jest/playSandbox';
import { openWallet, tradeAtBank } from '../../../sandbox/world/wallet';
import { BillReview } from '../../api/BillReview';
import type { WaitPayConsignment } from '../../api/bill/SettleAccountServiceProxy';
import { ServiceHttpClient } from '../../api/ServiceHttpClient';
import { AccountSession } from '../../model/AccountSession';
import { ActionLocks } from '../../model/actions/ActionLocks';
import { stillStands } from '../../model/actions/Seen';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { ConsignmentPayForm } from './ConsignmentPayForm';
import { ConsignmentPayStore } from './ConsignmentPayStore';
import { receiversOf } from './receiversOf';
import { TaxStore } from './TaxStore';

const sandbox = playSandbox();

const leadBack = jest.spyOn(Router, 'popTo').mockImplementation(() => {});

beforeEach(async () => {
  leadBack.mockClear();
  await sandbox.command('reset');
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
/** Makes the only choice about the service fee that this waybill allows. */
const chooseFee = (form: ConsignmentPayForm) => form.checkTax(form.itemData.taxValueMode === 'haveTax');

/** The shipper has sent the truck himself. The price contains the service fee, and 100 yuan are paid. */
const record = {
  feeId: '1',
  isDirectAssign: true,
  taxValueMode: 'haveTax',
  calculateFeeType: 'load',
  transportPrice: 100,
  truck_UnitAmount: 10,
  alreadyPayMoney: 100,
} as WaitPayConsignment;

test('the service fee is that of the whole freight, also when only a part is paid', () => {
  const form = formOf(record);
  const amounts = () => [form.copeWith, form.actualPayment, form.tax, form.sumNumber];
  expect(amounts()).toEqual(['940.00', '840.00', '60.00', '900.00']);
  form.actualPayment = '840';
  expect(amounts()).toEqual(['940.00', '840', '60.00', '900.00']);
  form.setBalanceType('sign');
  expect(form.basePrice).toBeUndefined();
});

test('a freight without payments and with an unknown way of counting can be paid', () => {
  const form = formOf({ ...record, alreadyPayMoney: undefined, calculateFeeType: 'minWeight' });
  expect([form.payPrice, form.actualPayment, form.balanceType]).toEqual(['0.00', '940.00', 'load']);
  form.actualPayment = '500';
  expect([form.tax, form.sumNumber]).toEqual(['31.91', '531.91']);
});

const viaCarrier = { ...record, isDirectAssign: false, taxValueMode: 'noTax' } as const;
const offline = (form: ConsignmentPayForm) => form.choosePayWay('线下支付');

test.each<
  [string, settings: string | number, WaitPayConsignment, (form: ConsignmentPayForm) => void, string?]
>([
  ['no choice about the service fee', '1,2', record, () => {}, '请选择是否含服务费!'],
  [
    'the service fee, for a truck of a carrier',
    '1,2',
    viaCarrier,
    form => form.checkTax(true),
    '非直发运单不允许操作服务费！',
  ],
  [
    'no service fee, although the price contains it',
    '1,2',
    record,
    form => form.checkTax(false),
    '运单已经含服务费，不允许设置不含服务费！',
  ],
  [
    'the service fee, paid by oil card',
    '1,2',
    record,
    form => {
      form.checkTax(true);
      form.choosePayWay('电子油卡支付');
    },
    '含服务费时不允许选择电子油卡支付!',
  ],
  [
    'an amount of 0',
    '1',
    viaCarrier,
    form => {
      form.actualPayment = '0';
    },
    '运费范围必须大于0且小于5万',
  ],
  [
    'an amount of 50,000',
    '1',
    viaCarrier,
    form => {
      form.actualPayment = '50000';
    },
    '运费范围必须大于0且小于5万',
  ],
  [
    '49,999.99 without a receiving account',
    2,
    viaCarrier,
    form => {
      form.actualPayment = '49999.99';
    },
    '请选择收款账户',
  ],
  ['an offline payment without its way of paying', '1', viaCarrier, offline, '请选择付款方式'],
])('%s: the payment is refused', async (_, settings, load, edit, text) => {
  await sandbox.command('settings', { tax: { driver: settings } });
  await TaxStore.refreshTaxSetting();
  const form = formOf(load);
  edit(form);
  if (Toast.current?.text !== text) expect(form.checkParame()).toBe(false);
  expect(Toast.current?.text).toBe(text);
});

test('without a way of paying, or if the platform has closed it since, the payment is refused', async () => {
  const open = formOf(viaCarrier);
  await sandbox.command('settings', { logistics: { PaymentMethod: '' } });
  await LogisticsSettingStore.getServerConfig();
  expect([open.checkParame(), Toast.current?.text]).toEqual([false, '系统未开启此支付方式!']);
  const form = formOf(viaCarrier);
  expect([form.payType, form.checkParame(), Toast.current?.text]).toEqual([
    '无支付方式',
    false,
    '请选择支付方式!',
  ]);
});

test('the money goes to the chosen captain, whatever was tapped before, and the platform pays only if asked to', async () => {
  const withCaptain = (await toPay()).map(async freight => {
    const accounts = await receiversOf('balance', freight.driverId, freight.belong);
    return { freight, captain: accounts.find(({ isBelongtoDriver }) => !isBelongtoDriver) };
  });
  const { freight, captain } = (await Promise.all(withCaptain)).find(each => each.captain)!;
  const form = formOf(freight);
  await form.load();
  form.chooseReceiver(captain!);
  form.toggleAgree();
  for (const [payType, byPlatform] of [
    ['银行卡支付', true],
    ['线下支付', false],
    ['余额支付', true],
  ] as const) {
    form.choosePayWay(payType);
    await settled();
    expect(form.isCheckAgree).toBe(byPlatform);
    if (payType !== '线下支付') expect(form.receiver?.receiverId).toBe(captain?.receiverId);
  }
  expect(form.receiver).toEqual(captain);
});

test('if the chosen captain has no oil card, one can be opened for him, and gets the money', async () => {
  const { oilCards, drivers } = sandbox.platform.world;
  const freight = (await toPay()).find(({ driverId }) => drivers.get(driverId)?.captainId)!;
  const captain = (await receiversOf('balance', freight.driverId)).find(each => !each.isBelongtoDriver)!;
  for (const card of oilCards.of('ownerId', captain.receiverId)) oilCards.delete(card);
  const form = new ConsignmentPayForm(freight, open => void open());
  form.chooseReceiver(captain);
  form.choosePayWay('电子油卡支付');
  await settled();
  expect(form.receiver?.receiverId).toBe(captain.receiverId);
});

test('a card that was corrected stays corrected after another way of paying', async () => {
  const [freight] = await toPay();
  const { bankCards } = sandbox.platform.world;
  bankCards.add({ ...bankCards.of('ownerId', freight.driverId)[0], id: 'second' });
  const form = formOf(freight);
  form.choosePayWay('银行卡支付');
  for (const card of await receiversOf('bankcard', freight.driverId, freight.belong))
    form.chooseReceiver(card);
  for (const payType of ['余额支付', '银行卡支付']) {
    form.choosePayWay(payType);
    await settled();
  }
  expect(form.receiver?.bankId).toBe('second');
});

test('without a choice, the default account gets the money, also if accounts have no id', async () => {
  const accounts = [{ receiverId: 'captain' }, { receiverId: 'driver', isDefaultReceiver: true }];
  const form = formOf(record);
  const receiverAmong = async (receiveList: object[]) => {
    await sandbox.command('fault', { path: 'GetPayData', body: { success: true, result: { receiveList } } });
    await form.load();
    return form.receiver?.receiverId;
  };
  expect(await receiverAmong(accounts)).toBe('driver');
  expect(await receiverAmong(accounts.slice(0, 1))).toBeUndefined();
});

test('the same way of paying again changes nothing', () => {
  const form = formOf(viaCarrier);
  offline(form);
  runInAction(() => {
    form.financeNumber = '7';
  });
  offline(form);
  expect(form.financeNumber).toBe('7');
});

test('a late answer changes neither another way of paying nor the next payment', async () => {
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

test('if the oil card is the first way of paying, it is loaded when the form opens', async () => {
  await sandbox.command('settings', { logistics: { PaymentMethod: '4' } });
  await LogisticsSettingStore.getServerConfig();
  const [open] = await toPay();
  const form = formOf(open);
  await form.load();
  await waitFor(() => expect([form.payType, form.oilData?.status]).toEqual(['电子油卡支付', 'valid']));
});

test.each(['haveTax', 'noTax'] as const)(
  'a typed amount stays as long as the freight does, whatever is chosen about the fee: %s',
  taxValueMode => {
    const form = formOf({ ...record, taxValueMode });
    form.actualPayment = '500';
    form.checkTax(true);
    expect([form.isTax, form.actualPayment]).toEqual([true, '500']);
    form.checkTax(false);
    form.setBalanceType('load');
    expect(form.actualPayment).toBe('500');
  },
);

test('without a rate from the platform, the service fee cannot be chosen', async () => {
  await sandbox.command('fault', { path: 'GetTaxRate', body: { success: true, result: {} } });
  await TaxStore.getTaxRateByPlatform('O1E000');
  const [open] = await toPay();
  formOf({ ...open, isDirectAssign: true }).checkTax(true);
  expect(Toast.current?.text).toBe('平台未设置服务费比例，不允许选中含服务费！');
});

test('a payment waits for the receiving account, and asks for it again after an error', async () => {
  const form = formOf((await toPay())[0]);
  await sandbox.command('fault', { path: 'GetPayData', status: 500 });
  await form.load();
  expect(form.receiver).toBeUndefined();
  await form.defaults();
  expect(form.receiver?.isDefaultReceiver).toBe(true);
});

test.each([true, false])(
  'opening an oil card for the driver is only offered if the company has one: %s',
  async hasOwn => {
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
  },
);

test.each([
  ['the whole freight', {}, 'paid'],
  ['a part', { actualPayment: '100' }, undefined],
  ['the whole freight, by the platform', { isCheckAgree: true }, 'paying'],
])('tells the list whether the freight can still be paid: %s', async (_, typed, now) => {
  const onPaid = jest.fn();
  const form = new ConsignmentPayForm((await toPay())[0], () => {}, onPaid);
  await form.load();
  Object.assign(form, typed);
  await ActionLocks.send(form.subject, form.pay(), { onLateFailure: () => {} });
  expect(onPaid.mock.calls).toEqual([[now]]);
});

test('a success that comes late shows the amount that was paid, not the one typed since', async () => {
  const form = formOf((await toPay())[0]);
  await form.load();
  form.actualPayment = '100';
  const letThrough = holdAnswers('SubmitConsignmentPay');
  jest.spyOn(ServiceHttpClient, 'handleTimeout').mockReturnValueOnce(100);
  await ActionLocks.send(form.subject, form.pay(), { onLateFailure: () => {} }).catch(() => {});
  form.actualPayment = '20';
  letThrough();
  await waitFor(() => expect(Toast.current?.text).toMatch(/的运费100元支付成功!$/));
});

test('a company that is not certified cannot pay', async () => {
  AccountSession.end();
  sandbox.logIn('13800000005');
  expect(await TaxStore.getTaxRateByPlatform('O1E000')).toBe(false);
  expect(Toast.current?.text).toBe('当前企业未认证');
});

/** Presses 支付 after a payment without an answer, and cancels. */
async function pressAgain(form: ConsignmentPayForm) {
  chooseFee(form);
  const ask = jest.fn(async () => false);
  expect(await stillStands(form.seen(), ask)).toBe(false);
  const question = /^该运费刚刚已付100.10元，剩余应付[\d.]+元，是否再支付100.1元？$/;
  expect(ask).toHaveBeenCalledWith({ content: expect.stringMatching(question) });
  expect(form.payPrice).toBe('100.10');
}

test('after a payment without an answer, the next press shows what is paid and asks', async () => {
  const form = formOf((await toPay())[0]);
  await form.load();
  form.actualPayment = '100.10';
  await form.pay().requestPromise();
  await pressAgain(form);
  expect(await form.once().newest?.()).toBe('已付100.10元');

  // Pays the rest.
  form.actualPayment = String(Number(form.copeWith) - 100.1);
  await form.pay().requestPromise();
  expect(await stillStands(form.seen(), async () => true)).toBe(false);
  expect(Toast.current?.text).toBe('该运费已支付');
  expect(leadBack).toHaveBeenCalledWith('SettlementTab');
});

test('if a colleague has paid more than is due by the signed weight, the next press sends nothing', async () => {
  const freight = (await toPay()).find(each => each.truck_UnitAmount! > each.sign_UnitAmount!)!;
  const [form, other] = [formOf(freight), formOf(freight)];
  await Promise.all([form.load(), other.load()]);
  chooseFee(form);
  form.setBalanceType('sign');
  other.setBalanceType('load');
  other.actualPayment = String(Number(form.copeWith) + 1);
  await other.pay().requestPromise();
  expect(await stillStands(form.seen(), async () => true)).toBe(false);
  expect([Number(form.actualPayment) < 0, Toast.current?.text]).toEqual([true, '运费范围必须大于0且小于5万']);
});

test('after a payment on the bank’s page, the next press asks, even if the user left that page early', async () => {
  const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
  const { world, bankVisits } = sandbox.platform;
  await sandbox.command('settings', { wallet: { channel: '宝付' } });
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
