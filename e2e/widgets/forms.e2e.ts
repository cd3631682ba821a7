import { expect, test } from '../app';

test('a field that the server refuses shows the error until the user edits it', async ({ page }) => {
  await page.goto('/?gallery=form');
  const send = page.getByRole('button', { name: '提交' });
  const marks = page.getByRole('alert');

  await send.click();
  await expect(marks).toHaveText('请输入企业名称');
  await expect(marks).toBeInViewport();
  await page.getByLabel('企业名称').fill('武汉华新物流');
  await expect(page.getByLabel('备注')).toBeHidden();

  const refused = page.waitForResponse(answer => answer.status() === 400);
  await send.click();
  await refused;
  await expect(marks).toHaveText('备注 不能为空');
  await page.getByLabel('联系电话').fill('138');
  await expect(marks).toHaveText('备注 不能为空');
  const remark = page.getByLabel('备注');
  await remark.focus();
  await page.keyboard.insertText('请在工作日送货\n货到前一小时联系\n联系人李秀英\n仓库在三号门');
  await expect(marks).toBeHidden();
  expect(await remark.evaluate(field => field.scrollHeight - field.clientHeight)).toBe(0);

  await page.getByLabel('联系电话').fill('13800138001');
  await send.click();
  await expect(page.getByText('提交成功')).toBeVisible();
});

test('an input that allows only Chinese characters works with an input method', async ({ page, context }) => {
  await page.goto('/?gallery=form');
  const keyboard = await context.newCDPSession(page);
  const type = async (letters: string[], characters: string) => {
    for (const text of letters)
      await keyboard.send('Input.imeSetComposition', {
        text,
        selectionStart: text.length,
        selectionEnd: text.length,
      });
    await keyboard.send('Input.insertText', { text: characters });
  };

  // The name allows only Chinese characters, and the phone number only digits.
  const name = page.getByLabel('企业名称');
  await name.click();
  await type(['w', 'wu', "wu'h", "wu'han"], '武汉');
  await page.keyboard.type('!');
  await expect(name).toHaveValue('武汉');

  const phone = page.getByLabel('联系电话');
  await phone.click();
  await type(['n', 'ni'], '你');
  await page.keyboard.type('1a3');
  await expect(phone).toHaveValue('13');
  await page.keyboard.press('Home');
  await page.keyboard.type('a0');
  await expect(phone).toHaveValue('013');
});

test('a phone number from the contacts is entered in the form unchanged', async ({ page }) => {
  await page.goto('/?gallery=form');
  await page.getByRole('button', { name: '司机电话', exact: true }).click();
  await page.getByText('+86 137 6011 2255').click();
  await expect(page.getByText('联系电话请输入7-15位长度的数字号码')).toBeVisible();
  await page.getByText('027-8765-4321').click();
  await expect(page.getByRole('button', { name: '司机电话', exact: true })).toHaveText(
    '李秀英 027-8765-4321',
  );
});

test('a touch anywhere on a row opens its input, and the return key goes to the next one', async ({
  page,
}) => {
  await page.clock.install();
  await page.goto('/?gallery=form');
  // A page does not react to touches for a moment after it opens.
  await page.getByLabel('预估重量').click({ trial: true });
  const touchRow = async (label: string, x: number, down: number) => {
    const box = await page.getByText(label, { exact: true }).boundingBox();
    if (!box) throw new Error(`no ${label}`);
    await page.mouse.click(x, box.y + box.height / 2 + down);
  };
  // Timers stand still, so that the return key's own timers can only run after the next touch.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 60_000);
  for (const [x, down] of [
    [4, -20],
    [365, 20],
  ]) {
    await touchRow('预估重量', x, down);
    await page.clock.runFor(100);
    await expect(page.getByLabel('预估重量')).toBeFocused();
    await page.keyboard.press('Enter');
    await expect(page.getByLabel('允许损耗')).toBeFocused();
  }
  await page.clock.resume();

  const sheet = page.getByRole('button', { name: '取消' });
  for (const x of [4, 340]) {
    await page.getByText('收货单位').scrollIntoViewIfNeeded();
    await touchRow('联系人', x, 20);
    await sheet.click();
    await expect(sheet).toBeHidden();
    // Two presses within a short time count as one.
    await page.clock.fastForward(300);
  }
  await page.getByRole('button', { name: '清除司机电话' }).click();
  await expect(page.getByRole('button', { name: '司机电话', exact: true })).toHaveText('从通讯录选择');
});
