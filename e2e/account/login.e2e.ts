import { enterPassword, expect, SMS_CODE, test } from '../app';

test('the user stays logged in after a reload, and the back key asks before it closes the app', async ({
  page,
}) => {
  await page.goto('/');
  await enterPassword(page, '13800000003');
  await expect(page.getByText('登录成功')).toBeVisible();
  await expect(page.getByRole('tab', { name: '发货' })).toBeVisible();

  await page.reload();
  await expect(page.getByRole('tab', { name: '发货' })).toBeVisible();

  // A list that starts loading would replace this toast.
  await page.waitForLoadState('networkidle');
  await page.goBack();
  await expect(page.getByText('再按一次退出应用')).toBeVisible();
  await expect(page.getByRole('tab', { name: '发货' })).toBeVisible();
});

test('logs in by SMS code', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '验证码登录' }).click();
  await page.getByPlaceholder('请输入登录手机号').fill('13800000002');
  await page.getByText('获取验证码').click();
  await expect(page.getByText(/^\d+s后重新获取$/)).toBeVisible();
  await page.getByPlaceholder('请输入验证码').fill(SMS_CODE);
  await page.getByRole('button', { name: '登录', exact: true }).click();
  await expect(page.getByRole('tab', { name: '找货' })).toBeVisible();
});

test('each role sees the tabs that its rights allow', async ({ page, login }) => {
  const tabsOf = {
    '13800000001': ['发货', '单据', '我的'],
    '13800000002': ['找货', '单据', '我的'],
    '13800000003': ['发货', '找货', '单据', '我的'],
    '13800000009': ['单据', '我的'],
  };
  for (const [phone, tabs] of Object.entries(tabsOf)) {
    await login(phone);
    await expect(page.getByRole('tablist').last().getByRole('tab')).toHaveText(tabs);
    await page.evaluate(() => localStorage.removeItem('Admin-Token'));
  }
});

test('a carrier who reopens the app never sees the tab for shippers', async ({
  page,
  login,
  command,
  letThrough,
}) => {
  await login('13800000002');
  const shippersTab = page.getByRole('tab', { name: '发货' });
  let isSeen = false;
  shippersTab.waitFor().then(
    () => {
      isSeen = true;
    },
    () => {},
  );
  await command('fault', { path: 'GetUserInfo', delay: 60_000 });
  await page.reload();
  const own = page.getByRole('tab', { name: '找货' });
  await expect(own).toHaveAttribute('aria-selected', 'true');
  await letThrough();
  await expect(own).toHaveAttribute('aria-selected', 'true');
  expect(isSeen).toBe(false);
});

test('a refused login shows the reason, frees the button and stores nothing', async ({ page, command }) => {
  await command('disable', { phone: '13800000004' });
  await command('account', { phone: '13800000007', refusal: '司机账号请使用司机端登录' });
  await page.goto('/');
  const refusals = [
    ['13800000001', 'Wrong1234', '账号或密码错误'],
    ['13900000000', 'Test1234', '账号不存在'],
    ['13800000004', 'Test1234', /停用/],
    ['13800000007', 'Test1234', /司机/],
  ] as const;
  for (const [phone, password, reason] of refusals) {
    await enterPassword(page, phone, password);
    await expect(page.getByText(reason)).toBeVisible();
    await expect(page.getByRole('button', { name: '登录', exact: true })).toBeEnabled();
  }
  const stored = await page.evaluate(() => Object.keys(localStorage));
  expect(stored).not.toContain('Admin-Token');
  expect(stored).not.toContain('phone');
});

test('an expired session opens the login screen', async ({ page, login, command }) => {
  await login('13800000001');
  await command('logout', { phone: '13800000001' });
  await page.reload();
  await expect(page.getByRole('button', { name: '登录', exact: true })).toBeVisible();
  expect(await page.evaluate(() => localStorage['Admin-Token'])).toBeUndefined();
});

test('an expired session in one browser tab does not end the newer login of another browser tab', async ({
  page,
  login,
  command,
  context,
}) => {
  await login('13800000001');
  const other = await context.newPage();
  await other.goto('/');
  await other.waitForLoadState('networkidle');
  await command('logout', { phone: '13800000001' });
  await page.reload();
  await enterPassword(page, '13800000002');
  await expect(page.getByRole('tab', { name: '找货' })).toBeVisible();

  await other.getByRole('tab', { name: '我的' }).click();
  await expect(other.getByRole('button', { name: '登录', exact: true })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tab', { name: '找货' })).toBeVisible();
});

test('the login works as soon as the network is back', async ({ page, context }) => {
  await page.goto('/');
  // This button is loaded last, so the script for the login is loaded too.
  await expect(page.getByRole('button', { name: '微信登录' })).toBeVisible();
  await context.setOffline(true);
  await expect(page.getByText('网络未连接')).toBeVisible();
  await enterPassword(page, '13800000001');
  await context.setOffline(false);
  await page.getByRole('button', { name: '登录', exact: true }).click();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});

test('the phone number cannot be changed during a login', async ({ page, command, letThrough }) => {
  const phone = page.getByPlaceholder('请输入登录手机号');
  await page.goto('/');
  await command('fault', { path: 'PostLogin', delay: 60_000 });
  await enterPassword(page, '13800000001');
  await expect(page.getByText('正在登录···')).toBeVisible();
  await phone.focus();
  await page.keyboard.press('Backspace');
  await letThrough();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText(/13800000001/)).toBeVisible();
});
