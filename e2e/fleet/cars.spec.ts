import type { Page } from '@playwright/test';
import { expect, test } from '../app';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** Chooses one of the sandbox's sample documents. */
async function choose(page: Page, slot: string, sample: string) {
  await press(page, slot);
  const chooser = page.waitForEvent('filechooser');
  await press(page, '选择照片');
  await (await chooser).setFiles(`sandbox/samples/papers/${sample}.png`);
}

async function photograph(page: Page, slot: string, sample: string) {
  const stored = page.getByRole('button', { name: '删除图片' });
  const count = await stored.count();
  await choose(page, slot, sample);
  await expect(stored).toHaveCount(count + 1);
}

test('a carrier photographs the papers of a truck, has it audited, binds a driver to it and sends both', async ({
  page,
  door,
  login,
}) => {
  await door('settings', { business: { AdvancePayOpened: '1' } });
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '车辆管理');
  await press(page, '创建车辆');
  await photograph(page, '上传行驶证', 'car-head');
  await photograph(page, '上传行驶证副页正面', 'car-head-back');
  await photograph(page, '上传道路运输证', 'transport-head');
  await photograph(page, '车辆照片', 'car-head');
  await expect(page.getByRole('textbox', { name: '总质量' })).toHaveValue('25000');
  await expect(page.getByRole('textbox', { name: '业户名称' })).toHaveValue('济宁鲁运物流有限公司');
  await press(page, '车牌号码');
  for (const key of '鲁H8K2167') await press(page, key);
  await press(page, '完成');

  await press(page, '保存');
  await expect(page.getByRole('alert')).toHaveText('载重量输入错误');
  await page.getByRole('textbox', { name: '车辆载重' }).fill('49001');
  await press(page, '保存');
  await expect(page.getByText('请上传车辆审验及技术等记录')).toBeVisible();
  await photograph(page, '车辆审验及技术等记录', 'car-head');
  await press(page, '保存');
  await expect(page.getByText('请输入正确车辆载重(0kg<重量<=49000kg)')).toBeVisible();
  await page.getByRole('textbox', { name: '车辆载重' }).fill('40000');
  await press(page, '保存');
  await expect(page.getByText('已提交审核')).toBeVisible();
  await expect(page.getByText('·审核中').first()).toBeVisible();
  expect(await door('requests', { path: 'CreateEnterpriseCar' })).toHaveLength(1);

  await door('audit', { plate: '鲁H8K216' });
  await page.getByText('鲁H8K216').click();
  await press(page, '关联司机');
  await expect(page.getByText('暂无数据')).toBeVisible();
  await press(page, '新增关联司机');
  await expect(page.getByText('刘孝忠')).toBeVisible();
  await page.getByPlaceholder('请输入关键词进行搜索').last().fill('徐光明');
  await page.keyboard.press('Enter');
  await expect(page.getByText('刘孝忠')).toHaveCount(0);
  await press(page, '绑定');
  await expect(page.getByText('绑定成功!')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('徐光明')).toBeVisible();
  await press(page, '返回');
  await press(page, '返回');
  await press(page, '返回');

  await page.getByRole('tab', { name: '单据' }).click();
  await page.getByText('调度中').first().click();
  await page.getByRole('button', { name: '调度', exact: true }).first().click();
  await press(page, '司机');
  await page.getByText('徐光明').click();
  await expect(page.getByRole('button', { name: '车辆', exact: true })).toContainText('鲁H8K216');
  await page.getByRole('textbox', { name: '分配数量' }).fill('30');
  await page.getByRole('textbox', { name: '运输单价' }).fill('70');
  await press(page, '提交');
  await expect(page.getByRole('heading', { name: '添加派车' })).toHaveCount(0);
});

test('cars leave the fleet together, and one comes back', async ({ page, door, login }) => {
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '车辆管理');
  const [remove, add] = ['移除', '添加'].map(name => page.getByRole('button', { name, exact: true }));
  await expect(remove).toBeDisabled();
  await page.getByRole('checkbox', { name: '选择鲁A4905挂' }).click();
  await page.getByRole('checkbox', { name: '选择鲁B6K783' }).click();
  await expect(add).toBeDisabled();

  await door('fault', { path: 'DeleteAvailableCar', status: 500 });
  await remove.click();
  await expect(page.getByText('服务器繁忙，请稍后重试')).toBeVisible();
  await remove.click();
  await expect(page.getByText('操作成功!')).toBeVisible();
  await expect(page.getByText('鲁A4905挂')).toHaveCount(0);
  await expect(page.getByText('鲁B6K783')).toHaveCount(0);
  await expect(remove).toBeDisabled();

  await add.click();
  await page.getByPlaceholder('请输入车牌号').fill('B6K');
  await press(page, '搜索');
  await press(page, '添加鲁B6K783');
  await expect(page.getByText('暂无数据')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('鲁B6K783')).toBeVisible();
});

test('a declaration that arrives while another is taken out is kept', async ({ page, door, login }) => {
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '车辆管理');
  await press(page, '创建车辆');
  const stored = page.getByRole('button', { name: '删除图片' });
  await photograph(page, '图片', 'car-head');
  await door('fault', { path: 'UploadFile', delay: 1500 });
  await choose(page, '图片', 'car-head-back');
  await expect(page.getByText('正在上传...')).toBeVisible();
  await stored.click();
  await expect(stored).toHaveCount(0);
  await expect(stored).toHaveCount(1);
});
