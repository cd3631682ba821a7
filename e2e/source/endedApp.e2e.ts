import { expect, test } from '../app';
import { press } from '../press';
import { fillIn } from './fillIn';

test('if the app ends before a new load is saved, it is saved only once, or the user is asked', async ({
  page,
  login,
  openAs,
  command,
}) => {
  await login('13800000003');
  const sent = () => command<unknown[]>('requests', { path: 'CreateOrder' });
  const save = async () => {
    await fillIn(page, '猪饲料');
    await page.getByRole('checkbox').click();
    await press(page, '保存');
  };
  await command('fault', { path: 'CreateOrder', isDone: true, delay: 60_000 });
  await save();
  await expect.poll(async () => (await sent()).length).toBe(1);
  await page.reload();

  // A colleague saves an equal load. Only the user knows which one is his.
  const colleague = await openAs('13800000003');
  await fillIn(colleague, '猪饲料');
  await colleague.getByRole('checkbox').click();
  await press(colleague, '保存');
  const loads = colleague.getByRole('button', { name: /^猪饲料 未发布/ });
  await expect(loads).toHaveCount(2);

  await save();
  const question = page.getByText(/^上一次创建猪饲料货源结果未知，平台最新记录为猪饲料（HY\d+），是否再创建/);
  await expect(question).toBeVisible();
  await press(page, '取消');
  await expect(question).toBeHidden();
  expect(await sent()).toHaveLength(2);

  await press(page, '保存');
  await press(page, '确定');
  await expect(page.getByText('创建货源成功！')).toBeVisible();
  await expect(loads).toHaveCount(3);
  await save();
  await expect(loads).toHaveCount(4);
});
