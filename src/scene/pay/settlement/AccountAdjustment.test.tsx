import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { startSandbox } from '../../../../sandbox/server';
import { BillReview } from '../../../api/BillReview';
import { serviceConfig } from '../../../api/ServiceConfig';
import { LogisticsSettingStore } from '../../../model/settings/LogisticsSettingStore';
import { Router } from '../../../platform/Router';
import { Toast } from '../../../platform/Toast';
import { TaxStore } from '../../../store/pay/TaxStore';
import { AccountAdjustment } from './AccountAdjustment';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
  serviceConfig.serviceURL = sandbox.url;
  ApiTokenService.setToken(sandbox.platform.login(sandbox.platform.accountNamed('13800000003')!));
  await Promise.all([LogisticsSettingStore.getServerConfig(), TaxStore.refreshTaxSetting()]);
  runInAction(() => {
    TaxStore.taxRateByPlatform = 6;
  });
});
afterAll(() => {
  Toast.hide();
  return sandbox.close();
});

test('no money leaves the balance before it is known whether it needs a password', async () => {
  const door = (command: string, body: object) =>
    fetch(`${sandbox.url}/sandbox/${command}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    }).then(answer => answer.json());
  const push = jest.spyOn(Router, 'push').mockImplementation(() => {});
  const { items } = await BillReview.getSettleAccountService().getWaitPayConsignmentList('pay');
  const open = items.find(({ canPay, taxValueMode }) => canPay && taxValueMode === 'noTax')!;
  render(<AccountAdjustment itemData={open} />);
  await waitFor(() => expect(screen.getByText(/司机本人账户/)).toBeTruthy());

  await door('fault', { path: 'GetView', status: 500 });
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(Toast.current?.text).toBe('暂时无法确认支付渠道，请稍后再试'));
  expect(push).not.toHaveBeenCalled();
  await waitFor(() => expect(screen.getByText('支付')).toBeEnabled());
  fireEvent.press(screen.getByText('支付'));
  await waitFor(() => expect(push.mock.calls[0]?.[0]).toBe('CheckPayPwd'));
  expect(await door('requests', { path: 'SubmitConsignmentPay' })).toHaveLength(0);
});
