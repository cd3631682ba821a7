import type { Page } from '@playwright/test';
import sharp from 'sharp';
import { expect, test } from '../app';

const photo = (width: number, height: number) =>
  sharp({ create: { width, height, channels: 3, background: '#37a' } })
    .png()
    .toBuffer();

async function choose(page: Page, slot: string, buffer: Buffer, mimeType = 'image/png') {
  await page.getByRole('button', { name: slot }).first().click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '选择照片' }).click();
  await (await chooser).setFiles({ name: '磅单.png', mimeType, buffer });
}

test('uploaded pictures stay, even if other uploads fail or are removed', async ({ page, command }) => {
  await page.goto('/?gallery=pictures');
  const row = page.getByRole('button', { name: '添加图片' });
  const stored = page.getByRole('button', { name: '删除图片' });
  const add = async () => choose(page, '添加图片', await photo(40, 30));

  await add();
  await expect(stored).toHaveCount(1);

  await command('fault', { path: 'UploadFile', delay: 60_000, status: 500 });
  await add();
  // A longer path, so that only this upload can be delayed.
  const last = 'File/UploadFile';
  await command('fault', { path: last, delay: 60_000 });
  await add();
  await stored.first().click();
  await expect(stored).toHaveCount(0);
  await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(2);

  await command('letThrough', { path: last });
  await expect(stored).toHaveCount(1);
  await command('letThrough');
  await expect(page.getByText('服务器繁忙，请稍后重试')).toBeVisible();
  await expect(stored).toHaveCount(1);
  await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(1);
  await expect(row).toHaveCount(2);
});

test('a large photo is made smaller before the upload, and a file that is no picture is refused', async ({
  page,
  command,
}) => {
  await page.clock.install();
  await page.goto('/?gallery=pictures');
  const slot = '身份证人像面';
  await choose(page, slot, Buffer.from('text'));
  await expect(page.getByText('相机打开错误！')).toBeVisible();
  expect(await command('requests', { path: 'UploadFile' })).toEqual([]);

  const shown = page.waitForResponse(/GetFile/);
  await page.clock.fastForward(1500);
  await choose(page, slot, await photo(4000, 3000));
  const { width, height } = await sharp(await (await shown).body()).metadata();
  expect([width, height]).toEqual([1000, 750]);
});

test('a scaled or turned document also fills in the form, and a wrong document shows which one is needed', async ({
  page,
  login,
}) => {
  await login('13800000001');
  await page.goto('/?gallery=pictures');
  const sample = sharp('sandbox/samples/papers/id-person-front.png');
  await choose(page, '身份证人像面', await sample.rotate(4).resize(4000).jpeg().toBuffer(), 'image/jpeg');
  await expect(page.getByRole('textbox', { name: '姓名' })).toHaveValue('薛晓燕');

  const remove = page.getByRole('button', { name: '删除图片' });
  await remove.click();
  await expect(remove).toHaveCount(0);
  await choose(page, '身份证人像面', await photo(800, 500));
  await expect(page.getByText('未识别到身份证人像面，请重新拍摄或手动填写')).toBeVisible();
  await expect(page.getByText('未识别出证件内容').first()).toBeVisible();
});
