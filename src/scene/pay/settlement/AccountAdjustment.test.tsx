import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { playSandbox } from '../../../../jest/playSandbox';
import { BillReview } from '../../../api/BillReview';
import { LogisticsSettingStore } from '../../../model/settings/LogisticsSettingStore';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { TaxStore } from '../../../store/pay/TaxStore';
import { AccountAdjustment } from './AccountAdjustment';

const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000003');
  await Promise.all([LogisticsSettingStore.getServerConfig(), TaxStore.refreshTaxSetting()]);
  runInAction(() => {
    TaxStore.taxRateByPlatform = 6;
  });
});

test('a payment from the balance is not sent before the app knows whether it needs a password', async () => {
  const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
  const { items } = await BillReview.getSettleAccountService().getWaitPayConsignmentList('pay');
  const open = items.find(({ canPay, taxValueMode }) => canPay && taxValueMode === 'noTax')!;
  render(<AccountAdjustment itemData={open} />);
  await waitFor(() => expect(screen.getByText(/司机本人账户/)).toBeTruthy());

  await sandbox.command('fault', { path: 'GetView', status: 500 });
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(Toast.current?.text).toBe('暂时无法确认支付渠道，请稍后再试'));
  expect(push).not.toHaveBeenCalled();
  await waitFor(() => expect(screen.getByText('支付')).toBeEnabled());
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(push.mock.calls[0]?.[0]).toBe('CheckPayPwd'));
  expect(await sandbox.command('requests', { path: 'SubmitConsignmentPay' })).toHaveLength(0);
});
