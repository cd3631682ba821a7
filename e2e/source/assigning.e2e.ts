import { expect, test } from '../app';
import { buttonOf } from '../buttonOf';
import { press } from '../press';
import { showOnly } from './showOnly';

test('a load is assigned to two carriers in parts, but never more than its quantity', async ({
  page,
  command,
  login,
}) => {
  await login('13800000001');
  await showOnly(page, '自选承运商');
  const card = page.getByRole('button', { name: /^热轧卷板 未发布 96吨/ });
  await buttonOf(card, '发布货源').click();
  const names = ['济南顺达物流有限公司', '山东鲁通供应链管理有限公司', '日照恒通物流有限公司'];
  await press(page, '确定');
  await expect(page.getByText('请选择承运方！')).toBeVisible();
  for (const name of names) await page.getByRole('checkbox', { name }).click();
  await press(page, '确定');

  const quantity = page.getByRole('textbox', { name: '分配数量' });
  const price = page.getByRole('textbox', { name: '运输单价' });
  for (const [at, typed] of ['10', '40', '57'].entries()) {
    await quantity.nth(at).fill(typed);
    await price.nth(at).fill('80.5');
  }
  await press(page, `移除${names[0]}`);
  await expect(quantity.first()).toHaveValue('40');
  await expect(page.getByRole('textbox', { name: '预估总价' }).first()).toHaveValue('3220.00');

  await page.getByRole('button', { name: '添加联系人' }).last().click();
  await page.getByRole('textbox', { name: '联系人' }).fill('周敏');
  await page.getByRole('textbox', { name: '联系方式' }).fill('13906330199');
  await press(page, '添加');
  await expect(page.getByText('13906330199')).toBeVisible();

  await press(page, '确认');
  await expect(page.getByText('分配数量不能超过剩余数量')).toBeVisible();
  await quantity.last().fill('56');
  for (const path of ['AssignCarrier', 'GetSourceOrderList'])
    await command('fault', { path, delay: 60_000, times: 9 });
  await press(page, '确认');
  await expect.poll(() => command('requests', { path: 'AssignCarrier' })).toHaveLength(2);
  // The assignment can no longer be given up, so nothing is asked.
  await press(page, '返回');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await command('letThrough', { path: 'AssignCarrier' });
  await expect(page.getByText('指派成功!')).toBeVisible();
  // The list shows the new state before it is loaded again.
  await expect(page.getByRole('button', { name: /^热轧卷板 已指派 自选承运商/ })).toBeVisible();
  await command('letThrough');

  await page.getByRole('button', { name: /^热轧卷板.*已指派.*96吨/ }).click();
  for (const text of ['40 吨', '56 吨', '日照恒通物流有限公司 | 周敏'])
    await expect(page.getByText(text, { exact: true })).toBeVisible();
});
