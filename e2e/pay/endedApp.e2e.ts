import type { Page } from '@playwright/test';
import { expect, test } from '../app';
import { press } from '../press';
import { typePassword } from './keypad';
import { fillTruck, openOrder } from './prepaidTruck';

interface Change {
  /** The path of the request. */
  path: string;
  /** Opens the form and fills it in. */
  fill: (page: Page) => Promise<void>;
  /** Presses the button and types the password. */
  send: (page: Page) => Promise<void>;
  question: RegExp;
}

const changes: Record<string, Change> = {
  提现: {
    path: 'Wallet/Withdraw',
    async fill(page) {
      await page.getByRole('tab', { name: '我的' }).click();
      await page.getByText('账户钱包').click();
      await press(page, '提现');
      await page.getByLabel('提现金额').fill('50');
    },
    async send(page) {
      await press(page, '立即提现');
      await expect(page.getByText('提现金额50元')).toBeVisible();
      await typePassword(page, '123456');
      await press(page, '完成');
    },
    question: /^上一次提现50元结果未知，平台最新记录为.*提现50元（待处理），是否再提现50元？$/,
  },
  支付: {
    path: 'SubmitConsignmentPay',
    async fill(page) {
      await page.getByRole('tab', { name: '我的' }).click();
      await page.getByText('司机结算').click();
      await page.getByRole('tab', { name: '待支付' }).click();
      await page.getByRole('button', { name: '支付', exact: true }).first().click();
      await expect(page.getByText('(司机本人账户)')).toBeVisible();
      await page.getByRole('textbox', { name: '实付运费(不含服务费)' }).fill('50');
    },
    async send(page) {
      await press(page, '支付');
      await typePassword(page, '123456');
    },
    question: /^上一次支付50元结果未知，平台最新记录为已付50.00元，是否再支付50元？$/,
  },
  派车: {
    path: 'AssignTurck',
    async fill(page) {
      await openOrder(page);
      await fillTruck(page, '鲁AE9524', '提交');
    },
    async send(page) {
      await press(page, '支付');
      await typePassword(page, '123456');
    },
    question:
      /^上一次预付500元并派出.*结果未知，平台最新记录为.*（鲁AE9524）20吨（.*），是否再预付500元并派出.*？$/,
  },
};

for (const [name, { path, fill, send, question }] of Object.entries(changes))
  test(`${name}: if the app ends before the answer, it asks before the next one is sent`, async ({
    page,
    login,
    command,
  }) => {
    const sent = () => command<object[]>('requests', { path });
    await login('13800000002');
    await fill(page);
    await command('fault', { path, isDone: true, delay: 60_000 });
    await send(page);
    await expect.poll(sent).toHaveLength(1);
    await page.reload();

    await fill(page);
    await send(page);
    await expect(page.getByText(question)).toBeVisible();
    await press(page, '取消');
    expect(await sent()).toHaveLength(1);
    await send(page);
    await press(page, '确定');
    await expect.poll(sent).toHaveLength(2);
    await expect(page.getByText(question)).toHaveCount(0);
  });
