import type { Page } from '@playwright/test';

/** Types on the keys of the pay password, as fast as a finger can. */
export async function typePassword(page: Page, digits: string) {
  for (const digit of digits)
    await page.getByRole('button', { name: digit, exact: true }).last().click({ delay: 90 });
}
