import type { Page } from '@playwright/test';
import { expect } from '../app';
import { buttonOf } from '../buttonOf';
import { typePassword } from '../pay/keypad';
import { press } from '../press';

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();

/** A card that contains these texts in this order. */
export const card = (page: Page, ...texts: string[]) =>
  page.getByRole('button', { name: new RegExp(texts.join('.*')) });

/** Fills in quantity and price of a new load and publishes it. */
export async function offer(page: Page, quantity: string, price: string) {
  await page.getByLabel('货物数量').fill(quantity);
  await page.getByLabel(/运输单价|参考价/).fill(price);
  await press(page, '确认');
  await press(page, '确定');
}

/** Opens the list for one state. */
export async function openBills(page: Page, state: string) {
  await openTab(page, '单据');
  await page
    .getByRole('button', { name: new RegExp(`^${state} `) })
    .first()
    .click();
}

/** Confirms or refuses the open return bill. */
export async function answer(page: Page, name: '确认' | '拒绝') {
  await press(page, name);
  await press(page, '确定');
  if (name === '确认') await expect(page.getByRole('heading', { name: '回单', exact: true })).toBeVisible();
}

/** Pays the whole freight of one bill from the wallet. */
export async function payDriver(page: Page, bill: string, money: string, fee?: '含服务费') {
  await buttonOf(card(page, bill), '支付').click();
  await expect(page.getByRole('textbox', { name: /^实付运费/ })).toHaveValue(money);
  if (fee) await page.getByText(fee, { exact: true }).click();
  await press(page, '支付');
  await typePassword(page, '123456');
  await expect(page.getByText('支付成功!')).toBeVisible();
}

/** The tile with the wallet's balance in the tab 我的. */
export const balance = (page: Page) => page.getByRole('button', { name: /^账户钱包/ });
