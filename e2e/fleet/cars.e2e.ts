import { expect, test } from '../app';
import { press } from '../press';
import { choose, photograph } from './papers';

test('several cars are removed from the fleet together, and one is added again', async ({
  page,
  command,
  login,
}) => {
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '车辆管理');
  const [remove, add] = ['移除', '添加'].map(name => page.getByRole('button', { name, exact: true }));
  await expect(remove).toBeDisabled();
  await page.getByRole('checkbox', { name: '选择鲁A4905挂' }).click();
  await page.getByRole('checkbox', { name: '选择鲁B6K783' }).click();
  await expect(add).toBeDisabled();

  await command('fault', { path: 'DeleteAvailableCar', status: 500 });
  await remove.click();
  await expect(page.getByText('服务器繁忙，请稍后重试')).toBeVisible();
  // The cars leave the list before it is loaded again.
  await command('fault', { path: 'GetAvailableCarList', delay: 60_000, times: 9 });
  await remove.click();
  await expect(page.getByText('操作成功!')).toBeVisible();
  await expect(page.getByText('鲁A4905挂')).toHaveCount(0);
  await expect(page.getByText('鲁B6K783')).toHaveCount(0);
  await expect(remove).toBeDisabled();

  await add.click();
  await page.getByPlaceholder('请输入车牌号').fill('B6K');
  await press(page, '搜索');
  await expect(page.getByRole('button', { name: /^添加鲁/ })).toHaveCount(1);
  await command('fault', { path: 'GetNoUseCarList', delay: 60_000 });
  await press(page, '添加鲁B6K783');
  await expect(page.getByText('添加成功!')).toBeVisible();
  // The car leaves the list before that is loaded again.
  await expect(page.getByRole('button', { name: '添加鲁B6K783' })).toHaveCount(0);
  await command('letThrough');
  await press(page, '返回');
  await expect(page.getByText('鲁B6K783')).toBeVisible();
});

test('a picture that is uploaded while another one is removed is kept', async ({ page, command, login }) => {
  await login('13800000002');
  await page.getByRole('tab', { name: '我的' }).click();
  await press(page, '车辆管理');
  await press(page, '创建车辆');
  const stored = page.getByRole('button', { name: '删除图片' });
  await photograph(page, '图片', 'car-head');
  await command('fault', { path: 'UploadFile', delay: 60_000 });
  await choose(page, '图片', 'car-head-back');
  await expect(page.getByText('正在上传...')).toBeVisible();
  await stored.click();
  await expect(stored).toHaveCount(0);
  await command('letThrough');
  await expect(stored).toHaveCount(1);
});
