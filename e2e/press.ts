import type { Page } from '@playwright/test';

/** Presses the button of this name on the screen that lies on top. */
export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).last().click();
