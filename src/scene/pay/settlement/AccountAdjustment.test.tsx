import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { playSandbox, settled } from '../../../../jest/playSandbox';
import { AuthApi } from '../../../api/AuthApi';
import { BillReview } from '../../../api/BillReview';
import { ActionLocks } from '../../../model/actions/ActionLocks';
import { LogisticsSettingStore } from '../../../model/settings/LogisticsSettingStore';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { ConsignmentPayForm } from '../../../store/pay/ConsignmentPayForm';
import { TaxStore } from '../../../store/pay/TaxStore';
import { AccountAdjustment } from './AccountAdjustment';
import { SettlementItem } from './SettlementItem';

const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000003');
  await Promise.all([LogisticsSettingStore.getServerConfig(), TaxStore.refreshTaxSetting()]);
  runInAction(() => {
    TaxStore.taxRateByPlatform = 6;
  });
});

const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
const openFreight = async () => {
  const { items } = await BillReview.getSettleAccountService().getWaitPayConsignmentList('pay');
  return items.find(({ canPay, taxValueMode }) => canPay && taxValueMode === 'noTax')!;
};

test('a payment from the balance is not sent before the app knows whether it needs a password', async () => {
  render(<AccountAdjustment itemData={await openFreight()} />);
  await act(settled);
  await sandbox.command('fault', { path: 'GetView', status: 500 });
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(Toast.current?.text).toBe('暂时无法确认支付渠道，请稍后再试'));
  expect(push).not.toHaveBeenCalled();
  await waitFor(() => expect(screen.getByText('支付')).toBeEnabled());
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(push.mock.calls[0]?.[0]).toBe('CheckPayPwd'));
  expect(await sandbox.command('requests', { path: 'SubmitConsignmentPay' })).toHaveLength(0);
});

test('a freight that was just paid does not open again, though the list still offers it', async () => {
  const item = await openFreight();
  const form = new ConsignmentPayForm(item, () => {});
  await form.load();
  await form.pay().requestPromise();
  push.mockClear();
  const update = jest.fn();
  render(<SettlementItem item={item} update={update} />);
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(Toast.current?.text).toBe('该运费已支付'));
  expect(push).not.toHaveBeenCalled();
  expect(update).toHaveBeenCalled();
});

test('a freight whose payment is still running does not open again', async () => {
  const item = await openFreight();
  push.mockClear();
  ActionLocks.lock(`pay/${item.feeId}`);
  render(<SettlementItem item={item} update={() => {}} />);
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(Toast.current?.text).toBe('上一次操作仍在处理中，请稍候'));
  expect(push).not.toHaveBeenCalled();
  ActionLocks.free(`pay/${item.feeId}`);
});

test('after a failure, the next press opens the payment, however quick it is', async () => {
  const item = await openFreight();
  push.mockClear();
  render(<SettlementItem item={item} update={() => {}} />);
  await sandbox.command('fault', { path: 'GetTaxRate', status: 500 });
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(Toast.current?.text).toBe('服务器繁忙，请稍后重试'));
  await act(settled);
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(push).toHaveBeenCalledWith('AccountAdjustment', expect.anything()));
});

test('of two freights that are pressed in a row, only the last one opens, as both share the rate of the fee', async () => {
  const item = await openFreight();
  const next = { ...item, feeId: 'next' };
  const rate = jest.spyOn(AuthApi.getEnterpriseService(), 'getTaxRate');
  const freight = jest.spyOn(BillReview.getSettleAccountService(), 'getWaitPayConsignmentList');
  let fail = (_: unknown) => {};
  freight.mockRejectedValue([]).mockReturnValueOnce(
    new Promise((_, reject) => {
      fail = reject;
    }),
  );
  push.mockClear();
  render(
    <>
      <SettlementItem item={item} update={() => {}} />
      <SettlementItem item={next} update={() => {}} />
    </>,
  );
  const [first, second] = screen.getAllByText('支付');
  fireEvent.press(first);
  await waitFor(() => expect(rate).toHaveBeenCalledTimes(1));
  await act(() => rate.mock.results[0].value);
  fireEvent.press(second);
  fail([]);
  await waitFor(() => expect(push).toHaveBeenCalled());
  expect(push.mock.calls).toEqual([['AccountAdjustment', expect.objectContaining({ itemData: next })]]);
});
