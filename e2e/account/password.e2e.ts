import { enterPassword, expect, SMS_CODE, test } from '../app';

const PHONE = '13800000002';

test('a forgotten password is reset by SMS', async ({ page }) => {
  await page.goto('/');
  await page.getByPlaceholder('请输入登录手机号').fill(PHONE);
  await page.getByText('忘记密码').click();
  await expect(page.getByPlaceholder('请输入手机号')).toHaveValue(PHONE);

  const getCode = page.getByRole('button', { name: '获取验证码' });
  await getCode.click();
  await expect(page.getByText(/^\d+s后重新获取$/)).toBeVisible();
  await page.getByPlaceholder('请输入验证码').fill(SMS_CODE);
  await page.getByPlaceholder('请输入新密码').fill('Fresh2026');
  await page.getByPlaceholder('请再次确认您的新密码').fill('fresh2026');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('两次密码输入不一致!')).toBeVisible();
  await page.getByPlaceholder('请再次确认您的新密码').fill('Fresh2026');
  await page.keyboard.press('Enter');
  await expect(page.getByText('密码修改成功')).toBeVisible();

  await enterPassword(page, PHONE);
  await expect(page.getByText('账号或密码错误')).toBeVisible();
  await page.getByPlaceholder('请输入密码').fill('Fresh2026');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('an SMS code for the login cannot reset a password, and a new code can only be sent after a minute', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '验证码登录' }).click();
  await page.getByPlaceholder('请输入登录手机号').fill(PHONE);
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('验证码发送成功')).toBeVisible();

  await page.getByRole('tab', { name: '密码登录' }).click();
  await page.getByRole('tab', { name: '验证码登录' }).click();
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText('发送短信太频繁，请稍后再尝试')).toBeVisible();

  await page.getByRole('tab', { name: '密码登录' }).click();
  await page.getByText('忘记密码').click();
  await page.getByPlaceholder('请输入验证码').fill(SMS_CODE);
  await page.getByPlaceholder('请输入新密码').fill('Fresh2026');
  await page.getByPlaceholder('请再次确认您的新密码').fill('Fresh2026');
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('验证码错误或已失效')).toBeVisible();
});

test('a changed password works for the next login, also if the answer was lost', async ({
  page,
  command,
  login,
}) => {
  await login(PHONE);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('设置').click();
  await page.getByText('修改密码').click();
  const change = async (old: string, fresh: string, again = fresh) => {
    await page.getByPlaceholder('请输入您的密码').fill(old);
    await page.getByPlaceholder('请输入您的新密码').fill(fresh);
    await page.getByPlaceholder('请再次确认您的新密码').fill(again);
    await page.getByRole('button', { name: '确认修改' }).click();
  };
  await change('Test1234', 'Fresh2026', 'Fresh2027');
  await expect(page.getByText('输入的两次密码不相同')).toBeVisible();
  await change('Test1234', 'Test1234');
  await expect(page.getByText('新密码不能与旧密码相同')).toBeVisible();
  await change('Wrong1234', 'Fresh2026');
  await expect(page.getByText('原密码错误')).toBeVisible();
  await command('fault', { path: 'UpdateAccountPwd', isDone: true, body: '<html>' });
  await change('Test1234', 'Fresh2026');
  await expect(page.getByText('没有收到操作结果，请核对后再试')).toBeVisible();
  await page.getByRole('button', { name: '确认修改' }).click();
  await expect(page.getByText('修改成功')).toBeVisible();

  await enterPassword(page, PHONE, 'Fresh2026');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});
