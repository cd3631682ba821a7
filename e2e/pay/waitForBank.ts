import { expect, type Page } from '@playwright/test';

/** A page does not react to touches for a moment after it opens. This waits until the bank's page does. */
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
