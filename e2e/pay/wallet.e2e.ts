import { expect, test } from '../app';
import { press } from '../press';
import { typePassword } from './keypad';

test('a withdrawal is sent once, and the money returns if the bank fails', async ({
  page,
  login,
  command,
}) => {
  const withdrawals = () => command<object[]>('requests', { path: 'Wallet/Withdraw' });
  await login('13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await press(page, '余额明细');
  const spent = await page.getByText(/^支出¥/).innerText();
  await press(page, '返回');

  await press(page, '提现');
  await page.getByLabel('提现金额').fill('999999');
  await expect(page.getByText('提现金额超过可提现金额，请重新输入')).toBeVisible();
  await page.getByLabel('提现金额').fill('4321.09');
  await page.getByText('中国建设银行(1021)').click();
  await page.getByRole('button', { name: /中国工商银行/ }).click();
  await press(page, '立即提现');
  await typePassword(page, '123450');
  await press(page, '完成');
  await expect(page.getByText('支付密码错误, 请重新输入')).toBeVisible();
  await press(page, '重试');
  expect(await withdrawals()).toHaveLength(0);

  await press(page, '立即提现');
  await typePassword(page, '123456');
  await page.getByRole('button', { name: '完成' }).dblclick();
  await expect(page.getByText('提现详情')).toBeVisible();
  await expect(page.getByText('中国工商银行', { exact: true })).toBeVisible();
  await expect(page.getByText('497978.91', { exact: true }).last()).toBeVisible();
  expect(await withdrawals()).toHaveLength(1);

  await command('bank', { do: 'process' });
  await command('bank', { do: 'fail', reason: '账户户名不符' });
  await expect(page.getByText('提现失败')).toBeVisible();
  await expect(page.getByText('账户户名不符')).toBeVisible();
  await press(page, '完成');
  await expect(page.getByText('¥502300.00')).toBeVisible();
  await press(page, '余额明细');
  const failed = page.getByRole('button', { name: /^提现.*-4321.09 失败$/ });
  await expect(failed).toBeVisible();
  await expect(page.getByText(spent)).toBeVisible();

  const choose = async (kind: string) => {
    await press(page, '筛选');
    await page.getByRole('radio', { name: kind }).click();
  };
  await choose('充值');
  await expect(failed).toBeHidden();
  await choose('提现');
  await failed.click();
  await expect(page.getByText('提现失败')).toBeVisible();
});

test('a recharge arrives when the bank has finished it', async ({ page, login, command }) => {
  await login('13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await press(page, '充值');
  await expect(page.getByLabel('充值金额')).toBeVisible();
  // The platform's list of cards may contain an entry that adds a card.
  const result = { items: [{ name: '添加银行卡' }] };
  await command('fault', { path: 'GetBankCardList', body: { success: true, result } });
  await page.getByRole('button', { name: /预计两小时到账/ }).click();
  await page.getByText('添加银行卡').click();
  await expect(page.getByText('请验证支付密码')).toBeVisible();
  await press(page, '返回');

  await page.getByLabel('充值金额').fill('100.5');
  await press(page, '下一步');
  await expect(page.getByText('充值金额100.5元')).toBeVisible();
  await typePassword(page, '123456');
  await press(page, '完成');
  await expect(page.getByText('充值申请已提交')).toBeVisible();
  await expect(page.getByText('￥100.50')).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('¥502300.00')).toBeVisible();
  await command('bank', { do: 'finish' });
  await expect(page.getByText('¥502400.50')).toBeVisible();

  await press(page, '余额明细');
  await page.getByRole('button', { name: /^充值.*\+100.50 成功$/ }).click();
  await expect(page.getByText('充值详情')).toBeVisible();
  await expect(page.getByText('100.50', { exact: true })).toBeVisible();
});

test('after a quick change of the month, the list shows the last chosen one', async ({
  page,
  login,
  command,
  letThrough,
}) => {
  const now = new Date().getMonth() + 1;
  const other = now === 1 ? 12 : now - 1;
  const choose = async (month: number) => {
    await page.getByRole('button', { name: /^\d{4}年\d+月/ }).click();
    await page.getByRole('option', { name: `${month}月`, exact: true }).click();
    await page.getByRole('button', { name: '确定' }).click();
  };
  await login('13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await page.getByRole('button', { name: '余额明细' }).click();
  const spent = await page.getByText(/^支出¥/).innerText();

  await command('fault', { path: 'GetPaymentList', delay: 60_000 });
  await choose(other);
  await choose(now);
  await expect(page.getByText(spent)).toBeVisible();
  await letThrough();
  await expect(page.getByText(spent)).toBeVisible();
  await choose(now);
  await expect(page.getByText(spent)).toBeVisible();
});
