import { expect, SMS_CODE, test } from '../app';
import { typePassword } from './keypad';

test('a pay password is set, changed, and reset after it was forgotten', async ({ page, login }) => {
  const choose = async (step: string) => {
    await page.getByText('支付密码设置').click();
    await page.getByText(step).click();
  };
  const setNew = async (digits: string) => {
    await expect(page.getByText('设置6位支付密码')).toBeVisible();
    await typePassword(page, digits);
    await expect(page.getByText('请再次确认密码')).toBeVisible();
    await typePassword(page, digits);
  };

  await login('13800000004');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await choose('修改密码');
  await setNew('246813');
  await expect(page.getByText('密码设置成功!')).toBeVisible();

  await choose('修改密码');
  await expect(page.getByText('请验证支付密码')).toBeVisible();
  await typePassword(page, '123456');
  await expect(page.getByText('密码校验失败!')).toBeVisible();
  for (let left = 6; left > 0; left--) await page.getByRole('button', { name: '删除' }).click();
  await typePassword(page, '246813');
  await setNew('975310');
  await expect(page.getByText('密码设置成功!')).toBeVisible();

  await choose('重置密码');
  await page.getByText('获取验证码').click();
  await expect(page.getByText('验证码发送成功')).toBeVisible();
  await page.getByPlaceholder('请输入验证码').fill(SMS_CODE);
  await page.getByRole('button', { name: '完成验证' }).click();
  await setNew('111222');
  await expect(page.getByText('重置密码成功!')).toBeVisible();
  await expect(page.getByText('钱包余额(元)')).toBeVisible();

  // All password pages are closed.
  await page.getByRole('button', { name: '返回', exact: true }).click();
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
});
