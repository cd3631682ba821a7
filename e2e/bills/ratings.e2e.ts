import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { press } from '../press';

const opinion = (page: Page) => page.getByPlaceholder('您可以在此处填写其他意见');

test('a shipper rates a driver badly, and answers his appeal', async ({ page, command, login }) => {
  await login('13800000001');
  await page.getByRole('tab', { name: '单据' }).click();
  await press(page, /^已签收/);
  const rate = () => page.getByRole('button', { name: '评论' }).first().click();

  // The form only opens when the app knows whether the driver is rated already.
  await command('fault', { path: 'GetEvaluateDetail', status: 500 });
  await rate();
  await expect(page.getByText('下拉刷新')).toBeVisible();
  await press(page, '刷新');
  for (const item of ['服务态度', '运输时效']) await page.getByRole('radio', { name: `${item} 2星` }).click();
  await expect(page.getByRole('button', { name: '提交', exact: true })).toBeVisible();
  await page.getByRole('radio', { name: '货物完好 1星' }).click();
  await opinion(page).fill('迟到四个小时');
  await press(page, '投诉并提交');
  await expect(page.getByText('评价成功')).toBeVisible();

  const [{ query }] = await command<{ query: { ConsignmentId: string } }[]>('requests', {
    path: 'GetEvaluateDetail',
  });
  const waybill = query.ConsignmentId;
  await command('driver', { do: 'appeal', waybill, text: '途中堵车' });
  await command('driver', { do: 'rate', waybill, scores: [2], complaint: true, text: '等待装货六个小时' });
  await rate();
  await expect(page.getByText('投诉处理结果：处理中')).toBeVisible();
  await expect(page.getByText('途中堵车')).toBeVisible();
  await expect(page.getByRole('img', { name: '货物完好 1星' })).toBeVisible();

  await page.getByRole('tab', { name: '来自对方的评价' }).click();
  await press(page, '提交申述');
  await expect(page.getByText('请填写申述理由')).toBeVisible();
  await opinion(page).fill('当天港口停电');
  await command('fault', { path: 'UpdateEvaluateInfo', body: { success: true, result: false } });
  await press(page, '提交申述');
  await expect(page.getByText('呀，出了一点小状况!')).toBeVisible();
  await press(page, '提交申述');
  await expect(page.getByText('申述成功')).toBeVisible();
  await rate();
  await page.getByRole('tab', { name: '来自对方的评价' }).click();
  await expect(page.getByText('当天港口停电')).toBeVisible();
  await expect(opinion(page)).toHaveCount(0);
});
