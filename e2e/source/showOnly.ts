import { expect, type Page } from '@playwright/test';

/** Filters the shipper's list by the way of publishing. */
export async function showOnly(page: Page, way: string) {
  await page.getByRole('button', { name: '全部' }).click();
  await page.getByRole('menuitem', { name: way }).click();
  const facts = page.getByText(/ · HY\d+$/);
  await expect(facts.filter({ hasNotText: way })).toHaveCount(0);
  await expect(facts.first()).toBeVisible();
}
