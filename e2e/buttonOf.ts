import type { Locator } from '@playwright/test';

/** A button below a certain card, wherever the list has put the card. */
export const buttonOf = (card: Locator, name: string) =>
  card
    .page()
    .locator('div')
    .filter({ has: card })
    .filter({ has: card.page().getByRole('button', { name, exact: true }) })
    .last()
    .getByRole('button', { name, exact: true });
