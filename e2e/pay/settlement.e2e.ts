import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { typePassword } from './keypad';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

async function choosePayWay(page: Page, payWay: string) {
  await button(page, '支付方式').click();
  await page.getByRole('option', { name: payWay }).click();
  await button(page, '确定').click();
}

test('a driver is paid in three parts: from the balance, by oil card and offline', async ({
  page,
  login,
  command,
}) => {
  // The press for the first payment waits for the settings of the service fee.
  await command('fault', { path: 'GetDriverTaxSetting', delay: 60_000 });
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('司机结算').click();
  await page.getByRole('tab', { name: '待支付' }).click();
  const due = page.getByText(/^￥\d/).filter({ visible: true });
  const total = Number((await due.first().textContent())?.slice(1));
  const pay = page.getByRole('textbox', { name: '实付运费(不含服务费)' });
  const paid = () => command<{ body: { payWay: string } }[]>('requests', { path: 'SubmitConsignmentPay' });
  const open = async () => {
    await button(page, '支付').first().click();
    await expect(pay).toBeVisible();
  };

  await open();
  await expect(page.getByText('(司机本人账户)')).toBeVisible();
  await pay.fill('50000');
  await button(page, '支付').last().click();
  await expect(page.getByText('运费范围必须大于0且小于5万')).toBeVisible();
  await pay.fill('100.5');
  await button(page, '支付').last().click();
  await button(page, '返回').last().click();
  await button(page, '支付').last().click();
  await command('fault', { path: 'GetWaitPayConsignmentList', status: 500, delay: 900 });
  await typePassword(page, '123456');
  await expect(page.getByText('服务器繁忙，请稍后重试')).toBeVisible();
  expect(await paid()).toHaveLength(0);
  await button(page, '支付').last().click();
  await typePassword(page, '123456');
  await expect(page.getByText('支付成功!')).toBeVisible();
  await expect(due.first()).toHaveText(`￥${(total - 100.5).toFixed(2)}`);

  await open();
  await choosePayWay(page, '电子油卡支付');
  await expect(page.getByText('当前司机未开通油卡功能，是否开通油卡功能？')).toBeVisible();
  await button(page, '确定').click();
  await expect(page.getByText('(司机本人账户)')).toBeVisible();
  await expect(page.getByRole('textbox', { name: '付款账户' })).toHaveValue(/附卡\n卡号：\d/);
  await pay.fill('200');
  await button(page, '支付').last().click();
  await typePassword(page, '123456');
  await expect(page.getByText('油卡支付密码错误')).toBeVisible();
  for (let left = 6; left > 0; left--) await button(page, '删除').click();
  await typePassword(page, '654321');
  await expect(page.getByText('支付成功!')).toBeVisible();

  await open();
  await choosePayWay(page, '线下支付');
  await button(page, '支付').last().click();
  await expect(page.getByRole('alert')).toHaveText('请选择付款方式');
  await button(page, '付款方式').click();
  await page.getByRole('radio', { name: '银行转账' }).click();
  await page.getByText('请选择时间').click();
  await button(page, '确定').click();
  await page.getByRole('textbox', { name: '财务记账号' }).fill('20261223001');
  await button(page, '支付').last().click();
  await expect(page.getByText('支付成功!')).toBeVisible();
  await expect(page.getByText(/^￥\d/).filter({ hasText: (total - 300.5).toFixed(2) })).toHaveCount(0);
  expect(await paid()).toHaveLength(3);
  // The list that is still open must not offer this payment again.
  await page.getByRole('tab', { name: '全部' }).click();
  await expect(page.getByText(`￥${total.toFixed(2)}`)).toHaveCount(0);

  // The payment is in the ledger of the oil card.
  await button(page, '返回').click();
  await page.getByText('油卡余额(元)').click();
  await page.getByText('￥12660.75元').click();
  await button(page, '筛选').click();
  await page.getByRole('radio', { name: '支出' }).click();
  await expect(page.getByText('支出¥200.00')).toBeVisible();
  await expect(page.getByText('支付成功', { exact: true })).toBeVisible();
  for (const _ of [1, 2]) await button(page, '返回').click();
  await page.getByText('账户钱包').click();
  await button(page, '余额明细').click();
  const amount = page.getByText('-100.50').filter({ visible: true });
  await amount.click();
  await expect(page.getByRole('heading', { name: '付款详情' })).toBeVisible();
  await expect(amount).toBeVisible();
});

test('two users of one company pay the same freight: the second one first sees the payment of the first', async ({
  page,
  login,
  openAs,
  command,
}) => {
  await login('13800000002');
  const other = await openAs('13800000002');
  const pay = (phone: Page) => button(phone, '支付').last().click();
  for (const phone of [page, other]) {
    await phone.getByRole('tab', { name: '我的' }).click();
    await phone.getByText('司机结算').click();
    await phone.getByRole('tab', { name: '待支付' }).click();
    await button(phone, '支付').first().click();
    await expect(phone.getByText('(司机本人账户)')).toBeVisible();
    await phone.getByRole('textbox', { name: '实付运费(不含服务费)' }).fill('500');
  }
  const paidBefore = other.getByRole('textbox', { name: '已付金额' });
  await expect(paidBefore).toHaveValue('0.00');

  await pay(page);
  await typePassword(page, '123456');
  await expect(page.getByText('支付成功!')).toBeVisible();
  await pay(other);
  await typePassword(other, '123456');
  await expect(
    other.getByText(/^该运费刚刚已付500.00元，剩余应付[\d.]+元，是否再支付500元？$/),
  ).toBeVisible();
  await button(other, '取消').click();
  await expect(paidBefore).toHaveValue('500.00');
  expect(await command('requests', { path: 'SubmitConsignmentPay' })).toHaveLength(1);

  // Now he can pay the next part.
  await other.getByRole('textbox', { name: '实付运费(不含服务费)' }).fill('200');
  await pay(other);
  await typePassword(other, '123456');
  await expect(other.getByText('支付成功!')).toBeVisible();
  expect(await command('requests', { path: 'SubmitConsignmentPay' })).toHaveLength(2);
});
