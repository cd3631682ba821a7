import type { Page } from '@playwright/test';
import { SMS_CODE } from './app';
import { press } from './press';

/** Registers a new account and opens the tab 我的. */
export async function register(page: Page, phone: string) {
  await page.goto('/');
  await page.getByText('立即注册').click();
  await page.getByPlaceholder('请输入手机号').fill(phone);
  await press(page, '获取验证码');
  await page.getByPlaceholder('请输入验证码').fill(SMS_CODE);
  await page.getByPlaceholder('请输入登录密码').fill('Hello2026');
  await page.getByRole('checkbox').click();
  await press(page, '注册');
  await page.getByRole('tab', { name: '我的' }).click();
}
