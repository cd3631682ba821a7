import { expect, test } from '../app';

test('in a dialog with a long text, the button is visible, and the focus returns afterwards', async ({
  page,
}) => {
  await page.goto('/?gallery=dialogs');
  const open = page.getByRole('button', { name: '超过一屏' });
  await open.press('Enter');
  const close = page.getByRole('dialog').getByRole('button', { name: '确定' });
  await expect(close).toBeInViewport({ ratio: 1 });
  await page.keyboard.press('Escape');
  await expect(open).toBeFocused();
});

test('a button has the focus again after it was locked', async ({ page }) => {
  await page.goto('/?gallery=buttons');
  const sign = page.getByRole('button', { name: '签收' }).first();
  await sign.press('Enter');
  await expect(page.getByRole('dialog')).toContainText('是否进行回单确认？');
  await page.keyboard.press('Escape');
  await expect(sign).toBeFocused();
});

test('the space key ticks a checkbox', async ({ page }) => {
  await page.goto('/?gallery=wheels');
  const longTerm = page.getByRole('checkbox', { name: '长期' });
  await longTerm.press('Space');
  await expect(longTerm).toBeChecked();
});

test('a wheel that is still moving returns the option that it shows', async ({ page }) => {
  await page.goto('/?gallery=wheels');
  const field = page.getByRole('button', { name: /^月份/ });
  await field.click();
  const years = page.getByRole('listbox').first();
  await expect(years.getByRole('option', { name: '2024年' })).toBeInViewport({ ratio: 1 });
  // In the page itself: otherwise the press would come after the wheel has stopped.
  await years.evaluate(
    async (list, confirm) => {
      list.scrollTop = 0;
      await new Promise(scrolled => list.addEventListener('scroll', scrolled, { once: true }));
      confirm?.dispatchEvent(new MouseEvent('click', { bubbles: true }));
    },
    await page.getByRole('button', { name: '确定' }).elementHandle(),
  );
  await expect(field).toHaveText('1980-2');
});

test('an option in a wheel that was pressed is chosen, even if the wheel is still moving', async ({
  page,
}) => {
  await page.goto('/?gallery=wheels');
  const field = page.getByRole('button', { name: /^月份/ });
  await field.click();
  const year = page.getByRole('listbox').first().getByRole('option', { name: '2022年' });
  await expect(year).toBeInViewport({ ratio: 1 });
  await year.click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(field).toHaveText('2022-2');
});

test('a list keeps its scroll position while another tab is open', async ({ page }) => {
  await page.goto('/?gallery=tabs');
  const card = page.getByText('YD2024000009');
  await card.scrollIntoViewIfNeeded();
  for (const tab of ['发货', '承运', '发货', '承运']) await page.getByRole('tab', { name: tab }).click();
  await expect(card).toBeInViewport();
});

for (const samples of ['单据卡片', '详情页', '车辆与司机'])
  test(`every button is large enough for a finger: ${samples}`, async ({ page }) => {
    await page.goto('/?gallery');
    await page.getByRole('button', { name: samples }).click();
    const targets = page
      .locator('[role=button], [role=link], [role=checkbox], [role=radio]')
      .filter({ visible: true });
    await expect(targets.nth(5)).toBeVisible();
    const small = await targets.evaluateAll(elements =>
      elements
        .map(element => ({ text: element.textContent, box: element.getBoundingClientRect() }))
        .filter(({ box }) => box.width < 44 || box.height < 44)
        .map(({ text, box }) => `${text}: ${box.width} × ${box.height}`),
    );
    expect(small).toEqual([]);
  });

test('a list shows new records at its top, and keeps its scroll position after an action', async ({
  page,
}) => {
  await page.clock.install();
  await page.goto('/?gallery=lists');
  await page.getByRole('button', { name: '每次多两张' }).click();
  await expect(page.getByText('YD2024000099')).toBeInViewport();
  await page.getByRole('button', { name: '刷新' }).click();
  await expect(page.getByText('YD2024000097')).toBeInViewport();

  await page.mouse.move(180, 600);
  const read = page.getByText('YD2024000112');
  await expect(async () => {
    await page.mouse.wheel(0, 200);
    await expect(read).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [50] });
  const place = async () => Math.round((await read.boundingBox())?.y ?? 0);
  let before = Number.NaN;
  await expect(async () => {
    const last = before;
    before = await place();
    expect(before).toBe(last);
  }).toPass();
  // A normal click would first scroll to the button.
  await page.getByRole('button', { name: '查看' }).last().dispatchEvent('click');
  await page.clock.runFor(1000);
  expect(await place()).toBe(before);

  await page.getByPlaceholder('请输入关键词进行搜索').press('Enter');
  await expect(page.getByText('YD2024000093')).toBeInViewport();
});

test('if two records are pressed at the same time, only the first one is chosen', async ({ page }) => {
  await page.goto('/?gallery=chooseOne');
  await page.getByText('YD2024000001').waitFor();
  await page.evaluate(() => {
    for (const row of [...document.querySelectorAll<HTMLElement>('[role=button]')])
      if (row.textContent?.startsWith('YD')) row.click();
  });
  await expect(page.getByText('选择了 YD2024000001')).toBeVisible();
  await expect(page.getByText('组件陈列')).toBeVisible();
});
