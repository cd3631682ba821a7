import { expect, test } from '../app';

test('a mandatory package is installed only if its digest is right', async ({ page, command }) => {
  await command('releaseApp', { forceUpdate: true, md5Sum: '0'.repeat(32) });
  await page.goto('/');
  const install = page.getByRole('button', { name: '立即更新' });
  await install.click();
  await expect(page.getByText('安装包校验失败，请重新下载')).toBeVisible();
  await expect(page.getByRole('button', { name: '残忍拒绝' })).toBeHidden();

  await command('releaseApp', { forceUpdate: true });
  await page.reload();
  const download = page.waitForEvent('download');
  await install.click();
  expect((await download).suggestedFilename()).toBe('freight.apk');
});

test('a script update is installed in the running app, and not offered again', async ({
  page,
  command,
  login,
}) => {
  await login('13800000001');
  await expect.poll(() => command('push', { event: 'Auth.Car.GetCarDetail' })).toBe(1);
  // A new build has none of the old scripts.
  await page.route('**/*.js', script => script.fulfill({ status: 404 }));
  await command('releaseScript');
  await expect(page.getByText('发现新版本')).toBeVisible();
  await page.unroute('**/*.js');

  const check = page.waitForResponse(/GetPackage/);
  await Promise.all([page.waitForEvent('load'), page.getByRole('button', { name: '立即更新' }).click()]);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await check;
  await expect(page.getByText('发现新版本')).toBeHidden();
});
