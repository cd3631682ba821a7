import { enterPassword, expect, test } from '../app';

const SHIPPER = '13800000001';

test('the server ends a session, also while a dialog is open, and the next session receives events again', async ({
  page,
  command,
  login,
}) => {
  const expired = { passwordIsExpire: true, isForceModifyPassword: true };
  await login(SHIPPER);
  await expect.poll(() => command('push', { event: 'Auth.Car.GetCarDetail', phone: SHIPPER })).toBe(1);
  await command('push', { event: 'Auth.AccountInfo.CheckUserPassExpire', data: expired });
  await expect(page.getByText('您的密码已到期，请修改密码登录。')).toBeVisible();

  await command('push', { event: 'Auth.NotifyUserOffline', data: { msg: '您的账号已在别处登录' } });
  await expect(page.getByText('您的账号已在别处登录')).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: '确定' }).click();

  await enterPassword(page, SHIPPER);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await expect.poll(() => command('push', { event: 'Auth.NotifyUserOffline', phone: SHIPPER })).toBe(1);
  await expect(page.getByText('您的登录已失效，请重新登录')).toBeVisible();
});
