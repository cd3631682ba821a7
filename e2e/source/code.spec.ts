import decodeQR from 'qr/decode.js';
import sharp from 'sharp';
import { expect, test } from '../app';
import { showOnly } from './showOnly';

test('drivers scan the way to a published load, from the screen and from the saved picture', async ({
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

  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name: '保存到手机' }).click();
  const pictures = [await page.screenshot(), await (await saved).path()];
  for (const picture of pictures) {
    const { data, info } = await sharp(picture).removeAlpha().raw().toBuffer({ resolveWithObject: true });
    expect(decodeQR({ data, width: info.width, height: info.height })).toBe(
      `${baseURL}/scan_code/scan_code.html?orderId=${billCode}&packageName=com.kestrovan.driver`,
    );
  }
});
