import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { buttonOf } from '../buttonOf';
import { press } from '../press';
import { choose, fillIn } from '../source/fillIn';
import { answer, balance, card, offer, openBills, openTab, payDriver } from './steps';

async function sendTruck(carrier: Page, plate: string, quantity: string, price: string, button: string) {
  await press(carrier, '车辆');
  await card(carrier, plate).click();
  await expect(carrier.getByRole('button', { name: '司机', exact: true })).not.toHaveText('请选择司机');
  await carrier.getByPlaceholder('请分配数量').fill(quantity);
  await carrier.getByPlaceholder('运费单价').fill(price);
  await press(carrier, button);
  await expect(carrier.getByText('提交成功')).toBeVisible();
}

test('a load is won by a bidder, carried in two trucks and paid in full, while both sides watch', async ({
  command,
  openAs,
}) => {
  // Both pages refresh by themselves after changes by the other user.
  const [shipper, carrier] = [await openAs('13800000001'), await openAs('13800000002')];
  await fillIn(shipper, '螺纹钢');
  await choose(shipper, '发布模式', '承运竞价');
  await shipper.getByRole('checkbox').click();
  await press(shipper, '保存并发布');
  await offer(shipper, '60', '91');
  await buttonOf(card(shipper, '螺纹钢', '竞价中', '91.00元'), '竞价池').click();

  await card(carrier, '青岛海源', '60吨', '91.00元').click();
  await press(carrier, '竞价');
  await carrier.getByRole('textbox', { name: '竞价' }).fill('86.5');
  await carrier.getByRole('checkbox').click();
  await press(carrier, '确认');
  await command('bidder', { price: 88 });
  await expect(shipper.getByRole('radio')).toHaveText([/86.50元/, /88.00元/]);
  await shipper.getByRole('radio', { name: '济南顺达' }).click();
  await press(shipper, '确定承运商');
  await press(shipper, '确定');
  await expect(shipper.getByRole('img', { name: '中标' })).toBeVisible();
  await press(shipper, '返回');

  await openBills(carrier, '待受理');
  await card(carrier, '螺纹钢', '60吨', '86.50元').click();
  await press(carrier, '接受');
  await carrier.getByRole('checkbox').click();
  await press(carrier, '确定');
  await press(carrier, '调度');
  await choose(carrier, '是否预付', '否');
  await sendTruck(carrier, '鲁AE9524', '32.5', '70', '提交并再派一单');
  await sendTruck(carrier, '鲁AZ5853', '27.5', '71.2', '提交');

  await openBills(shipper, '待接单');
  await card(shipper, '鲁AE9524').click();
  const first = (await shipper.getByText(/^YD\d+$/).textContent())!;
  const driver = (waybill: string, more = {}) => command('driver', { do: 'next', waybill, ...more });
  for (const [deed, state] of [
    ['accept', '待到装货点'],
    ['next', '未装车'],
    ['next', '运输中'],
    ['next', '已到站'],
  ]) {
    await command('driver', { do: deed, waybill: first, quantity: 32.5 });
    await expect(shipper.getByRole('button', { name: new RegExp(`^${state}`) })).toBeVisible();
    await expect(card(carrier, first, state)).toBeVisible();
  }
  await driver(first, { quantity: 32.4 });
  const { billCode: second } = await command<{ billCode: string }>('driver', { do: 'accept' });
  for (const _ of [1, 2, 3, 4]) await driver(second);
  for (const _ of ['运单详情', '运单']) await press(shipper, '返回');

  await openBills(shipper, '未确认');
  await card(shipper, '鲁AE9524', '32.5吨').click();
  await answer(shipper, '拒绝');
  await shipper.getByRole('checkbox', { name: '数据有误' }).click();
  await press(shipper, '确定');
  for (const _ of ['承运单详情', '接货订单']) await press(carrier, '返回');
  await openBills(carrier, '被拒绝');
  await card(carrier, '鲁AE9524', '32.5吨').click();
  await press(carrier, '编辑');
  await carrier.getByRole('textbox', { name: '签收数量' }).fill('32.38');
  await answer(carrier, '确认');
  for (const [plate, quantity] of [
    ['鲁AE9524', '32.5吨'],
    ['鲁AZ5853', '27.5吨'],
  ]) {
    await card(shipper, plate, quantity).click();
    await answer(shipper, '确认');
    await expect(card(shipper, plate, quantity)).toHaveCount(0);
  }
  await press(shipper, '返回');
  await press(carrier, '返回');

  for (const page of [shipper, carrier]) await openTab(page, '我的');
  await expect(balance(shipper)).toHaveText(/128650.32/);
  await expect(balance(carrier)).toHaveText(/36480.50/);
  await press(carrier, '司机结算');
  await payDriver(carrier, '鲁AE9524.*32.38吨', '2266.60');
  await payDriver(carrier, '鲁AZ5853.*27.5吨', '1958.00');
  await press(carrier, '返回');
  await expect(balance(carrier)).toHaveText(/32255.90/);
  await command('platform', { do: 'settle', waybill: first });
  await expect(balance(shipper)).toHaveText(/123470.70/);
  await expect(balance(carrier)).toHaveText(/37435.52/);

  for (const [page, entry] of [
    [shipper, '-5179.62'],
    [carrier, '+5179.62'],
  ] as const) {
    await balance(page).click();
    await press(page, '余额明细');
    await page.getByText(entry, { exact: true }).click();
    for (const money of ['2800.87', '2378.75'])
      await expect(page.getByText(entry[0] + money, { exact: true })).toBeVisible();
  }
});
