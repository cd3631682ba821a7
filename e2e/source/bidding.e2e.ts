import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { buttonOf } from '../buttonOf';
import { press } from '../press';
import { showOnly } from './showOnly';

/** Opens a load of the shipper that has no bids yet, in the carriers' list. */
const openLoad = (page: Page) =>
  page
    .getByRole('button', { name: /^青岛海源.*螺纹钢 60吨 90.00元\/吨/ })
    .first()
    .click();

/** The number of a load in the shipper's list. The quantity finds the right card. */
async function codeOf(page: Page, quantity: string) {
  const card = page.getByRole('button', { name: new RegExp(`^螺纹钢.*竞价中.*${quantity}`) });
  return /HY\d+/.exec((await card.textContent()) ?? '')![0];
}

async function openBids(page: Page, billCode: string) {
  const search = page.getByRole('textbox', { name: '请输入关键词进行搜索' });
  await search.fill(billCode);
  await search.press('Enter');
  await expect(page.getByText(/ · HY\d+$/)).toHaveText([new RegExp(billCode)]);
  await press(page, '竞价池');
}

async function bid(page: Page, name: string, price: string) {
  await openLoad(page);
  await press(page, name);
  await page.getByRole('textbox', { name: '竞价' }).fill(price);
  await press(page, '确认');
  await expect(page.getByText('操作成功!')).toBeVisible();
  await expect(page.getByRole('tab', { name: '已报价' })).toBeVisible();
}

test('carriers bid while the shipper watches; one wins the order, and the other one sees that he has lost', async ({
  page,
  login,
  openAs,
  command,
}) => {
  await login('13800000001');
  await showOnly(page, '承运竞价');
  const billCode = await codeOf(page, '60吨');
  await openBids(page, billCode);
  await expect(page.getByText('暂无数据')).toBeVisible();
  await press(page, '确定承运商');
  await expect(page.getByText('该货源无承运商参与竞价')).toBeVisible();

  const [winner, loser] = [await openAs('13800000002'), await openAs('13800000003')];
  await loser.getByRole('tab', { name: '找货' }).click();
  await bid(winner, '竞价', '84.5');
  await bid(loser, '竞价', '85');

  const bidOf = (carrier: string) => page.getByRole('radio', { name: carrier });
  await press(page, '刷新');
  await expect(bidOf('山东鲁通')).toHaveText(/85.00元\/吨$/);
  await bidOf('济南顺达').click();

  // The chosen bid stays chosen when a better bid appears above it.
  for (const carrier of [winner, loser]) await carrier.getByRole('tab', { name: '已报价' }).click();
  await bid(loser, '再次竞价', '80');
  await press(page, '刷新');
  await expect(bidOf('山东鲁通')).toHaveText(/80.00元\/吨$/);
  await expect(bidOf('山东鲁通')).not.toBeChecked();
  await expect(bidOf('济南顺达')).toBeChecked();

  await press(page, '确定承运商');
  await expect(page.getByText(/^济南顺达物流有限公司承运商最新竞价84.50元\/吨，确认由/)).toBeVisible();
  // The carrier has changed his price meanwhile. The shipper must confirm the new one.
  await command('bidder', { source: billCode, carrier: '济南顺达物流有限公司', price: 95 });
  await press(page, '确定');
  await expect(page.getByText(/济南顺达物流有限公司承运商最新竞价95.00元\/吨，确认由/)).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('选择承运商成功')).toBeVisible();
  await expect(page.getByRole('img', { name: '中标' })).toBeVisible();
  await expect(page.getByRole('button', { name: '确定承运商' })).toHaveCount(0);

  await expect(winner.getByRole('img', { name: '已中标' }).first()).toBeVisible();
  await expect(loser.getByRole('img', { name: '未中标' }).first()).toBeVisible();
});

test('while the bids of a load are loading, the buttons of the last load are not shown', async ({
  page,
  login,
  openAs,
  command,
}) => {
  const carrier = await openAs('13800000002');
  await login('13800000001');
  await showOnly(page, '承运竞价');
  const [newest, older] = [await codeOf(page, '60吨'), await codeOf(page, '96吨')];
  await openBids(page, older);
  const close = page.getByRole('button', { name: '关闭竞价' }).last();
  await expect(page.getByText('竞价列表')).toBeVisible();
  await press(page, '返回');

  await command('fault', { path: 'SourceOrder/GetDetail', delay: 60_000 });
  await openBids(page, newest);
  await expect(page.getByText('加载中...')).toBeVisible();
  await expect(page.getByText('竞价列表')).toHaveCount(0);
  await command('letThrough');
  await expect(page.getByText('竞价列表')).toBeVisible();
  // A closed load disappears from the carriers' list, but its page can stay open.
  await openLoad(carrier);
  await close.click();
  await press(page, '确定');
  await expect(page.getByRole('button', { name: '公开竞价' })).toBeVisible();
  await press(carrier, '竞价');
  await expect(carrier.getByText('当前货源竞价已结束，不能竞价')).toBeVisible();
});

test('on the narrowest phone, all buttons of a load can be pressed', async ({ page, login }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await login('13800000001');
  await showOnly(page, '承运竞价');
  const card = page.getByRole('button', { name: /^热轧卷板 竞价中.*0人报价/ });
  for (const name of ['完结', '撤回', '再来一单', '关闭竞价', '竞价池'])
    await expect(buttonOf(card, name)).toBeInViewport({ ratio: 1 });
});
