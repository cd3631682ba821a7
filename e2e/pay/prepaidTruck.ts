import { expect, type Page } from '@playwright/test';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Opens the dispatch form of the first carrier order with a remaining quantity. */
export async function openOrder(page: Page) {
  await page.getByRole('tab', { name: '单据' }).click();
  await page.getByRole('button', { name: /^调度中/ }).click();
  await button(page, '调度').first().click();
}

/** Fills in a truck with a prepayment of 500 yuan and opens the payment. */
export async function fillTruck(page: Page, plate: string, press: string) {
  await button(page, '车辆').click();
  await page.getByRole('button', { name: plate }).click();
  await expect(button(page, '司机')).not.toHaveText('请选择司机');
  await page.getByPlaceholder('请分配数量').fill('20');
  await page.getByPlaceholder('运费单价').fill('70');
  await page.getByPlaceholder('预付金额').fill('500');
  await button(page, press).click();
  await expect(page.getByText('￥500.00')).toBeVisible();
}
