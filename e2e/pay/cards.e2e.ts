import { expect, test } from '../app';
import { press } from '../press';
import { typePassword } from './keypad';

test('the last bank card is unbound, and another account is bound', async ({ page, login }) => {
  const photograph = async (slot: string, sample: string) => {
    await press(page, slot);
    const chooser = page.waitForEvent('filechooser');
    await press(page, '选择照片');
    await (await chooser).setFiles(`sandbox/samples/papers/${sample}.png`);
    await expect(page.getByText('正在上传...')).toHaveCount(0);
  };

  await login('13800000004');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByText('账户钱包').click();
  await page.getByText('支付密码设置').click();
  await press(page, '修改密码');
  await typePassword(page, '123456');
  await expect(page.getByText('请再次确认密码')).toBeVisible();
  await typePassword(page, '123456');

  await press(page, '银行卡');
  await page.getByText('中国建设银行').click();
  await press(page, '解绑银行卡');
  await press(page, '确定');
  await typePassword(page, '123456');
  await expect(page.getByText('解除绑定成功!')).toBeVisible();
  await expect(page.getByText('您还没有绑定银行卡哟!')).toBeVisible();

  // Without a card, a withdrawal asks to bind one.
  await page.getByRole('button', { name: '返回', exact: true }).last().click();
  await press(page, '提现');
  await expect(page.getByText('请完成绑卡')).toBeVisible();
  await press(page, '去绑卡');
  await typePassword(page, '123456');
  await photograph('身份证正面', 'id-person-front');
  await photograph('身份证反面', 'id-person-back');
  await page.getByPlaceholder('请输入对公账号').fill('37001618808050001234');
  await page.getByText('请选择账户类型').click();
  await press(page, '确定');
  await page.getByText('请填写账户开户行详细信息').click();
  await press(page, 'Z开头的银行');
  await page.getByText('招商银行').click();
  await page.getByPlaceholder('请填写账户开户行联行号信息').fill('308451000198');
  await press(page, '提交');
  await expect(page.getByText('银行卡绑定成功!')).toBeVisible();
  await expect(page.getByText('钱包余额(元)')).toBeVisible();

  await press(page, '银行卡');
  await expect(page.getByText('3700**********1234')).toBeVisible();
});
