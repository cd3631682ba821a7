import type { Page } from '@playwright/test';
import { expect, SMS_CODE, test } from '../app';

const NEW_PHONE = '13911112222';

async function openForm(page: Page) {
  await page.goto('/');
  await page.getByText('立即注册').click();
  await expect(page.getByText('用户注册', { exact: true })).toBeVisible();
}

async function fill(page: Page, { phone = NEW_PHONE, code = SMS_CODE } = {}) {
  await page.getByPlaceholder('请输入手机号').fill(phone);
  await page.getByPlaceholder('请输入验证码').fill(code);
  await page.getByPlaceholder('请输入登录密码').fill('Hello2026');
}

const submit = (page: Page) => page.getByRole('button', { name: '注册', exact: true }).click();

test('a new user registers with a promoter’s code and sees the tabs', async ({ page, command }) => {
  await openForm(page);
  await fill(page);
  // After a failed request, the user need not wait a minute.
  await command('fault', { path: 'SendVerifyCode', status: 500 });
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('服务器繁忙，请稍后重试')).toBeVisible();
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('验证码发送成功')).toBeVisible();
  await page.getByPlaceholder(/推广码/).fill('1001');
  await expect(page.getByRole('dialog')).toContainText('济南货运信息部');
  await page.getByRole('button', { name: '知道了' }).click();

  await page.getByRole('checkbox').click();
  await submit(page);
  await expect(page.getByText('登录成功')).toBeVisible();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('当前企业未认证')).toBeVisible();
  await expect(page.getByText(NEW_PHONE)).toBeVisible();
});

test('missing and wrong fields are named, and only a complete form is sent', async ({ page, command }) => {
  const sent = async () => ((await command('requests', { path: 'RegisterAccount' })) as unknown[]).length;
  await openForm(page);
  await submit(page);
  await expect(page.getByText('请输入登录账号!')).toBeVisible();
  await fill(page);
  await submit(page);
  await expect(page.getByText('请同意用户协议！')).toBeVisible();
  await page.getByRole('checkbox').click();
  await page.getByPlaceholder(/推广码/).fill('abcd');
  await submit(page);
  await expect(page.getByText('推广码错误')).toBeVisible();
  await page.getByPlaceholder('请输入手机号').fill('123');
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('请输入正确的手机号')).toBeVisible();
  expect([await sent(), await command('requests', { path: 'SendVerifyCode' })]).toEqual([0, []]);

  await page.getByPlaceholder(/推广码/).fill('');
  await fill(page);
  await submit(page);
  await expect(page.getByText('验证码错误或已失效')).toBeVisible();
  await fill(page, { phone: '13800000001' });
  await submit(page);
  await expect(page.getByText('该手机号已注册')).toBeVisible();
  expect(await sent()).toBe(2);
});

test('an account is registered even if the login after it fails', async ({ page, command }) => {
  await openForm(page);
  await fill(page);
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('验证码发送成功')).toBeVisible();
  await page.getByRole('checkbox').click();
  await command('fault', { path: 'PostLogin', status: 500 });
  await submit(page);
  await expect(page.getByText('注册成功')).toBeVisible();
  await expect(page.getByPlaceholder('请输入登录手机号')).toHaveValue(NEW_PHONE);
});

test('a registration whose answer was lost is found by the next press, not refused', async ({
  page,
  command,
}) => {
  await openForm(page);
  await fill(page);
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('验证码发送成功')).toBeVisible();
  await page.getByRole('checkbox').click();
  await command('fault', { path: 'RegisterAccount', isDone: true, body: '<html>' });
  await submit(page);
  await expect(page.getByText('没有收到操作结果，请核对后再试')).toBeVisible();
  await submit(page);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});
