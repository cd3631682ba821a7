import { expect, test } from '../app';
import { buttonOf } from '../buttonOf';
import { photograph } from '../fleet/papers';
import { press } from '../press';
import { register } from '../register';
import { choose } from '../source/fillIn';
import { showOnly } from '../source/showOnly';
import { card, openBills, openTab } from './steps';

const PHONE = '13911112222';

test('a new carrier is certified, adds a truck and a driver, and wins its first load', async ({
  page,
  openAs,
  command,
}) => {
  await register(page, PHONE);
  await page.getByRole('button', { name: '资料认证' }).click();
  await page.getByText('承运（仅派车）').click();
  await photograph(page, '营业执照(三合一)', 'licence-carrier');
  await photograph(page, '道路运输许可证', 'permit-carrier');
  await photograph(page, '法人身份证正面照', 'id-carrier-front');
  await photograph(page, '法人身份证反面照', 'id-carrier-back');
  await page.getByRole('textbox', { name: '企业联系人姓名' }).fill('孔祥瑞');
  await choose(page, '企业注册所属地区');
  await press(page, '提交认证');
  await expect(page.getByText('审核中')).toBeVisible();
  await command('audit', { phone: PHONE });
  await expect(page.getByText('济宁鲁运物流有限公司')).toBeVisible();

  const driver = page.getByText('马守信', { exact: true });
  for (const [menu, find, found, add] of [
    ['车辆管理', '请输入车牌号', '鲁AE9524', page.getByLabel('添加鲁AE9524').first()],
    ['司机管理', '请输入司机信息', '马守信', buttonOf(driver, '添加')],
  ] as const) {
    await press(page, menu);
    await press(page, '添加');
    await page.getByPlaceholder(find).fill(found);
    await press(page, '搜索');
    await add.click();
    await expect(page.getByText('添加成功!')).toBeVisible();
    await press(page, '返回');
    await expect(page.getByText(found, { exact: true })).toBeVisible();
    await press(page, '返回');
  }

  await openTab(page, '找货');
  await card(page, '青岛海源', '螺纹钢 60吨 90.00元').click();
  await press(page, '竞价');
  await page.getByRole('textbox', { name: '竞价' }).fill('85');
  await press(page, '确认');
  await openTab(page, '已报价');

  const shipper = await openAs('13800000001');
  await showOnly(shipper, '承运竞价');
  await buttonOf(card(shipper, '^螺纹钢', '竞价中', '60吨'), '竞价池').click();
  await shipper.getByRole('radio', { name: '济宁鲁运' }).click();
  await press(shipper, '确定承运商');
  await press(shipper, '确定');
  await expect(page.getByRole('img', { name: '已中标' })).toBeVisible();

  await openBills(page, '待受理');
  await press(page, '接受');
  await press(page, '确定');
  await expect(page.getByText('暂无数据')).toBeVisible();
  await press(page, '返回');
  await openBills(page, '调度中');
  await press(page, '调度');
  await press(page, '车辆');
  await card(page, '鲁AE9524').click();
  await expect(page.getByRole('button', { name: '司机', exact: true })).toHaveText('马守信');
  await page.getByPlaceholder('请分配数量').fill('32');
  await page.getByPlaceholder('运费单价').fill('70');
  await choose(page, '是否预付', '否');
  await press(page, '提交');
  await expect(page.getByText('提交成功')).toBeVisible();
  await press(page, '返回');
  await openBills(page, '待接单');
  await expect(card(page, '马守信 鲁AE9524', '螺纹钢 32吨')).toBeVisible();
});
