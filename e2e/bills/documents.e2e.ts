import dayjs from 'dayjs';
import { expect, test } from '../app';
import { press } from '../press';

interface Sent {
  path: string;
  query: Record<string, string>;
}

test('a tile without a count shows no number, and its list opens with the same days as the count', async ({
  page,
  command,
  login,
}) => {
  const [start, end] = [-6, 1].map(months => dayjs().add(months, 'month').format('YYYY-MM-DD'));
  const path = `GetAppReceiptStatistics?TimeStart=${start}&TimeEnd=${end}`;
  // The documents may be counted again, for example when the role is loaded.
  await command('fault', { path, status: 500, times: 9 });
  await login('13800000003');
  await page.getByRole('tab', { name: '单据' }).click();
  const confirmed = page.getByRole('button', { name: /^已确认/ });
  await expect(page.getByRole('button', { name: /^已签收 \d+单$/ })).toBeVisible();
  await expect(confirmed).toHaveText('已确认');

  await page.getByRole('button', { name: '单据(半年)' }).click();
  await page.getByRole('menuitem', { name: '单据(一年)' }).click();
  await expect(confirmed).toHaveText(/^已确认\d+单$/);
  await confirmed.click();
  await expect(page.getByRole('button', { name: /鲁/ }).first()).toBeVisible();
  const sent = await command<Sent[]>('requests', { path: 'Receipt/Get' });
  const [counted, listed] = ['GetAppReceiptStatistics', 'GetReceiptList'].map(
    name => sent.findLast(({ path }) => path.endsWith(name))!.query,
  );
  expect([listed['Condition.TimeStart'], listed['Condition.TimeEnd']]).toEqual([
    counted.TimeStart,
    counted.TimeEnd,
  ]);

  await page.getByRole('button', { name: '运单轨迹' }).first().click();
  await expect(page.frameLocator('iframe').getByRole('img', { name: '轨迹地图' })).toBeVisible();
});

test('the app loads the user’s rights before it refuses anything', async ({ page, command, login }) => {
  await login('13800000002');
  await command('fault', { path: 'GetUserAppLimit', status: 500, times: 3 });
  await page.reload();
  await page.getByRole('tab', { name: '单据' }).click();
  // The first press may end with a message that the server does not answer.
  const list = page.getByRole('heading', { name: '接货订单' });
  await expect(async () => {
    if (!(await list.isVisible()))
      await page.getByRole('button', { name: /^待受理/ }).click({ timeout: 2000 });
    await expect(list).toBeVisible({ timeout: 2000 });
  }).toPass();
});

test('the number on each tile is the number of cards in its list', async ({ page, login }) => {
  // A list draws only the visible cards.
  await page.setViewportSize({ width: 375, height: 3000 });
  await login('13800000004');
  await page.getByRole('tab', { name: '单据' }).click();
  const tiles = page.getByRole('button', { name: /^\S+ \d单$/ });
  await expect(tiles.first()).toBeVisible();
  const texts = await tiles.allTextContents();
  expect(texts.length).toBeGreaterThan(2);
  for (const text of texts) {
    const [, name, count] = /(\D+)(\d)单/.exec(text)!;
    if (name === '已完成' || name === '已拒绝') continue;
    await page.getByRole('button', { name: `${name} ${count}单` }).click();
    await expect(page.getByRole('button', { name: /鲁/ })).toHaveCount(Number(count));
    await page.getByRole('button', { name: '返回' }).click();
  }
});

const confirm = ['确认', '确定'];
const refuse = ['拒绝', '确定', '数据有误', '确定'];
for (const [name, account, deed, answer, buttons] of [
  ['leaves the list when its shipper confirms it', '13800000001', confirm, '回单已确认', 1],
  ['has no buttons after its carrier has confirmed it', '13800000002', confirm, '已确认，待货主确认', 0],
  ['leaves the list when its carrier refuses it', '13800000002', refuse, '已拒绝，待对方重新提交', 1],
] as const)
  test(`a return bill ${name}, even before the list is read again`, async ({ page, command, login }) => {
    await login(account);
    await page.getByRole('tab', { name: '单据' }).click();
    await press(page, /^未确认/);
    const card = page.getByRole('button', { name: /鲁/ }).first();
    await card.click();
    for (const text of deed.slice(0, -1)) await page.getByText(text, { exact: true }).last().click();
    await command('fault', { path: 'GetReceiptList', delay: 60_000, times: 9 });
    await press(page, '确定');
    await expect(page.getByText(answer)).toBeVisible();
    // For the shipper, this is the next bill.
    await card.click();
    await expect(page.getByText(/^货物已签收/)).toBeVisible();
    await expect(page.getByRole('button', { name: '拒绝' })).toHaveCount(buttons);
  });
