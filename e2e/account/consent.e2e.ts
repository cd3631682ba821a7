import { expect, test } from '../app';

test.use({ hasConsented: false });

test('the first start asks for consent, a refusal closes the app, and a consent is stored', async ({
  page,
}) => {
  await page.goto('/');
  const question = page.getByText('个人信息保护指引');
  await expect(question).toBeVisible();
  await page.keyboard.press('Escape');
  await page.getByRole('button', { name: '拒绝' }).click();
  await page.getByRole('link', { name: '重新打开' }).click();

  await expect(question).toBeVisible();
  await page.getByRole('link', { name: '隐私政策' }).click();
  await expect(question).toBeHidden();
  await page.goBack();
  await page.getByRole('button', { name: '同意' }).click();
  await expect(question).toBeHidden();
  await page.reload();
  await expect(page.getByRole('button', { name: '登录', exact: true })).toBeVisible();
  await expect(question).toBeHidden();
});
