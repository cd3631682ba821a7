import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { typePassword } from './keypad';
import { fillTruck, openOrder } from './prepaidTruck';
import { waitForBank } from './waitForBank';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('two trucks are prepaid one after the other: from the balance, and offline', async ({
  page,
  login,
  command,
  letThrough,
}) => {
  const sent = () => command<object[]>('requests', { path: 'AssignTurck' });
  await login('13800000002');
  await openOrder(page);
  await fillTruck(page, '鲁AE9524', '提交并再派一单');
  // The user leaves before the driver's account is loaded: nothing is paid.
  await command('fault', { path: 'GetWalletInfo', delay: 60_000 });
  await button(page, '支付').click();
  await typePassword(page, '123456');
  await expect(page.getByText('请验证支付密码')).toBeHidden();
  await button(page, '返回').click();
  await letThrough();
  await button(page, '提交并再派一单').click();
  await button(page, '支付').click();
  await expect(page.getByText('请验证支付密码')).toBeVisible();
  await button(page, '返回').click();
  expect(await sent()).toHaveLength(0);
  await button(page, '支付').click();
  await typePassword(page, '123456');
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByPlaceholder('请分配数量')).toHaveValue('');

  await button(page, '付款方式').click();
  await page.getByRole('option', { name: '线下支付' }).click();
  await button(page, '确定').click();
  await fillTruck(page, '鲁AZ5853', '提交');
  await button(page, '确定').click();
  await expect(page.getByText('请选择付款方式!')).toBeVisible();
  await button(page, '付款方式').click();
  await page.getByRole('radio', { name: '银行转账' }).click();
  await page.getByText('请选择时间').click();
  await button(page, '确定').last().click();
  await button(page, '确定').click();
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByRole('heading', { name: '接货订单' })).toBeVisible();
  expect(await sent()).toHaveLength(2);
});

test('a prepayment is cancelled on the bank’s page, and made there at the second try', async ({
  page,
  login,
  command,
}) => {
  const bank = page.frameLocator('iframe');
  await command('settings', { wallet: { channel: '宝付' } });
  await command('platform', { do: 'openWallet', phone: '13800000002' });
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await button(page, '充值').click();
  await waitForBank(page);
  await bank.getByLabel('金额（元）').fill('800');
  await bank.getByRole('button', { name: '确认充值' }).click();
  await expect(page.getByText('¥800.00')).toBeVisible();
  await button(page, '返回').click();

  await openOrder(page);
  await fillTruck(page, '鲁AE9524', '提交');
  const pay = async () => {
    await button(page, '支付').click();
    await typePassword(page, '123456');
  };
  const waitForPage = async () => {
    await expect(bank.getByText('500.00元')).toBeVisible();
    await waitForBank(page);
  };
  await pay();
  await waitForPage();
  await button(page, '返回首页').click();
  await expect(page.getByText('￥500.00')).toBeVisible();
  await expect(page.getByText('支付成功')).toHaveCount(0);
  await pay();
  // The app cannot know whether the bank has taken the money.
  await expect(page.getByText(/^上一次预付500元并派出.*结果未知/)).toBeVisible();
  await button(page, '确定').click();
  await waitForPage();
  await bank.getByRole('button', { name: '确认支付' }).click();
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByRole('heading', { name: '接货订单' })).toBeVisible();
});
