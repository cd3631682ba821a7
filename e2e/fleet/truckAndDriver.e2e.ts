import { expect, test } from '../app';
import { press } from '../press';
import { photograph } from './papers';

const PHONE = '13655370001';

test('a carrier uploads the papers of a driver and a truck, and sends them after the audit', async ({
  page,
  command,
  login,
}) => {
  await command('settings', { business: { AdvancePayOpened: '1' } });
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '司机管理');
  await press(page, '创建司机');
  await photograph(page, '身份证正面', 'id-hao-front');
  await photograph(page, '身份证反面', 'id-hao-back');
  await photograph(page, '驾驶证', 'driver-hao');
  await photograph(page, '驾驶证副页', 'driver-hao-back');
  await photograph(page, '从业资格证', 'qualification-hao');
  await photograph(page, '本证基础信息页', 'basics-hao');
  await expect(page.getByRole('textbox', { name: '真实姓名' })).toHaveValue('郝建业');
  await expect(page.getByRole('textbox', { name: '驾驶证档案编号' })).toHaveValue('370811264507');
  await expect(page.getByRole('button', { name: '准驾车型' })).toContainText('A2');
  await page.getByRole('textbox', { name: '手机号' }).fill(PHONE);
  for (const choice of ['从业资格证有效期限', '从业资格类别']) {
    await page.getByRole('button', { name: choice }).click();
    await press(page, '确定');
  }
  await press(page, '保存');
  await expect(page.getByText('·审核中').first()).toBeVisible();
  expect(await command('requests', { path: 'CreateEnterpriseDriver' })).toHaveLength(1);
  await press(page, '返回');

  await press(page, '车辆管理');
  await press(page, '创建车辆');
  await photograph(page, '上传行驶证', 'car-head');
  await photograph(page, '上传行驶证副页正面', 'car-head-back');
  await photograph(page, '上传道路运输证', 'transport-head');
  await photograph(page, '车辆照片', 'photo-head');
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
  await photograph(page, '车辆审验及技术等记录', 'inspection-head');
  await press(page, '保存');
  await expect(page.getByText('请输入正确车辆载重(0kg<重量<=49000kg)')).toBeVisible();
  await page.getByRole('textbox', { name: '车辆载重' }).fill('40000');
  await press(page, '保存');
  await expect(page.getByText('已提交审核')).toBeVisible();
  await expect(page.getByText('·审核中').first()).toBeVisible();
  expect(await command('requests', { path: 'CreateEnterpriseCar' })).toHaveLength(1);

  await command('audit', { plate: '鲁H8K216' });
  await command('audit', { driver: PHONE });
  await page.getByText('鲁H8K216').click();
  await press(page, '关联司机');
  await expect(page.getByText('暂无数据')).toBeVisible();
  await press(page, '新增关联司机');
  await expect(page.getByText('徐光明')).toBeVisible();
  await page.getByPlaceholder('请输入关键词进行搜索').last().fill('郝建业');
  await page.keyboard.press('Enter');
  await expect(page.getByText('徐光明')).toHaveCount(0);
  await press(page, '绑定');
  await expect(page.getByText('绑定成功!')).toBeVisible();
  await press(page, '返回');
  await expect(page.getByText('郝建业')).toBeVisible();
  await press(page, '返回');
  await press(page, '返回');
  await press(page, '返回');

  await page.getByRole('tab', { name: '单据' }).click();
  await page.getByText('调度中').first().click();
  await page.getByRole('button', { name: '调度', exact: true }).first().click();
  await press(page, '司机');
  await page.getByText('郝建业').click();
  await expect(page.getByRole('button', { name: '车辆', exact: true })).toContainText('鲁H8K216');
  await page.getByRole('textbox', { name: '分配数量' }).fill('30');
  await page.getByRole('textbox', { name: '运输单价' }).fill('70');
  await press(page, '提交');
  await expect(page.getByRole('heading', { name: '添加派车' })).toHaveCount(0);
  await press(page, '返回');
  await page.getByText('待接单').click();
  await expect(page.getByText(/郝建业.*鲁H8K216/)).toBeVisible();
});
