import { expect, test } from '../app';
import { press } from '../press';
import { choose } from './papers';

test('a corrected driver is saved once, even if the user types and presses during the request', async ({
  page,
  command,
  login,
}) => {
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '司机管理');
  await page.getByPlaceholder('请输入关键词进行搜索').fill('胡福来');
  await page.keyboard.press('Enter');
  await expect(page.getByText('·审核不通过')).toBeVisible();
  await press(page, '编辑胡福来');
  await expect(page.getByRole('textbox', { name: '手机号' })).not.toBeEditable();
  await press(page, '删除图片');

  await command('fault', { path: 'UpdateDriverData', delay: 60_000 });
  await press(page, '保存');
  await expect(page.getByText('请上传本证基础信息页')).toBeVisible();
  await command('fault', { path: 'UploadFile', delay: 60_000, times: 2 });
  await choose(page, '本证基础信息页', 'qualification-lu');
  // Its address is read into a field that the form does not show.
  await page.getByRole('button', { name: '删除图片' }).first().click();
  await choose(page, '身份证正面', 'id-lu-front');
  await expect(page.getByText('正在上传...')).toBeVisible();
  await press(page, '保存');
  await command('letThrough', { path: 'UploadFile' });
  const saved = () => command('requests', { path: 'UpdateDriverData' });
  await expect.poll(saved).toHaveLength(1);
  // The form stands still until the answer.
  await page.getByRole('textbox', { name: '真实姓名' }).focus();
  await page.keyboard.press('Backspace');
  await command('settings', {
    fields: { 司机认证字段必填配置: { HoldIdCardPhoto: { isRequired: true } } },
  });
  await expect(page.getByRole('button', { name: '手持身份证照（上半身）' })).toBeVisible();

  await command('letThrough');
  await expect(page.getByText('·审核中')).toBeVisible();
  await expect(page.getByText('胡福来')).toBeVisible();
  expect(await saved()).toHaveLength(1);
});

test('the page of a driver never shows the data of another one', async ({
  page,
  command,
  letThrough,
  login,
}) => {
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '司机管理');
  await command('fault', { path: 'AppDriverDetail', delay: 60_000 });
  await page.getByText('马师傅').click();
  await expect(page.getByRole('heading', { name: '司机详情' })).toBeVisible();
  await press(page, '返回');
  await page.getByText('林洪波').click();
  await expect(page.getByRole('textbox', { name: '真实姓名' })).toHaveValue('林洪波');
  await letThrough();
  await expect(page.getByRole('textbox', { name: '关联车辆' })).not.toHaveValue(/鲁B6K783/);
});
