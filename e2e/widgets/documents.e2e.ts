import { expect, test } from '../app';

test('a document is attached, opened and removed', async ({ page, command }) => {
  await page.clock.install();
  await page.goto('/?gallery=documents');
  const attach = page.getByRole('button', { name: '上传附件' }).first();
  await expect(attach).toBeVisible();
  // Stops the clock, so that toasts stay visible.
  await page.clock.pauseAt(Date.now() + 60_000);
  const choose = async (name: string, size: number) => {
    // A button ignores a second press within this time.
    await page.clock.fastForward(1500);
    const chooser = page.waitForEvent('filechooser');
    await attach.click();
    await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.alloc(size) });
  };

  await choose('合同.txt', 10);
  await expect(page.getByText('文件类型错误，请重新选择！')).toBeVisible();
  await choose('合同.pdf', 10 * 1024 * 1024 + 1);
  await expect(page.getByText('文件不能超过10M,请重新选择')).toBeVisible();
  await command('fault', { path: 'UploadFile', body: { success: true } });
  await choose('运输合同.PDF', 10);
  await expect(page.getByText('上传失败，请稍后再试')).toBeVisible();
  await choose('运输合同.PDF', 10);

  await page.clock.resume();
  const opened = page.waitForRequest(/GetFile/);
  const tab = page.context().waitForEvent('page');
  await page.getByRole('button', { name: '运输合同.PDF' }).first().click();
  expect((await opened).headers().isapp).toBe('true');
  expect((await tab).url()).toMatch(/^blob:[^?]+$/);

  await page.getByRole('button', { name: '清除附件' }).first().click();
  await expect(attach).toBeVisible();
});
