import type { Page } from '@playwright/test';

/** Presses a button on the top scene. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last().click();
