import type { Page } from '@playwright/test';
import { expect } from '../app';

/** Opens the list for one state, then one of its cards. */
export async function openCard(page: Page, state: string, billCode: string) {
  await page
    .getByRole('button', { name: new RegExp(`^${state}( \\d+单)?$`) })
    .first()
    .click();
  const search = page.getByRole('textbox', { name: '请输入关键词进行搜索' });
  await search.fill(billCode);
  await search.press('Enter');
  const card = page.getByRole('button', { name: /鲁/ });
  await expect(card).toHaveCount(1);
  await card.click();
}
