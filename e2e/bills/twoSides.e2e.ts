import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { press } from '../press';
import { openCard } from './openCard';

test('a return bill is corrected by the carrier while the shipper edits, confirms and refuses it', async ({
  command,
  openAs,
}) => {
  const { billCode: waybill } = await command<{ billCode: string }>('driver', { do: 'accept' });
  for (const quantity of [undefined, 32.4, undefined, 32.36])
    await command('driver', { do: 'next', waybill, quantity });
  const shipper = await openAs('13800000001');
  const carrier = await openAs('13800000003');
  for (const page of [shipper, carrier]) await page.getByRole('tab', { name: '单据' }).click();
  await openCard(shipper, '未确认', waybill);
  const signed = (page: Page) => page.getByRole('textbox', { name: '签收数量' });

  /** The carrier refuses the return bill, and the driver sends a new quantity. */
  const weighAgain = async (quantity: number) => {
    await openCard(carrier, '未确认', waybill);
    await press(carrier, '拒绝');
    await press(carrier, '确定');
    await carrier.getByRole('checkbox', { name: '数据有误' }).click();
    await press(carrier, '确定');
    await expect(carrier.getByText('暂无数据')).toBeVisible();
    await press(carrier, '返回');
    await command('driver', { do: 'resend', waybill, quantity });
  };
  /** The shipper sees the new quantity and cancels. */
  const learns = async (question: string, figure: string, before: string) => {
    await press(shipper, '确定');
    await expect(shipper.getByText(question)).toBeVisible();
    await expect(shipper.getByText(`，${figure}，`)).toBeVisible();
    await expect(shipper.getByText(`原为：${before}`)).toBeVisible();
    await press(shipper, '取消');
  };

  await press(shipper, '编辑');
  await expect(signed(shipper)).toHaveValue('32.36');
  await shipper.getByPlaceholder('请输入签收备注').fill('包装破损');
  await weighAgain(33.1);
  await press(shipper, '确认');
  await learns('回单信息已变更，是否按以下信息确认？', '33.1吨', '32.36吨');
  await expect(signed(shipper)).toHaveValue('33.1');
  await expect(shipper.getByPlaceholder('请输入签收备注')).toHaveValue('包装破损');
  await press(shipper, '返回');
  // The button of this name on the list is hidden.
  await expect(signed(shipper)).toBeHidden();

  await press(shipper, '确认');
  await weighAgain(34.9);
  await learns('回单信息已变更，是否按以下信息确认？', '34.9吨', '32.36吨');

  await press(shipper, '拒绝');
  await press(shipper, '确定');
  await shipper.getByRole('checkbox', { name: '数据有误' }).click();
  await openCard(carrier, '未确认', waybill);
  await press(carrier, '编辑');
  await signed(carrier).fill('32.38');
  await press(carrier, '确认');
  await press(carrier, '确定');
  await expect(carrier.getByText('已确认，待货主确认')).toBeVisible();
  await learns('回单信息已变更，是否仍要拒绝？', '32.38吨', '34.9吨');

  for (const path of ['UpdateStatusToShipperConfirm', 'UpdateStatusToShipperRefusing'])
    expect(await command('requests', { path })).toHaveLength(0);
  await press(shipper, '确认');
  await press(shipper, '确定');
  await expect(shipper.getByText('暂无数据')).toBeVisible();
  const [{ body }] = await command<{ body: object }[]>('requests', { path: 'UpdateStatusToShipperConfirm' });
  expect(body).toMatchObject({ transportList: [{ node: 'acceptance', unitAmount: 32.38 }, {}, {}, {}] });
});
