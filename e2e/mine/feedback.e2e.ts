import { expect, test } from '../app';

const PHONE = '13800000004';

test('a feedback is sent, answered twice, solved and rated', async ({ page, login, command }) => {
  await login(PHONE);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('反馈客服').click();
  await page.getByText('在线反馈').click();

  const box = page.getByPlaceholder('请输入6-200字的反馈内容');
  const send = page.getByRole('button', { name: '提交反馈' });
  await send.click();
  await expect(page.getByText('请输入您的意见～')).toBeVisible();
  await box.fill('a b c d e');
  await send.click();
  await expect(page.getByText('意见必须大于等于6个字')).toBeVisible();
  await box.fill('磅单数量 < 装货数量，怎么处理？');
  await send.click();
  await expect(page.getByText('反馈成功')).toBeVisible();

  await command('reply', { phone: PHONE, content: '请上传原始磅单，我们为您核对。' });
  await expect(page.getByRole('button', { name: '在线反馈 你有新消息' })).toBeVisible();

  // The text of an unsent new feedback must not appear in the answer form.
  await page.getByText('在线反馈').click();
  await box.fill('这是另一条还没有发送的反馈');
  await page.getByText('历史反馈').click();
  await page.getByText('磅单数量<装货数量，怎么处理？').click();
  await expect(page.getByText('请上传原始磅单，我们为您核对。')).toBeVisible();
  await page.getByRole('button', { name: '未解决' }).click();
  await expect(box.last()).toHaveValue('');
  await box.last().fill('磅单已重新拍照上传，请查收');
  await page.getByRole('button', { name: '添加图片' }).last().click();
  const chosen = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '选择照片' }).click();
  await command('fault', { path: 'UploadFile', delay: 1500 });
  await (await chosen).setFiles('src/assets/app/icon.png');
  // The answer is only sent after its picture is uploaded.
  await expect(page.getByRole('button', { name: '查看图片' })).toBeVisible();
  await send.last().click();
  await expect(page.getByText('磅单已重新拍照上传，请查收')).toBeVisible();
  await page.getByLabel('放大图片').click();
  await page.getByRole('dialog').click();

  await page.getByRole('button', { name: '已解决' }).click();
  await page.getByRole('radio', { name: '较满意' }).click();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect(page.getByText('已解决')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(box).toHaveValue('这是另一条还没有发送的反馈');
});

test('if the user leaves the page while the rating is sent, no other screen closes', async ({
  page,
  login,
  command,
}) => {
  await login('13800000001');
  await page.getByRole('tab', { name: '我的' }).click();
  for (const way of ['反馈客服', '在线反馈', '历史反馈', /回单照片/]) await page.getByText(way).click();
  await page.getByRole('button', { name: '已解决' }).click();
  await command('fault', { path: 'AddEvaFeedBack', delay: 60_000 });
  await page.getByRole('button', { name: '确定' }).click();
  await page.goBack();
  await command('letThrough');
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect(page.getByText('反馈记录')).toBeVisible();
});

test('a late answer to one feedback does not close the next one', async ({ page, login, command }) => {
  await login(PHONE);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('反馈客服').click();
  await page.getByText('在线反馈').click();
  const box = page.getByPlaceholder('请输入6-200字的反馈内容');
  await box.fill('第一条反馈内容');
  await command('fault', { path: 'AddFeedBackInfo', delay: 60_000 });
  await page.getByRole('button', { name: '提交反馈' }).click();
  await expect(page.getByText('提交中...')).toBeVisible();
  await page.goBack();
  await page.getByText('在线反馈').click();
  await box.fill('第二条反馈内容');
  await command('letThrough');
  await expect(page.getByText('反馈成功')).toBeVisible();
  await expect(box).toHaveValue('第二条反馈内容');
});

test('after a lost answer, the last feedback is shown before it is sent again', async ({
  page,
  login,
  command,
}) => {
  await login(PHONE);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('反馈客服').click();
  await page.getByText('在线反馈').click();
  await page.getByPlaceholder('请输入6-200字的反馈内容').fill('回单照片无法上传');
  await command('fault', { path: 'AddFeedBackInfo', isDone: true, cut: true });
  const submit = page.getByRole('button', { name: '提交反馈' });
  await submit.click();
  await expect(page.getByText('没有收到操作结果，请核对后再试')).toBeVisible();
  await submit.click();
  await expect(page.getByText(/平台最新记录为“回单照片无法上传”，是否再提交反馈？$/)).toBeVisible();
  await page.getByRole('button', { name: '取消' }).click();
  expect(await command('requests', { path: 'AddFeedBackInfo' })).toHaveLength(1);
});

test('while a form is sent, it takes no touch and no typing, but the user can leave it', async ({
  page,
  login,
  command,
  letThrough,
}) => {
  await login(PHONE);
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('反馈客服').click();
  await page.getByText('在线反馈').click();
  const box = page.getByPlaceholder('请输入6-200字的反馈内容');
  await box.fill('回单照片无法上传');
  await command('fault', { path: 'AddFeedBackInfo', delay: 60_000 });
  await page.getByRole('button', { name: '提交反馈' }).click();
  await expect(page.getByText('提交中...')).toBeVisible();

  const { x, y } = (await box.boundingBox())!;
  await page.mouse.click(x + 20, y + 20);
  await page.keyboard.type('x');
  await box.focus();
  const back = page.getByRole('button', { name: '返回' }).last();
  for (let isThere = false; !isThere; isThere = await back.evaluate(it => it === document.activeElement)) {
    await page.keyboard.type('x');
    await page.keyboard.press('Tab');
  }
  await expect(box).toHaveValue('回单照片无法上传');
  await page.keyboard.press('Enter');
  await expect(box).toBeHidden();
  await letThrough();
  await expect(page.getByText('反馈成功')).toBeVisible();
});
