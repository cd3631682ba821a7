import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { press } from '../press';
import { openCard } from './openCard';

const back = (page: Page) => press(page, '返回');

test('carrier and shipper follow a truck, and agree on its return bill', async ({ command, openAs }) => {
  const { billCode: waybill } = await command<{ billCode: string }>('driver', { do: 'accept' });
  const drive = (more = {}) => command('driver', { do: 'next', waybill, ...more });
  const open = async (phone: string) => {
    const page = await openAs(phone);
    await page.getByRole('tab', { name: '单据' }).click();
    return page;
  };
  const carrier = await open('13800000003');
  const shipper = await open('13800000001');

  await command('fault', { path: 'Consignment/GetDetail', status: 500 });
  await openCard(carrier, '待到装货点', waybill);
  await expect(carrier.getByText('下拉刷新')).toBeVisible();
  await press(carrier, '刷新');
  await openCard(shipper, '待到装货点', waybill);
  for (const page of [carrier, shipper]) {
    await expect(page.getByRole('link', { name: '查看电子合同' })).toBeVisible();
    await page.getByRole('button', { name: /^待到装货点/ }).click();
    await expect(page.getByText('司机接单')).toBeVisible();
  }
  await drive();
  await drive({ quantity: 31.9 });
  await drive();
  await drive({ quantity: 31.5 });
  for (const page of [carrier, shipper]) {
    await press(page, '刷新');
    await expect(page.getByText('货物已签收')).toBeVisible();
    await expect(page.getByRole('button', { name: '查看图片' })).toHaveCount(2);
    for (const _ of ['运单进度', '运单详情', '运单']) await back(page);
  }

  // The carrier corrects the driver's quantity.
  await openCard(carrier, '未确认', waybill);
  await press(carrier, '编辑');
  const signed = carrier.getByRole('textbox', { name: '签收数量' });
  await expect(signed).toHaveValue('31.5');
  await signed.fill('50');
  await press(carrier, '确认');
  await press(carrier, '确定');
  await expect(carrier.getByText('请输入正确卸车数量(0<数量<=49吨)')).toBeVisible();
  await signed.fill('31.48');
  await press(carrier, '确认');
  await press(carrier, '确定');
  await expect(carrier.getByText('已确认，待货主确认')).toBeVisible();
  await expect(carrier.getByRole('button', { name: /鲁.*待货主确认/ })).toBeVisible();
  await back(carrier);

  // The shipper refuses the return bill. The carrier explains it, and the shipper confirms it.
  await openCard(shipper, '未确认', waybill);
  await press(shipper, '拒绝');
  await press(shipper, '确定');
  await shipper.getByRole('checkbox', { name: '数据有误' }).click();
  await shipper.getByPlaceholder('请输入备注').fill('，请核对磅单');
  await press(shipper, '确定');
  await expect(shipper.getByText('暂无数据')).toBeVisible();
  await back(shipper);

  await openCard(carrier, '被拒绝', waybill);
  await press(carrier, '编辑');
  await expect(carrier.getByText('拒绝原因：数据有误，请核对磅单')).toBeVisible();
  await expect(signed).toHaveValue('31.48');
  await press(carrier, '确认');
  await press(carrier, '确定');
  await expect(carrier.getByText('暂无数据')).toBeVisible();

  await openCard(shipper, '未确认', waybill);
  await press(shipper, '确认');
  await press(shipper, '确定');
  await expect(shipper.getByText('暂无数据')).toBeVisible();
  await back(shipper);
  await openCard(shipper, '已确认', waybill);
  await expect(shipper.getByText('回单已确认，等待结算')).toBeVisible();
  await expect(shipper.getByRole('button', { name: '确认' })).toHaveCount(0);
});
