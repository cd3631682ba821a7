import { expect, test } from '../app';
import { buttonOf } from '../buttonOf';
import { press } from '../press';
import { choose, fillIn } from '../source/fillIn';
import { answer, balance, card, offer, openBills, openTab, payDriver } from './steps';

test('drivers grab a load; one of them transports it and is paid', async ({ page, login, command }) => {
  await login('13800000003');
  await fillIn(page, '猪饲料');
  await choose(page, '发布对象', '司机运输');
  await choose(page, '是否含服务费', '不含服务费');
  await press(page, '保存并发布');
  await offer(page, '600', '3.85');

  await buttonOf(card(page, '猪饲料', '抢单中', '600袋'), '预约池').click();
  await command('driver', { do: 'reserve' });
  await command('driver', { do: 'reserve', driver: '13800000007' });
  await expect(page.getByText('待确认').filter({ visible: true })).toHaveCount(2);
  const reservation = page.getByText('马师傅', { exact: true });
  await buttonOf(reservation, '确认').click();
  await press(page, '拒绝');
  await expect(page.getByText('已拒绝')).toBeVisible();
  await buttonOf(reservation, '派车').click();
  await page.getByPlaceholder('请输入派车重量').fill('600');
  await press(page, '派车');
  await expect(page.getByText('已派车').filter({ visible: true })).toBeVisible();
  await press(page, '返回');
  await expect(card(page, '猪饲料', '抢单结束', '600袋', '已抢1单')).toBeVisible();

  for (const deed of ['accept', 'next', 'next', 'next']) await command('driver', { do: deed });
  await command('driver', { do: 'next', quantity: 598 });
  await openBills(page, '未确认');
  await card(page, '马师傅', '猪饲料').click();
  await answer(page, '确认');
  await expect(card(page, '马师傅', '猪饲料')).toHaveCount(0);
  await press(page, '返回');

  await openTab(page, '我的');
  await press(page, '司机结算');
  await payDriver(page, '马师傅.*猪饲料', '2302.30');
  await press(page, '返回');
  await expect(balance(page)).toHaveText(/499997.70/);
});
