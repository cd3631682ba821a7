import decodeQR from 'qr/decode.js';
import sharp from 'sharp';
import { expect, test } from '../app';
import { press } from '../press';
import { showOnly } from './showOnly';

test('drivers can scan the code of a load, from the screen and from the saved picture', async ({
  page,
  login,
  baseURL,
}) => {
  await login('13800000003');
  await showOnly(page, '司机抢单');
  await page.getByText('抢单中').first().click();
  const code = page.getByText(/^HY\d+$/);
  const billCode = await code.textContent();
  await page.getByRole('button', { name: '订单二维码' }).click();
  await expect(page.getByText(`货源单号：${billCode}`)).toBeVisible();

  await expect(page.getByText('登录成功')).toBeHidden();
  const shown = await page.screenshot();
  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name: '保存到手机' }).click();
  for (const picture of [shown, await (await saved).path()]) {
    const { data, info } = await sharp(picture).removeAlpha().raw().toBuffer({ resolveWithObject: true });
    expect(decodeQR({ data, width: info.width, height: info.height })).toBe(
      `${baseURL}/scan_code/scan_code.html?orderId=${billCode}&packageName=com.kestrovan.driver`,
    );
  }
});

test('a load is closed for drivers, and opened again with the remaining quantity', async ({
  page,
  login,
}) => {
  await login('13800000003');
  await showOnly(page, '司机抢单');
  await page.getByRole('button', { name: /^集装箱.*抢单中.*剩余3车/ }).click();
  await press(page, '关闭抢单');
  await expect(page.getByText('公开数据：剩余3车，2600.00元/车')).toBeVisible();
  await press(page, '确定');

  await press(page, '公开抢单');
  await page.getByRole('textbox', { name: '数量' }).fill('2');
  await press(page, '确定');
  await expect(page.getByRole('button', { name: '关闭抢单' }).last()).toBeVisible();
  await expect(page.getByText('(剩余2车)').last()).toBeVisible();
  await press(page, '返回');
  await expect(page.getByRole('button', { name: /^集装箱.*抢单中.*剩余2车/ })).toBeVisible();
});
