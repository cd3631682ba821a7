import { expect, test } from '../app';

type Step = [press: string | RegExp, request: string];

/** The presses from a tab to its pages, with the request that loads each page. */
const roads: [tab: string, ...Step[]][] = [
  ['发货', [/已指派/, 'SourceOrder/GetDetail']],
  ['单据', [/^待受理/, 'CarrierOrder/GetListForApp'], [/待受理 2/, 'CarrierOrder/GetDetail']],
  ['单据', [/^运输中/, 'GetConsignmentListApp'], [/运输中/, 'Consignment/GetDetail']],
  ['单据', [/^未确认/, 'GetReceiptList'], ['运单轨迹', 'GetTrackAddress']],
  ['单据', [/^协助处理/, 'GetDriverExceptionList']],
  ['我的', [/^消息/, 'GetMessages']],
  ['我的', ['司机管理', 'GetAvailableDriverList']],
  ['我的', ['车辆管理', 'GetAvailableCarList']],
  ['我的', ['司机结算', 'GetWaitPayConsignmentList']],
  ['我的', [/^油卡余额/, 'GetOwnOilCardList'], [/^中石化/, 'GetMyOilCardOrderList']],
];

test('a page that cannot be loaded shows an error, never an empty list, and the next try works', async ({
  page,
  command,
  login,
}) => {
  await login('13800000003');
  const failed = page.getByText('下拉刷新').filter({ visible: true });
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
  for (const [tab, ...steps] of roads) {
    await page.getByRole('tab', { name: tab }).click();
    for (const [press, request] of steps) {
      await command('fault', { path: request, status: 500 });
      await button(press).first().click();
      await expect(failed, request).toBeVisible();
      await button('刷新').last().click();
      await expect(failed, request).toHaveCount(0);
    }
    for (const _ of steps) await button('返回').click();
  }
});

test('a scene that is first opened offline shows an error, and loads when the network is back', async ({
  page,
  context,
  login,
}) => {
  await login('13800000003');
  const isOffline = page.getByText('网络连接失败').filter({ visible: true });
  const settings = page.getByText('设置', { exact: true });
  await context.setOffline(true);
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(isOffline).toBeVisible();
  await context.setOffline(false);
  await expect(settings).toBeVisible();

  await context.setOffline(true);
  await settings.click();
  await expect(isOffline).toBeVisible();
  const scene = page.getByText('退出登录');
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(scene).toBeHidden();
  await context.setOffline(false);
  await expect(scene).toBeVisible();
});

test('a scene opens although its script fails to load for a while', async ({ page, login }) => {
  await login('13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  const settings = page.getByText('设置', { exact: true });
  await expect(settings).toBeVisible();
  await page.route('**/*.js', script => script.abort());
  await settings.click();
  await page.waitForTimeout(2000);
  await page.unroute('**/*.js');
  await expect(page.getByText('退出登录')).toBeVisible();
});

test('the error page leads home on a bad line, and after a new build to that build', async ({
  page,
  login,
  pageErrors,
}) => {
  await login('13800000003');
  const mine = page.getByRole('tab', { name: '我的' });
  const home = page.getByRole('button', { name: '回到首页' });
  await page.route('**/*', request => request.abort());
  await mine.click();
  await home.click();
  await expect(page.getByText('创建货源')).toBeVisible();
  await page.unroute('**/*');

  await page.route('**/*.js', script => script.abort());
  await mine.click();
  await expect(home).toBeVisible();
  await page.unroute('**/*.js');
  await Promise.all([page.waitForEvent('load'), home.click()]);
  await mine.click();
  await expect(page.getByText('设置', { exact: true })).toBeVisible();
  // The errors behind both error pages.
  pageErrors.splice(0);
});

test('a form whose settings do not come says so, and opens when they do', async ({
  page,
  command,
  login,
}) => {
  await command('fault', { path: 'GetSettingFields', status: 500, times: 1000 });
  await login('13800000003');
  await page.getByText('创建货源').click();
  await expect(page.getByText('服务器繁忙，请稍后重试')).toBeVisible();
  await expect(page.getByRole('button', { name: '返回' })).toBeVisible();
  await expect(page.getByRole('button', { name: '重新加载' })).toBeVisible();
  await command('clearFaults');
  await expect(page.getByRole('heading', { name: '发布货源' })).toBeVisible();
});

test('a press that waits for the user’s data says so if they do not come', async ({
  page,
  command,
  login,
}) => {
  await login('13800000003');
  await command('fault', { path: 'GetUserInfo', status: 500, delay: 60_000, times: 9 });
  await page.reload();
  await page.getByText('创建货源').click();
  await command('letThrough');
  await expect(page.getByText('网络不通畅')).toBeVisible();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('您的资料尚未加载完成')).toBeVisible();
});

test('if a wheel cannot load offline, a press closes it', async ({ page, context, login }) => {
  await login('13800000003');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await page.getByText('余额明细').click();
  const month = page.getByText(/^\d+年\d+月$/);
  await expect(month).toBeVisible();
  await context.setOffline(true);
  await month.click();
  await expect(page.getByText('网络未连接')).toBeVisible();
  await page.getByTestId('backdrop').click();
  await expect(page.getByTestId('backdrop')).toHaveCount(0);
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(month).toBeHidden();
});

test('what is pressed offline is not sent later', async ({ page, context, login, command }) => {
  await login('13800000004');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('反馈客服').click();
  await page.getByText('在线反馈').click();
  await page.getByPlaceholder('请输入6-200字的反馈内容').fill('磅单数量有误，怎么处理？');
  await page.waitForLoadState('networkidle');
  await context.setOffline(true);
  const send = page.getByRole('button', { name: '提交反馈' });
  await send.click();
  await expect(page.getByText('网络未连接')).toBeVisible();
  await context.setOffline(false);
  await expect(send).toBeEnabled();
  expect(await command('requests', { path: 'AddFeedBackInfo' })).toHaveLength(0);
});
