import { expect, test } from '../app';
import { typePassword } from '../pay/keypad';
import { press } from '../press';
import { choose, fillIn } from '../source/fillIn';
import { answer, balance, card, openBills, openTab, payDriver } from './steps';

test('a driver of the own fleet gets a part of his money on the road, and the rest at the end', async ({
  page,
  login,
  command,
}) => {
  await login('13800000003');
  await fillIn(page, '玉米');
  await choose(page, '发布对象', '司机运输');
  await choose(page, '发布模式', '自选司机');
  await choose(page, '是否含服务费', '含服务费');
  await press(page, '保存并发布');

  await press(page, '司机');
  await card(page, '马师傅').click();
  await expect(page.getByRole('button', { name: '车辆', exact: true })).toHaveText(/鲁B6K783/);
  await page.getByPlaceholder('请分配数量').fill('32');
  await page.getByPlaceholder('运费单价').fill('80');
  await choose(page, '是否预付', '是');
  await choose(page, '到账时间', '装货');
  await page.getByPlaceholder('预付金额').fill('500');
  await press(page, '提交');
  await press(page, '支付');
  await typePassword(page, '123456');
  await expect(card(page, '玉米', '已派车', '32吨 · 自选司机').first()).toBeVisible();
  await openTab(page, '我的');
  await expect(balance(page)).toHaveText(/501800.00/);

  for (const deed of ['accept', 'next', 'next', 'next']) await command('driver', { do: deed });
  await command('driver', { do: 'next', quantity: 31.92 });
  await openBills(page, '未确认');
  await card(page, '鲁B6K783', '玉米').click();
  await answer(page, '确认');
  await expect(card(page, '鲁B6K783', '玉米')).toHaveCount(0);
  await press(page, '返回');

  await openTab(page, '我的');
  await press(page, '司机结算');
  await payDriver(page, '鲁B6K783', '1900.38', '含服务费');
  await press(page, '返回');
  // 31.92 tons at 80 yuan, including the service fee.
  await expect(balance(page)).toHaveText(/499746.40/);
});
