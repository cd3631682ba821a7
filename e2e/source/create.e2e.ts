import type { Locator, Page } from '@playwright/test';
import { expect, test } from '../app';
import { buttonOf } from '../buttonOf';
import { press } from '../press';
import { choose, fillIn } from './fillIn';
import { showOnly } from './showOnly';

/** Saves a new load without publishing it. */
async function save(page: Page, goods: string) {
  await fillIn(page, goods);
  await page.getByRole('checkbox').click();
  await press(page, '保存');
}

/** Publishes the saved load, and finds it in its new state. */
async function offer(page: Page, title: string, card: Locator) {
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
  await page.getByLabel('货物数量').fill('60');
  await page.getByLabel(/运输单价|参考价/).fill('80.5');
  await expect(page.getByLabel('预估总价')).toHaveValue('4830.00');
  // The second press must not confirm the next question.
  await page.getByRole('button', { name: '确认', exact: true }).dblclick();
  await press(page, '确定');
  await expect(page.getByText('提交成功！')).toBeVisible();
  await expect(card.first()).toBeVisible();
}

test('a load is created and offered to bidders, to drivers and to the platform', async ({ page, login }) => {
  await login('13800000003');
  const cardOf = (status: string) => page.getByRole('button', { name: new RegExp(`^猪饲料.*${status}`) });

  await fillIn(page, '猪饲料');
  await choose(page, '发布模式', '承运竞价');
  await press(page, '保存');
  const contract = page.getByRole('checkbox');
  await expect(page.getByRole('alert')).toHaveText('请同意货物委托合同');
  await expect(contract).toBeInViewport();
  await contract.click();
  await press(page, '保存');
  await expect(cardOf('未发布').first()).toBeVisible();
  await buttonOf(cardOf('未发布'), '发布货源').click();
  await offer(page, '承运商竞价', cardOf('竞价中'));

  // The new load is shown although the list is filtered by another way.
  await showOnly(page, '承运竞价');
  await fillIn(page, '猪饲料');
  await choose(page, '发布对象', '司机运输');
  await choose(page, '是否含服务费', '不含服务费');
  await press(page, '保存并发布');
  await offer(page, '司机抢单', cardOf('抢单中'));

  const search = page.getByRole('textbox', { name: '请输入关键词进行搜索' });
  await search.fill('猪饲料');
  await search.press('Enter');
  await buttonOf(cardOf('已派车'), '完结').click();
  await press(page, '确定');
  await page.getByRole('tab', { name: '已结束' }).click();
  await buttonOf(cardOf('已完结'), '再来一单').click();
  await choose(page, '发布对象', '委托平台');
  await contract.click();
  await press(page, '保存并发布');
  await offer(page, '委托平台', cardOf('待受理'));
  await expect(search).toHaveValue('');
});

test('a draft gets a new company from the map; a refusal by the server is shown on its row or as a toast', async ({
  page,
  login,
  command,
}) => {
  await command('fault', { path: 'GetTreeArea', delay: 60_000, times: 100 });
  await login('13800000001');
  await page
    .getByRole('button', { name: /^热轧卷板.*未发布/ })
    .first()
    .click();
  await page.getByRole('button', { name: '添加收货单位' }).click();
  await page.getByPlaceholder('请输入单位名称').fill('武汉新港物流');
  await page.getByRole('button', { name: '从通讯录选择' }).click();
  await page.getByText('139-0022-6173').click();
  await press(page, '添加');
  await expect(page.getByText('请选择正确的地区！')).toBeVisible();

  const map = page.frameLocator('iframe');
  await map.getByRole('searchbox').fill('武汉市江夏区');
  await map.getByRole('searchbox').press('Enter');
  await expect(page.getByText('加载中...')).toBeVisible();
  await command('letThrough');
  await expect(page.getByRole('button', { name: '地区' })).toHaveText('湖北省武汉市江夏区');
  await press(page, '添加');
  await expect(page.getByRole('button', { name: '收货单位', exact: true })).toHaveText('武汉新港物流');
  await expect(page.getByText('13900226173')).toBeVisible();

  await page.getByRole('checkbox').click();
  const refuse = (field: string, text: string) =>
    command('fault', {
      path: 'EditOrder',
      status: 400,
      body: { success: false, error: { validationErrors: [{ MemberNames: [field], ErrorMessage: text }] } },
    });
  await refuse('OrderReceiving.Name', '收货单位已停用');
  await press(page, '保存');
  const mark = page.getByRole('alert');
  await expect(mark).toHaveText('收货单位已停用');
  await expect(mark).toBeInViewport();
  await refuse('Summary', '来源不正确');
  await press(page, '保存');
  await expect(page.getByText('来源不正确')).toBeVisible();

  await press(page, '保存');
  await expect(page.getByRole('button', { name: /^热轧卷板.*未发布.*武汉新港物流/ })).toBeVisible();
});

test('if a late answer finds the form of a new load changed, the next press changes this load', async ({
  page,
  login,
  command,
}) => {
  await login('13800000003');
  await command('fault', { path: 'CreateOrder', isDone: true, delay: 60_000 });
  await save(page, '猪饲料');
  await expect(page.getByText('网络缓慢，操作结果尚未确认，请稍候')).toBeVisible();
  await page.getByLabel('预估货源').fill('60');
  await command('letThrough');
  await expect(page.getByText('创建货源成功！')).toBeVisible();
  await press(page, '保存');
  await expect(page.getByRole('button', { name: /^猪饲料 未发布/ })).toHaveText([/60袋/]);

  // The next load is saved without a question.
  await save(page, '猪饲料');
  await expect(page.getByRole('button', { name: /^猪饲料 未发布/ })).toHaveCount(2);
});

test('the success of the last load does not look like that of the next one', async ({
  page,
  login,
  command,
}) => {
  await login('13800000003');
  await command('fault', { path: 'CreateOrder', isDone: true, delay: 60_000 });
  await save(page, '猪饲料');
  await expect.poll(() => command('requests', { path: 'CreateOrder' })).toHaveLength(1);
  await press(page, '返回');
  await fillIn(page, '玉米');
  await command('letThrough');
  await expect(page.getByText('上一次提交已成功')).toBeVisible();
});

test('if a colleague has changed the company of a draft, its row is marked', async ({
  page,
  login,
  openAs,
}) => {
  await login('13800000001');
  const colleague = await openAs('13800000001');
  for (const each of [page, colleague]) {
    await each
      .getByRole('button', { name: /^热轧卷板.*未发布/ })
      .first()
      .click();
    await each.getByRole('checkbox').click();
  }
  await choose(colleague, '收货单位', '济南天桥钢材市场');
  await press(colleague, '保存');
  await expect(colleague.getByText('创建货源成功！')).toBeVisible();
  await press(page, '保存');
  await expect(page.getByRole('alert')).toHaveText(Array(3).fill('刚被他人修改，请核对'));
  await expect(page.getByRole('button', { name: '收货单位', exact: true })).toHaveText('济南天桥钢材市场');
  await press(page, '保存');
  await expect(page.getByText('创建货源成功！')).toBeVisible();
});

test('a new load stands at the top of the list, also on a slow line', async ({ page, login, command }) => {
  await login('13800000003');
  await fillIn(page, '猪饲料');
  await page.getByRole('checkbox').click();
  await command('fault', { path: 'GetSourceOrderList', delay: 1000, times: 9 });
  await press(page, '保存');
  await expect(page.getByText('创建货源成功！')).toBeVisible();
  // An older draft at the top would be published in its place.
  const top = page.getByRole('button', { name: /未发布/ }).first();
  expect(await top.textContent()).toMatch(/^猪饲料/);
  await expect(top).toBeInViewport({ ratio: 1 });
});

test('a deleted draft disappears at once, so that the next tap hits the next draft', async ({
  page,
  login,
  command,
}) => {
  await login('13800000003');
  for (const goods of ['猪饲料', '玉米']) {
    await save(page, goods);
    await expect(page.getByRole('button', { name: new RegExp(`^${goods} 未发布`) }).first()).toBeVisible();
  }
  await command('fault', { path: 'GetSourceOrderList', delay: 60_000, times: 9 });
  const drafts = page.getByRole('button', { name: /^\S+ 未发布/ });
  const first = await drafts.first().textContent();
  await page.getByRole('button', { name: '删除' }).first().click();
  await press(page, '确定');
  await expect(page.getByText('删除成功！')).toBeVisible();
  await expect(drafts.first()).not.toHaveText(first!);
});
