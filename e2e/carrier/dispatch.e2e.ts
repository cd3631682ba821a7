import type { Page, Route } from '@playwright/test';
import { expect, test } from '../app';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const openOrders = async (page: Page, state: string) => {
  await page.getByRole('tab', { name: '单据' }).click();
  await button(page, new RegExp(`^${state}`)).click();
};

async function chooseTruck(page: Page, plate: string, driver: string) {
  await button(page, '车辆').click();
  // A double click must not press anything on the next page.
  await page.getByRole('button', { name: plate }).dblclick();
  await expect(button(page, '司机')).toHaveText(driver);
}

test('a shipper assigns a load, the carrier accepts it and sends trucks, and the shipper sees them', async ({
  command,
  openAs,
}) => {
  await command('settings', { business: { AdvancePayOpened: '1' } });
  const shipper = await openAs('13800000001');
  await button(shipper, '发布货源').first().click();
  await shipper.getByText('济南顺达物流有限公司').click();
  await button(shipper, '确定').click();
  await shipper.getByRole('textbox', { name: '分配数量' }).fill('96');
  await shipper.getByRole('textbox', { name: '运输单价' }).fill('88');
  await button(shipper, '确认').click();
  await expect(shipper.getByText('已指派').first()).toBeVisible();

  const carrier = await openAs('13800000002');
  await openOrders(carrier, '待受理');
  await button(carrier, '接受').first().click();
  await button(carrier, '确定').click();
  await expect(carrier.getByText('接受订单成功')).toBeVisible();
  await button(carrier, '返回').click();

  await openOrders(carrier, '调度中');
  await button(carrier, '调度').first().click();
  await expect(carrier.getByText('热轧卷板 | 96吨 | 88.00元/吨')).toBeVisible();
  await chooseTruck(carrier, '鲁AE9524', '马守信');
  await carrier.getByPlaceholder('预估总价').fill('3360');
  await carrier.getByPlaceholder('请分配数量').fill('48');
  await expect(carrier.getByPlaceholder('运费单价')).toHaveValue('70.00');

  // During the check of the papers, neither button can send a second truck.
  await command('fault', { path: 'GetImgTops', delay: 60_000 });
  await button(carrier, '提交并再派一单').click();
  await expect(button(carrier, '提交')).toBeDisabled();
  await expect(button(carrier, '提交并再派一单')).toBeDisabled();
  await command('letThrough');
  await expect(carrier.getByText('剩余48吨')).toBeVisible();
  await expect(carrier.getByPlaceholder('请分配数量')).toHaveValue('');
  expect(await command('requests', { path: 'AssignTurck' })).toHaveLength(1);

  await chooseTruck(carrier, '鲁AZ5853', '杨德胜');
  await carrier.getByPlaceholder('运费单价').fill('70');
  await carrier.getByPlaceholder('请分配数量').fill('50');
  await expect(button(carrier, '提交并再派一单')).toBeHidden();
  await button(carrier, '提交').click();
  await expect(carrier.getByText('请输入正确分配数量(0<数量<=49吨)')).toBeVisible();
  await carrier.getByPlaceholder('请分配数量').fill('48');
  await command('fault', { path: 'GetListForApp', delay: 60_000 });
  await button(carrier, '提交').click();
  await expect(carrier.getByText('提交成功')).toBeVisible();
  await expect(carrier.getByRole('heading', { name: '接货订单' })).toBeVisible();
  // The list shows this before it is read again, so that its next rows do not move later.
  await expect(button(carrier, /热轧卷板 96吨/)).toContainText('调度完成');

  await shipper.getByText('已指派').first().click();
  await shipper.getByText('济南顺达物流有限公司 | 李志强').click();
  await expect(shipper.getByText('马守信 | 鲁AE9524')).toBeVisible();
  await expect(shipper.getByText('杨德胜 | 鲁AZ5853')).toBeVisible();
  await expect(button(shipper, '调度')).toBeHidden();
});

test('trucks are sent one after the other, and each one needs only two answers in a row', async ({
  page,
  command,
  login,
}) => {
  await command('settings', { business: { AdvancePayOpened: '1' } });
  await login('13800000002');
  await openOrders(page, '调度中');
  const order = page.getByRole('button', { name: /鲁通.*玉米 180吨/ });
  await order.locator('..').getByRole('button', { name: '调度', exact: true }).click();

  const held: Route[] = [];
  let isHolding = false;
  await page.route('**/api/services/**', route => (isHolding ? void held.push(route) : route.continue()));
  const asked = () => held.map(route => new URL(route.request().url()).pathname.split('/').pop());
  const answer = () => Promise.all(held.splice(0).map(route => route.continue()));

  for (const [plate, driver] of [
    ['鲁AE9524', '马守信'],
    ['鲁AZ5853', '杨德胜'],
    ['鲁AE9524', '马守信'],
  ]) {
    await chooseTruck(page, plate, driver);
    await page.getByPlaceholder('请分配数量').fill('20');
    await page.getByPlaceholder('运费单价').fill('70');
    isHolding = true;
    await button(page, '提交并再派一单').click();
    const looks = ['GetImgTops', 'GetDetail', 'GetListForCarrierOrderDetail'];
    await expect.poll(asked).toEqual(expect.arrayContaining(looks));
    await answer();
    await expect.poll(asked).toContain('AssignTurck');
    await answer();
    // The form takes the next truck, though the order has not been loaded again.
    await button(page, '车辆').click({ trial: true });
    isHolding = false;
    await answer();
  }
  expect(await command('requests', { path: 'AssignTurck' })).toHaveLength(3);
});

test('drivers ask for an order, two are confirmed at the same time, and one is sent', async ({
  page,
  command,
  login,
}) => {
  await login('13800000002');
  await openOrders(page, '调度中');
  const order = page.getByRole('button', { name: /鲁通.*玉米 180吨/ });
  const own = (name: string) => order.locator('..').getByRole('button', { name, exact: true });
  await own('公开').click();
  await page.getByRole('textbox', { name: '数量' }).fill('64');
  await page.getByRole('textbox', { name: '单价' }).fill('66');
  await button(page, '确定').click();
  await expect(page.getByText('操作成功')).toBeVisible();

  for (const _ of [1, 2]) await command('driver', { do: 'reserve' });
  // Other orders in the list also have the button 预约池.
  await own('预约池').click();
  await expect(button(page, '确认')).toHaveCount(2);
  await command('fault', { path: 'DriverScrambleConFirm', delay: 600 });
  await button(page, '确认').first().click();
  await button(page, '确认').last().click();
  await expect(button(page, '派车')).toHaveCount(2);

  await button(page, '派车').first().click();
  const send = button(page, '派车').last();
  await send.click();
  await expect(page.getByRole('alert')).toHaveText('请输入派车重量');
  await page.getByPlaceholder('请输入派车重量').fill('31.5');
  await send.click();
  await expect(page.getByText('派车成功!')).toBeVisible();
  await expect(page.getByText('已派车')).toBeVisible();
  await expect(button(page, '派车')).toHaveCount(1);
});

test('if the app ends before the answer to a dispatch, it asks before the truck is sent again', async ({
  page,
  command,
  login,
}) => {
  await command('settings', { business: { AdvancePayOpened: '1' } });
  await login('13800000002');
  const sent = async () => (await command<unknown[]>('requests', { path: 'AssignTurck' })).length;
  const fillIn = async () => {
    await openOrders(page, '调度中');
    await button(page, '调度').first().click();
    await chooseTruck(page, '鲁AE9524', '马守信');
    await page.getByPlaceholder('请分配数量').fill('31');
    await page.getByPlaceholder('运费单价').fill('70');
    await button(page, '提交').click();
  };
  await command('fault', { path: 'AssignTurck', isDone: true, delay: 60_000 });
  await fillIn();
  await expect.poll(sent).toBe(1);
  await page.reload();

  await fillIn();
  const question = page.getByText(
    /^上一次派出马守信（鲁AE9524）结果未知，平台最新记录为马守信（鲁AE9524）31吨（[\d-]+ \d+:\d+），是否再派出马守信（鲁AE9524）？$/,
  );
  await expect(question).toBeVisible();
  await button(page, '取消').click();
  await expect(question).toBeHidden();
  expect(await sent()).toBe(1);

  await button(page, '提交').click();
  await button(page, '确定').click();
  await expect(page.getByText('提交成功')).toBeVisible();
  expect(await sent()).toBe(2);
});
