import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { press } from '../press';

async function fill(page: Page, values: Record<string, string>) {
  for (const [label, value] of Object.entries(values))
    await page.getByLabel(label, { exact: true }).fill(value);
}

/** Logs in and opens the wallet. */
async function enter(page: Page, login: (phone: string) => Promise<void>) {
  await login('13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
}

/** Opens the new wallet. */
async function goOn(page: Page) {
  await expect(page.getByText('开户成功！')).toBeVisible();
  await expect(page.getByText('开户成功！')).toHaveCount(0);
  await page.getByText('账户钱包').click();
}

/** The bank refuses the next request to open a wallet. */
const refusal = (message: string) => ({
  path: 'Wallet/Open',
  body: { success: true, result: { isOK: false, message } },
});

const password = { 支付密码: '246813', 确认支付密码: '246813' };

test('网商: each wallet gets its own bank account', async ({ page, login, command }) => {
  await command('settings', { wallet: { channel: '网商' } });
  await enter(page, login);
  await page.getByRole('button', { name: '绑卡' }).nth(1).click();
  await fill(page, {
    对公账号: '37001618808050001234',
    开户支行名: '中国建设银行潍坊寒亭支行',
    开户联行号: '105458000011',
    ...password,
    确认支付密码: '246810',
  });
  await press(page, '确认');
  await expect(page.getByText('两次密码不一致')).toBeVisible();
  await fill(page, password);
  await command('fault', refusal('户名与账号不符'));
  await press(page, '确认');
  await expect(page.getByText('户名与账号不符')).toBeVisible();
  await press(page, '确认');
  await expect(page.getByText('绑卡成功')).toBeVisible();
  await expect(page.getByText('收款编号：37001618808050001234')).toBeVisible();

  await press(page, '更多操作');
  await expect(page.getByText('账户详细')).toBeVisible();
  await expect(page.getByText('¥0.00')).toBeVisible();
  await expect(page.getByRole('button', { name: '提现' })).toHaveCount(0);
});

test('浦发: a wallet is opened, and money can be withdrawn', async ({ page, login, command }) => {
  await command('settings', { wallet: { channel: '浦发' } });
  await enter(page, login);
  await press(page, '开户');
  await expect(page.getByText('法人姓名输入错误')).toBeVisible();
  await fill(page, {
    法人姓名: '张伟',
    法人身份证号: '37130220250109507X',
    预留手机号: '13800000003',
    申请邮箱: 'a@example.com',
    ...password,
    卡号: '6217921234567890',
  });
  await page.getByRole('button', { name: '银行类型' }).click();
  await press(page, '确定');
  await expect(page.getByLabel('银行名称')).toHaveValue('浦发');
  await press(page, '开户');
  await expect(page.getByText('请输入开户行人行号!')).toBeVisible();
  await fill(page, { 开户行人行号: '310458000011' });
  await press(page, '开户');
  await goOn(page);
  await press(page, '提现');
  await page.getByRole('button', { name: /预计两小时到账/ }).click();
  await page.getByRole('button', { name: '浦发(7890)' }).click();
  await expect(page.getByRole('button', { name: /预计两小时到账/ })).toContainText('浦发(7890)');
});

test('中信: a wallet is opened, and its card is corrected', async ({ page, login, command }) => {
  await command('settings', { wallet: { channel: '中信' } });
  await enter(page, login);
  await expect(page.getByLabel('申请邮箱')).toHaveValue('13800000003@example.com');
  await fill(page, { 银行卡号: '6217711234567890', 银行名称: '中信银行', ...password });
  await press(page, '绑卡');
  await expect(page.getByText('人行号输入错误')).toBeVisible();
  await fill(page, { 人行号: '302458000011' });
  await press(page, '绑卡');
  await goOn(page);
  await press(page, '银行卡');
  await page.getByText('6217******7890').click();
  await press(page, '修改银行卡');
  await expect(page.getByLabel('法人姓名')).not.toBeEditable();
  await fill(page, { 银行卡号: '6217711234560000' });
  await press(page, '修改');
  await expect(page.getByText('修改成功！')).toBeVisible();
  await expect(page.getByText('6217******0000')).toBeVisible();
});

test('农业银行: province and branch are chosen, both for a new wallet and for a corrected card', async ({
  page,
  login,
  command,
}) => {
  await command('settings', { wallet: { channel: '农业银行' } });
  await enter(page, login);
  await fill(page, { 银行卡号: '6228481234567890' });
  await press(page, '绑卡');
  await expect(page.getByText('请选择银行地区')).toHaveCount(2);
  await page.getByRole('button', { name: '银行地区' }).click();
  await page.getByText('山东省', { exact: true }).click();
  await page.getByRole('button', { name: '选择开户支行' }).first().click();
  await expect(page.getByText('选择银行')).toBeVisible();
  await page.getByPlaceholder('请输入关键词进行搜索').last().fill('农业银行潍坊市寒亭');
  await page.getByText('中国农业银行潍坊市寒亭区支行').click();
  await expect(page.getByLabel('开户联行号')).toHaveValue(/^103370703/);
  await press(page, '绑卡');
  await goOn(page);
  await press(page, '银行卡');
  await page.getByText('6228******7890').click();
  await press(page, '修改银行卡');
  await expect(page.getByRole('button', { name: '银行地区' })).toHaveText('山东省');
  await page.getByRole('button', { name: '银行地区' }).click();
  await page.getByText('江苏省', { exact: true }).click();
  await press(page, '修改');
  await expect(page.getByText('修改成功！')).toBeVisible();
});
