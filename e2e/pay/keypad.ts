import type { Page } from '@playwright/test';

/** Types the pay password on the app's keypad. */
export async function typePassword(page: Page, digits: string) {
  for (const digit of digits)
    await page.getByRole('button', { name: digit, exact: true }).last().click({ delay: 90 });
}
