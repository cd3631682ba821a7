import { expect, test } from '../app';
import { photograph } from '../fleet/papers';
import { press } from '../press';
import { register } from '../register';
import { choose } from '../source/fillIn';

const PHONE = '13911112222';

test('a new user is refused once, then certified, and publishes a load at once', async ({
  page,
  command,
}) => {
  const field = (name: string) => page.getByRole('textbox', { name });
  const certification = page.getByRole('button', { name: '资料认证' });

  await register(page, PHONE);
  await certification.click();
  await page.getByText('货主（仅发货）').click();
  await photograph(page, '营业执照', 'id-shipper-front');
  await expect(page.getByText('这是身份证人像面，请上传营业执照')).toBeVisible();
  await press(page, '删除图片');
  await photograph(page, '营业执照', 'licence-shipper');
  await photograph(page, '法人身份证正面', 'id-shipper-front');
  await photograph(page, '法人身份证反面', 'id-shipper-back');
  await expect(field('企业名称')).toHaveValue('烟台福临果品有限公司');
  await expect(page.getByText('2043-04-18')).toBeVisible();
  await field('营业执照住所').fill('山东省烟台市福山区永达街988号');

  await press(page, '提交认证');
  await expect(page.getByRole('alert')).toHaveText('请输入企业联系人姓名');
  await field('企业联系人姓名').fill('邹志远');
  await choose(page, '企业注册所属地区');
  const refusal = { MemberNames: ['SocialCreditCode'], ErrorMessage: 'SocialCreditCode已被其他企业使用' };
  const body = { success: false, error: { validationErrors: [refusal] } };
  await command('fault', { path: 'SubmitShipper', status: 400, body });
  await press(page, '提交认证');
  await expect(page.getByRole('alert')).toHaveText('社会信用代码已被其他企业使用');
  await press(page, '提交认证');
  await expect(page.getByText('提交成功')).toBeVisible();
  await expect(certification).toContainText('审核中');

  await command('audit', { phone: PHONE, state: 'auditReject', reason: '营业执照照片不清晰' });
  await expect(certification).toContainText('审核不通过');
  await certification.click();
  await page.getByText('修改认证资料').click();
  await expect(page.getByText('认证失败原因：营业执照照片不清晰')).toBeInViewport();
  await expect(field('营业执照住所')).toHaveValue('山东省烟台市福山区永达街988号');
  await page.getByRole('button', { name: '删除图片' }).first().click();
  await photograph(page, '营业执照', 'licence-shipper');
  await press(page, '重新提交认证');
  await expect(certification).toContainText('审核中');

  await command('audit', { phone: PHONE });
  await expect(page.getByText('烟台福临果品有限公司')).toBeVisible();
  await page.getByRole('tab', { name: '发货' }).click();
  await press(page, '+ 创建货源');
  await press(page, '添加货品');
  await field('货品名称').fill('红富士苹果');
  await choose(page, '类目');
  await field('允许损耗').fill('3');
  await press(page, '添加');
  for (const row of ['货物单位', '提货单位', '收货单位']) await choose(page, row);
  await choose(page, '发布模式', '承运竞价');
  await page.getByRole('checkbox').click();
  await press(page, '保存并发布');
  await field('货物数量').fill('60');
  await field('参考价').fill('90');
  await press(page, '确认');
  await press(page, '确定');
  await expect(page.getByRole('button', { name: /^红富士苹果.*竞价中.*60吨/ })).toBeVisible();
});
