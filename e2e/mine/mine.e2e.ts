import { enterPassword, expect, logOut, test } from '../app';

const fleet = ['司机管理', '车辆管理', '司机结算'];

/** The expected content of the tab 我的 for each sample account, and the messages after a press. */
const accounts: {
  id: number;
  company: string;
  hasScore?: boolean;
  hasFleet?: boolean;
  papers?: string;
  press?: Record<string, string>;
}[] = [
  { id: 1, company: '青岛海源钢铁贸易有限公司', hasScore: true, papers: '货主（仅发货）)已认证' },
  { id: 2, company: '济南顺达物流有限公司', hasFleet: true, papers: '承运（仅派车）)已认证' },
  {
    id: 3,
    company: '山东鲁通供应链管理有限公司',
    hasScore: true,
    hasFleet: true,
    papers: '货主（派车）)已认证',
  },
  { id: 4, company: '陈晓梅', hasScore: true, papers: '货主（自然人）)已认证' },
  {
    id: 5,
    company: '当前企业未认证',
    papers: '未认证',
    press: { 账户钱包: '请先进行资料认证', 资料认证: '认证类型' },
  },
  { id: 6, company: '当前企业未认证', papers: '货主（仅发货）)审核不通过', press: { 资料认证: '重新认证' } },
  {
    id: 7,
    company: '当前企业未认证',
    papers: '未认证',
    press: { 消息: '司机账号无法查看相关信息!', 资料认证: '司机账号无法认证' },
  },
  { id: 8, company: '齐鲁货运运营中心', hasScore: true },
  { id: 9, company: '潍坊润丰粮油有限公司', hasScore: true, papers: '货主（仅发货）)已认证' },
];

for (const { id, company, hasScore = false, hasFleet = false, papers = '', press = {} } of accounts)
  test(`account ${id} sees its own data and menu`, async ({ page, login }) => {
    await login(`1380000000${id}`);
    await page.getByRole('tab', { name: '我的' }).click();
    await expect(page.getByText(company, { exact: true }).last()).toBeVisible();
    await expect(page.getByText('信誉分：96')).toBeVisible({ visible: hasScore });
    const certification = page.getByRole('button', { name: '资料认证' });
    if (papers) await expect(certification).toContainText(papers);
    else await expect(certification).toBeHidden();
    for (const name of fleet)
      await expect(page.getByRole('button', { name })).toBeVisible({ visible: hasFleet });
    for (const [name, answer] of Object.entries(press)) {
      await page.getByRole('button', { name: new RegExp(`^${name}`) }).click();
      await expect(page.getByText(answer).last()).toBeVisible();
    }
  });

test('a new picture is cut to a square and stored for the account', async ({ page, login }) => {
  await login('13800000001');
  await page.getByRole('tab', { name: '我的' }).click();
  const header = page.getByRole('button', { name: '头像' });
  await header.click();
  const chosen = page.waitForEvent('filechooser');
  await page.getByText('从相册选择').click();
  await (await chosen).setFiles('src/assets/theme/mine_header_bg.png');
  await expect(page.getByText('头像修改成功')).toBeVisible();

  await page.reload();
  await page.getByRole('tab', { name: '我的' }).click();
  const picture = header.locator('img');
  await expect(picture).toHaveAttribute('src', /GetFile/);
  await expect
    .poll(() => picture.evaluate((img: HTMLImageElement) => [img.naturalWidth, img.naturalHeight]))
    .toEqual([160, 160]);
});

test('late answers for the last user do not appear for the next one', async ({
  page,
  login,
  command,
  letThrough,
}) => {
  await login('13800000003');
  for (const path of [
    'GetUserInfo',
    'GetEnterpriseDetail',
    'GetNoReadNumber',
    'HasNewFeedMessage',
    'Wallet/Balance',
  ])
    await command('fault', { path, delay: 60_000, isDone: true });
  await logOut(page);

  await enterPassword(page, '13800000005');
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('13800000005')).toBeVisible();
  await letThrough();
  await expect(page.getByText('当前企业未认证')).toBeVisible();
  await expect(page.getByRole('button', { name: '资料认证 未认证' })).toBeVisible();
  await expect(page.getByText(/山东鲁通|你有新消息|502300|司机管理/)).toBeHidden();
});

test('a guest who logs in from 消息 returns to the tab 我的 with his own data', async ({ page }) => {
  await page.goto('/');
  await page.getByText('跳过').click();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('请登录/注册')).toBeVisible();
  await page.getByRole('button', { name: '消息' }).click();
  await enterPassword(page, '13800000002');
  await expect(page.getByText('济南顺达物流有限公司')).toBeVisible();
  await expect(page.getByRole('button', { name: /账户钱包.*36480.5/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /油卡余额.*12860.75/ })).toBeVisible();
});

test('expired papers are shown once a day, with a link to renew them', async ({ page }) => {
  await page.goto('/');
  await enterPassword(page, '13800000006');
  const reminder = page.getByText('刘洋您好，您的法人身份证已过期，请尽快更新相关证照信息。');
  await expect(reminder).toBeVisible();
  await page.getByText('查看详情').click();
  await page.getByText('修改认证资料').click();
  await expect(page.getByText('认证失败原因：法人身份证已过期，请更新后重新提交')).toBeVisible();
  await page.reload();
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByRole('button', { name: '资料认证' })).toContainText('审核不通过');
  await expect(reminder).toBeHidden();
});

test('a disabled account cannot log in again', async ({ page, login }) => {
  const disable = async () => {
    await page.getByRole('tab', { name: '我的' }).click();
    for (const row of ['设置', '账号与安全', '安全中心', '禁用账号'])
      await page.getByRole('button', { name: row, exact: true }).click();
    await page.getByRole('button', { name: '确定' }).click();
  };
  await login('13800000005');
  await disable();
  await expect(page.getByText('未认证账号，不能禁用')).toBeVisible();
  await page.evaluate(() => localStorage.clear());

  await login('13800000001');
  await disable();
  await expect(page.getByText('账号禁用成功')).toBeVisible();
  await enterPassword(page, '13800000001');
  await expect(page.getByText('账号已禁用')).toBeVisible();
});
