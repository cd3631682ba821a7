import type { Page } from '@playwright/test';
import { expect, logOut, SMS_CODE, test } from '../app';

async function agreeInWeChat(page: Page, identity: RegExp) {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '微信登录' }).click();
  const wechat = await opened;
  const closed = wechat.waitForEvent('close');
  // The page closes itself on the press, sometimes before `click` has ended.
  await wechat
    .getByRole('button', { name: identity })
    .click()
    .catch(() => {});
  await closed;
}

test('a known WeChat user logs in, and his phone number is stored for the next login', async ({ page }) => {
  await page.goto('/');
  await agreeInWeChat(page, /王建国/);
  await expect(page.getByText('登录成功')).toBeVisible();
  await logOut(page);
  await expect(page.getByPlaceholder('请输入登录手机号')).toHaveValue('13800000001');
});

test('a guest with an unknown WeChat user binds a phone number and returns to his screen', async ({
  page,
}) => {
  await page.goto('/');
  await page.getByText('跳过').click();
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '消息' }).click();
  await agreeInWeChat(page, /新用户/);
  await expect(page.getByText('已关联微信账号，请绑定您的手机号')).toBeVisible();
  const bind = page.getByRole('button', { name: '完成绑定' });
  await page.getByPlaceholder('请输入手机号').fill('13800000002');
  await page.getByRole('button', { name: '获取验证码' }).click();
  await page.getByPlaceholder('请输入验证码').fill(SMS_CODE);
  await bind.click();
  await expect(page.getByText('请先同意注册协议')).toBeVisible();
  await page.getByRole('checkbox').click();
  await bind.click();
  await expect(page.getByText('济南顺达物流有限公司')).toBeVisible();
});
