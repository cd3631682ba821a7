import { expect, type Page } from '@playwright/test';

/** Where the app was touched last, a page of the bank that has just opened does not answer yet. */
export const waitForBank = (page: Page) =>
  expect
    .poll(async () => {
      const box = await page.frameLocator('iframe').getByRole('button', { name: /^确认/ }).boundingBox();
      return (
        box &&
        page.evaluate(
          ([x, y]) => document.elementFromPoint(x, y)?.tagName,
          [box.x + box.width / 2, box.y + box.height / 2],
        )
      );
    })
    .toBe('IFRAME');
