import { expect, test } from '../app';

test('messages are read one by one and all at once', async ({ page, login, command, letThrough }) => {
  await login('13800000001');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '消息，有未读' }).click();

  const unread = page.getByLabel('未读', { exact: true });
  await expect(unread).toHaveCount(2);
  await page.getByText('运单已签收').click();
  await expect(unread).toHaveCount(1);

  await command('message', { phone: '13800000001', title: '新的货源报价', content: '3 位承运方已报价。' });
  // The user may leave before the list is read again.
  await command('fault', { path: 'GetMessages', delay: 60_000, times: 9 });
  await page.getByText('全部已读').click();
  await expect(page.getByText('全部已读')).toBeHidden();
  await letThrough();
  await expect(page.getByText('新的货源报价')).toBeVisible();
  await expect(unread).toHaveCount(0);
});
