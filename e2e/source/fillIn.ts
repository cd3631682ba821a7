import { expect, type Page } from '@playwright/test';
import { press } from '../press';

/** Chooses an option in the wheel of a row. Without `text` it is the first one. */
export async function choose(page: Page, row: string, text?: string) {
  await press(page, row);
  if (text) await page.getByRole('option', { name: text, exact: true }).click();
  await press(page, '确定');
}

/** Fills in the form of a new load, except for how it is published. */
export async function fillIn(page: Page, goods: string) {
  await page.getByText('+ 创建货源').click();
  await press(page, '货品');
  await page.getByRole('button', { name: goods }).click();
  for (const row of ['货物单位', '提货单位', '收货单位']) await choose(page, row);
  await expect(page.getByRole('button', { name: '联系人', exact: true })).toHaveText([/\d{11}/, /\d{11}/]);
}
