import type { Page } from '@playwright/test';

/** A page of the bank that has just opened does not answer yet. */
export const waitForBank = (page: Page) => page.locator('iframe').click({ trial: true });
