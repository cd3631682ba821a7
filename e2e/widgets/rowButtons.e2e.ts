import { expect, test } from '../app';

test('two rows are sent at the same time, and each is locked until its own answer, even if it moves', async ({
  page,
  command,
}) => {
  await page.goto('/?gallery=rowButtons');
  const sign = (id: number) => page.getByRole('button', { name: `签收 ${id}`, exact: true });
  const path = 'AddFeedBackInfo';
  const held: (() => void)[] = [];
  await page.route(`**/${path}`, async route => {
    await new Promise<void>(letThrough => held.push(letThrough));
    await route.continue();
  });
  for (const id of [2, 4]) {
    const sent = page.waitForRequest(`**/${path}`);
    await sign(id).click();
    await sent;
  }

  const onlyTheseAreLocked = async () => {
    for (const id of [2, 4]) await expect(sign(id)).toBeDisabled();
    for (const id of [3, 5]) await expect(sign(id)).toBeEnabled();
  };
  await onlyTheseAreLocked();
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 5000);
  await expect(sign(2)).toHaveCount(0);
  await page.mouse.wheel(0, -5000);
  await onlyTheseAreLocked();
  await page.getByText('移走第一行').click();
  await expect(sign(0)).toHaveCount(0);
  await onlyTheseAreLocked();

  held[1]();
  await expect(page.getByText('YD2024000005 已签收')).toBeVisible();
  await expect(sign(4)).toBeEnabled();
  await expect(sign(2)).toBeDisabled();
  held[0]();
  await expect(page.getByText('YD2024000003 已签收')).toBeVisible();
  expect(await command('requests', { path })).toHaveLength(2);
});
