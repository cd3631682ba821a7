import { expect, test } from '../app';
import { waitForBank } from './waitForBank';

test('a recharge and a withdrawal on the pages of the bank', async ({ page, login, command }) => {
  await command('settings', { wallet: { channel: '宝付' } });
  await command('platform', { do: 'openWallet', phone: '13800000003' });
  await login('13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await expect(page.getByText('¥0.00')).toBeVisible();
  await page.getByRole('button', { name: '充值' }).click();
  await waitForBank(page);
  const bank = page.frameLocator('iframe');
  await bank.getByLabel('金额（元）').fill('0');
  await bank.getByRole('button', { name: '确认充值' }).click();
  await expect(bank.getByText('请输入正确的金额')).toBeVisible();
  await bank.getByLabel('金额（元）').fill('5000.5');
  await bank.getByRole('button', { name: '确认充值' }).click();
  await expect(page.getByText('充值已完成!')).toBeVisible();
  await expect(page.getByText('¥5000.50')).toBeVisible();

  // The app opens this page with a POST request. At the end, the bank leads back to the platform.
  await page.getByRole('button', { name: '提现' }).click();
  await waitForBank(page);
  await bank.getByLabel('金额（元）').fill('1000');
  await bank.getByRole('button', { name: '确认提现' }).click();
  await expect(page.getByText('提现已申请!')).toBeVisible();
  await expect(page.getByText('¥4000.50')).toBeVisible();
});
