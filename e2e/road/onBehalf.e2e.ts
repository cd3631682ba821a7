import { expect, test } from '../app';
import { buttonOf } from '../buttonOf';
import { press } from '../press';
import { choose, fillIn } from '../source/fillIn';
import { card, openTab } from './steps';

test('an operator publishes for a shipper who has no right to publish, but can follow the load', async ({
  openAs,
}) => {
  const shipper = await openAs('13800000009');
  await openTab(shipper, '单据');
  const waiting = shipper.getByRole('button', { name: /^待受理/ });
  await expect(waiting).toHaveText('待受理1');

  const operator = await openAs('13800000008');
  await fillIn(operator, '豆粕');
  await press(operator, '货主名称');
  await operator.getByRole('button', { name: /^潍坊润丰粮油有限公司/ }).click();
  await choose(operator, '发布对象', '外包承运商');
  await choose(operator, '发布模式', '自选承运商');
  await operator.getByRole('checkbox').click();
  await press(operator, '保存并发布');

  // A carrier that the operator adds here belongs to the shipper's list, not to the operator's.
  const found = '东营众联物流有限公司';
  await press(operator, '搜索');
  await buttonOf(operator.getByText(found), '添加').click();
  await press(operator, '返回');
  await expect(operator.getByRole('checkbox', { name: found })).toBeVisible();
  await operator.getByText('山东鲁通供应链管理有限公司').click();
  await press(operator, '确定');
  await operator.getByRole('textbox', { name: '分配数量' }).fill('33');
  await operator.getByRole('textbox', { name: '运输单价' }).fill('61');
  await press(operator, '确认');
  await expect(operator.getByText('指派成功!')).toBeVisible();
  await expect(card(operator, '豆粕', '已指派', '33吨', '潍坊润丰粮油有限公司')).toBeVisible();

  await expect(waiting).toHaveText('待受理2');
  await waiting.click();
  await card(shipper, '山东鲁通', '豆粕 33吨 61.00元').click();
  await expect(shipper.getByText('潍坊润丰粮油有限公司')).toBeVisible();
});
