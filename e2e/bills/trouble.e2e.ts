import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { press } from '../press';
import { openCard } from './openCard';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const cards = (page: Page) => page.getByRole('button', { name: /^YD/ });
const nothing = (page: Page) => page.getByText('暂无数据');

test('a carrier handles the problems that its drivers report', async ({ page, command, login }) => {
  await page.clock.install();
  await login('13800000002');
  await page.getByRole('tab', { name: '单据' }).click();
  await press(page, '协助处理 2');
  await expect(cards(page)).toHaveCount(2);

  await button(page, '忽略异常').first().click();
  await press(page, '确定');
  await expect(page.getByText('请填写忽略原因')).toBeVisible();
  // Two presses within a short time count as one.
  await page.clock.fastForward(500);
  const reason = page.getByPlaceholder('忽略原因');
  await reason.fill('排队属正常情况');
  await command('fault', { path: 'UpdateExceptionToIgnore', status: 500 });
  await press(page, '确定');
  await expect(page.getByText('服务器繁忙')).toBeVisible();
  await button(page, '忽略异常').first().click();
  await expect(reason).toHaveValue('排队属正常情况');
  await button(page, '确定').dblclick();
  await expect(cards(page)).toHaveCount(1);
  expect(await command('requests', { path: 'UpdateExceptionToIgnore' })).toHaveLength(2);

  // The page of the report sends another truck instead.
  await cards(page).click();
  await press(page, '重开单');
  await expect(page.getByRole('textbox', { name: '分配数量' })).toHaveValue('32');
  await press(page, /^司机/);
  await page.getByText('马师傅').click();
  await expect(button(page, '车辆')).toHaveText(/鲁B6K783/);
  await page.getByPlaceholder('运费单价').fill('70');
  await press(page, '提交');
  await expect(nothing(page)).toBeVisible();
  await press(page, '返回');
  await press(page, /^待接单/);
  await expect(page.getByRole('button', { name: /^马师傅 鲁B6K783.*32吨 70.00元\/吨/ })).toBeVisible();
});

test('a carrier signs for a driver who cannot do it', async ({ page, command, login }) => {
  await login('13800000002');
  await page.getByRole('tab', { name: '单据' }).click();
  await press(page, /^协助处理/);
  await page.getByRole('tab', { name: '运单处理' }).click();
  const card = page.getByRole('button', { name: /^YD\d+ 未装车/ }).first();
  const [billCode] = (await card.innerText()).split('\n');
  await card.click();
  // Without the data of the transport, nothing can be signed.
  await command('fault', { path: 'GetTransportInfo', status: 500 });
  await press(page, '一键签收');
  await expect(page.getByText('下拉刷新')).toBeVisible();
  await expect(button(page, '一键签收')).toHaveCount(0);
  await press(page, '刷新');

  for (const slot of [0, 1]) {
    await button(page, '添加图片').nth(slot).click();
    const chooser = page.waitForEvent('filechooser');
    await press(page, '选择照片');
    await (await chooser).setFiles('src/assets/app/icon.png');
    await expect(button(page, '查看图片')).toHaveCount(slot + 1);
  }
  for (const time of ['装车时间', '到站时间']) {
    await press(page, `${time} 请选择${time}`);
    await press(page, '确定');
  }
  await page.getByRole('textbox', { name: '装车数量' }).fill('32');
  await page.getByRole('textbox', { name: '签收数量' }).fill('31.8');
  await button(page, '一键签收').dblclick();
  await expect(page.getByRole('heading', { name: '协助处理' })).toBeVisible();
  await press(page, '返回');

  await openCard(page, '未确认', billCode);
  await expect(page.getByText('派车方一键签收')).toBeVisible();
});

test('a shipper confirms what his carriers have handled, and it leaves the waiting list', async ({
  page,
  command,
  login,
}) => {
  await login('13800000001');
  await page.getByRole('tab', { name: '单据' }).click();
  await press(page, '协助处理 2');
  await expect(cards(page)).toHaveCount(2);
  await command('fault', { path: 'UpdateExceptionToShipperConfirm', body: { success: true, result: false } });
  await button(page, '确认异常').first().click();
  await press(page, '确定');
  await expect(page.getByText('呀，出了一点小状况!')).toBeVisible();
  await button(page, '确认异常').first().click();
  await press(page, '确定');
  await expect(cards(page)).toHaveCount(1);
  await press(page, '返回');
  await expect(button(page, '协助处理 1')).toBeVisible();
});
