import type { Locator } from '@playwright/test';

/** Finds a button of one card in a list. */
export const buttonOf = (card: Locator, name: string) =>
  card
    .page()
    .locator('div')
    .filter({ has: card })
    .filter({ has: card.page().getByRole('button', { name, exact: true }) })
    .last()
    .getByRole('button', { name, exact: true });
