import type { Page } from '@playwright/test';
import { expect } from '../app';
import { press } from '../press';

/** Uploads one of the sandbox's sample documents. */
export async function choose(page: Page, slot: string, sample: string) {
  await press(page, slot);
  const chooser = page.waitForEvent('filechooser');
  await press(page, '选择照片');
  await (await chooser).setFiles(`sandbox/samples/papers/${sample}.png`);
}

/** Uploads a sample document and waits until it is stored and read. */
export async function photograph(page: Page, slot: string, sample: string) {
  const stored = page.getByRole('button', { name: '删除图片' });
  const count = await stored.count();
  await choose(page, slot, sample);
  await expect(stored).toHaveCount(count + 1);
  await expect(page.getByText('识别中...')).toHaveCount(0);
}
