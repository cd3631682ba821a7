import { holdAnswers, playSandbox, settled } from '../../../jest/playSandbox';
import type { EnterpriseCertification, EnterpriseDetail } from '../../api/auth/EnterpriseServiceProxy';
import type { AuditState } from '../../enums/AuthEnums';
import { AuthFieldNames } from '../../model/settings/AuthFieldNames';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { DefaultAuthFieldSettings } from '../../model/settings/DefaultAuthFieldSettings';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from './AuthStore';
import type { CertificationKind } from './Certification';
import { CertificationForm } from './CertificationForm';

const sandbox = playSandbox();

beforeEach(async () => {
  await sandbox.command('reset');
  AuthStore.clearData();
  LoginStore.userInfo = {};
  sandbox.logIn('13800000005');
  await LoginStore.getUserInfo();
  await PickerDataStore.getOperatorList();
});

const demandAll = (isRequired = true) =>
  Object.entries(AuthFieldNames).map(([name, fields]) => ({
    name,
    fields: Object.keys(fields).map(field => ({
      name: field,
      isRequired,
      checkRule: null,
      checkMessage: null,
      maxLength: 50,
    })),
  }));
const rules = { builtIn: DefaultAuthFieldSettings, none: demandAll(false), all: demandAll() };

const papers: Partial<CertificationForm['values']> = {
  contact: '周涛',
  name: '济南启程物流有限公司',
  legalpersonName: '周涛',
  address: '济南市历下区',
  idCardPositive: 'front',
  idCardSide: 'back',
  businesslicenseURL: 'licence',
};

async function submit(form: CertificationForm) {
  Object.assign(form.values, papers);
  const data = form.submitEvent()!;
  await data.dealResponse(await data.requestPromise()!);
  await AuthStore.getAuthInfo();
}

const COMPANY = '企业联系人姓名 企业名称 法人代表';
const DATES = '营业执照注册日期 营业执照有效期至 法人身份证有效期至';

test.each<[CertificationKind, keyof typeof rules, AuditState, string, string, string, string]>([
  [
    'shipper',
    'builtIn',
    'none',
    `${COMPANY} 运营机构 社会信用代码 ${DATES} 企业注册所属地区 营业执照住所 备注`,
    '法人身份证正面 法人身份证反面',
    '提交认证',
    '未认证',
  ],
  [
    'shipper',
    'all',
    'auditReject',
    `企业联系人姓名 企业联系人手机号 企业名称 法人代表 运营机构 社会信用代码 ${DATES} 企业注册所属地区 营业执照住所 企业银行账户 开户银行网点 电话 通讯地址 备注`,
    '营业执照 法人身份证正面 法人身份证反面',
    '重新提交认证',
    '审核不通过',
  ],
  ['carrier', 'none', 'auditing', `${COMPANY} 社会信用代码 营业执照住所 备注`, '', '', '审核中'],
  [
    'shipperAndCarrier',
    'all',
    'audited',
    `企业联系人姓名 企业联系人手机号 企业名称 法人代表 运营机构 社会信用代码 ${DATES} 运输许可证号 企业注册所属地区 营业执照住所 企业银行账户 开户银行网点 电话 通讯地址 备注`,
    '营业执照(三合一) 道路运输许可证 法人身份证正面照 法人身份证反面照',
    '',
    '已认证',
  ],
  [
    'shipperInNaturalPerson',
    'builtIn',
    'auditRepulse',
    '货主名称 身份证号 联系方式 运营机构 推广码',
    '身份证正面 身份证反面',
    '重新提交认证',
    '审核撤回',
  ],
])(
  'the form for %s, with the rules "%s", in the state %s',
  async (kind, settings, state, rows, pictures, button, status) => {
    AuthFieldSettingStore.refreshData(rules[settings]);
    if (state !== 'none') {
      AuthFieldSettingStore.refreshData(rules.none);
      await submit(new CertificationForm(kind));
      AuthFieldSettingStore.refreshData(rules[settings]);
      await sandbox.command('audit', { phone: '13800000005', state, reason: '照片不清晰' });
    }
    await AuthStore.getAuthInfo();
    const form = new CertificationForm(kind);
    const shown = form.rows.flatMap(row =>
      'label' in row && !row.hideRow && row.rowType !== 'createGoodsHeader' ? row.label : [],
    );
    expect(shown.join(' ')).toBe(rows);
    expect(form.imageConfig.map(({ bottomTitle }) => bottomTitle).join(' ')).toBe(pictures);
    expect(form.isCanEdit ? form.submitText : '').toBe(button);
    expect(form.showFailView).toBe(button === '重新提交认证');
    expect(AuthStore.status_text).toBe(status);
  },
);

const sent = async (name: string) =>
  (await sandbox.command('requests', { path: name })).map(({ body }: { body: unknown }) => body);

test('a corrected certification is sent with the id of the enterprise, and a person who starts again has no id', async () => {
  AuthFieldSettingStore.refreshData(rules.none);
  await submit(new CertificationForm('shipper'));
  await sandbox.command('audit', { phone: '13800000005', state: 'auditReject' });
  await AuthStore.getAuthInfo();
  await submit(new CertificationForm('shipper', true));
  const [again]: EnterpriseCertification[] = await sent('ReSubmitShipper');
  expect(again).toMatchObject({
    id: AuthStore.enterpriseId,
    authTypeEnum: 'shipper',
    oldAuthTypeEnum: 'shipper',
    parentId: 'operator-1',
    provinceID: '00000000-0000-0000-0000-000000000000',
  });
  expect(again).not.toHaveProperty('transportationlicenseNo');

  await sandbox.command('audit', { phone: '13800000005', state: 'auditReject' });
  await AuthStore.getAuthInfo();
  await submit(new CertificationForm('shipperInNaturalPerson'));
  await sandbox.command('audit', { phone: '13800000005', state: 'auditReject' });
  await AuthStore.getAuthInfo();
  await submit(new CertificationForm('shipperInNaturalPerson', true));
  const [first, anew] = await sent('Enterprise/SubmitNaturalPerson');
  expect([first.oldAuthTypeEnum, anew.oldAuthTypeEnum]).toEqual(['shipper', 'shipperInNaturalPerson']);
  expect(anew).not.toHaveProperty('enterpriseId');
});

test('a late answer about the user from before his first certification does not take that away', async () => {
  const letThrough = holdAnswers('GetUserInfo');
  LoginStore.getUserInfo();
  await submit(new CertificationForm('shipper'));
  letThrough();
  await settled();
  await AuthStore.getAuthInfo();
  expect(AuthStore.status_text).toBe('审核中');
});

test('a certification that creates another enterprise counts at once', async () => {
  await submit(new CertificationForm('shipper'));
  await LoginStore.getUserInfo();
  await AuthStore.setEnterpriseId('another');
  await AuthStore.getAuthInfo();
  expect(AuthStore.enterpriseId).toBe('another');
});

test('if the certification and the enterprise have different values, the certification’s are used', () => {
  const enterpriseDetail = { name: '旧名称', contact: '周 涛', address: '历下区' } as EnterpriseDetail;
  const shipperDetail = { auditState: 'auditReject', auditState_Text: '', name: '新名称' } as const;
  AuthStore.authData = { enterpriseDetail, shipperDetail };
  const { values } = new CertificationForm('shipper');
  expect([values.name, values.contact, values.address]).toEqual(['新名称', '周涛', '历下区']);
});

test('fields that the server requires become required, and a refused end date must be chosen again', async () => {
  AuthFieldSettingStore.refreshData(rules.none);
  const form = new CertificationForm('shipper');
  form.values.businesslicenseEndTime = '2020-01-01';
  const refusals = (...names: string[]) =>
    ['RegisterDate', 'BusinesslicenseEndTime', 'PropertyEnclosure'].map((member, at) => ({
      MemberNames: [member],
      ErrorMessage: `${names[at] ?? member} 无效`,
    }));
  await sandbox.command('fault', {
    path: 'SubmitShipper',
    status: 400,
    body: { success: false, error: { validationErrors: refusals() } },
  });
  await expect(submit(form).catch(faults => [...faults])).resolves.toEqual(
    refusals('RegisterDate', 'BusinesslicenseEndTime', '附件'),
  );
  expect(form.values.businesslicenseEndTime).toBe('');
  expect(form.rows.find(row => 'name' in row && row.name === 'registerDate')).toMatchObject({
    isRequired: true,
    hideRow: false,
  });
});

test('if the platform has certified the user, or a colleague has sent other papers, the user is asked first', async () => {
  AuthFieldSettingStore.refreshData(rules.none);
  await submit(new CertificationForm('carrier'));
  await sandbox.command('audit', { phone: '13800000005', state: 'auditReject' });
  await AuthStore.getAuthInfo();
  const [form, colleague] = [new CertificationForm('carrier'), new CertificationForm('carrier')];
  form.values.contact = '周海';
  /** The question before the form is sent. Empty if there is none. */
  const asked = async () => {
    const { record, read, follow } = form.seen();
    const now = await read();
    return now === record ? '' : follow(now)?.content;
  };
  expect(await asked()).toBe('');

  colleague.values.address = '济南市槐荫区';
  await colleague.submitEvent()!.requestPromise();
  await sandbox.command('audit', { phone: '13800000005' });
  expect(await asked()).toMatch(/“已认证”.*营业执照住所/);
  expect([form.values.contact, form.values.address]).toEqual(['周海', '济南市槐荫区']);
  // Changed fields are told once, a new state at every press.
  expect(await asked()).toMatch(
    /“已认证”，重新提交后须再次审核，审核期间不能使用已开通的功能。是否继续提交？$/,
  );
});

test('a newcomer who has joined a company meanwhile is asked before he replaces its papers', async () => {
  const { read, follow } = new CertificationForm('shipper').seen();
  expect(await read()).toBeUndefined();
  await sandbox.command('account', { phone: '13800000005', enterpriseId: 'enterprise-2' });
  // Also if the company's own papers were refused.
  await sandbox.command('audit', { phone: '13800000005', state: 'auditReject' });
  expect(follow(await read())?.content).toMatch(/^您已加入济南顺达物流有限公司，.*是否继续提交？$/);
});

test.each<CertificationKind>(['shipper', 'carrier', 'shipperInNaturalPerson'])(
  'after a lost answer, papers of a %s are not sent again if the platform has them, even if it has decided already',
  async kind => {
    AuthFieldSettingStore.refreshData(rules.none);
    const form = new CertificationForm(kind);
    Object.assign(form.values, papers, { legalpersonIdCardEndTime: '2043-4-8' });
    const { requestPromise, lookUp } = form.submitEvent()!;
    expect(await lookUp!()).toBeUndefined();
    const enterpriseId = await requestPromise();
    const stored = sandbox.platform.enterprise(enterpriseId as string)!.papers;
    Object.assign(stored, { legalpersonIdCardEndTime: '2043-04-08 00:00:00' });
    await sandbox.command('fault', { path: 'GetEnterpriseDetail', cut: true });
    await expect(lookUp!()).rejects.toBeDefined();
    expect(await lookUp!()).toBe(enterpriseId);
    for (const state of ['auditReject', 'audited']) {
      await sandbox.command('audit', { phone: '13800000005', state });
      expect(await lookUp!()).toBe(enterpriseId);
    }
    form.values.name = '周海';
    expect(await lookUp!()).toBeUndefined();
  },
);

test('after a lost answer, a refused shipper who goes on correcting is not asked about his own papers', async () => {
  AuthFieldSettingStore.refreshData(rules.none);
  await submit(new CertificationForm('shipper'));
  await sandbox.command('audit', { phone: '13800000005', state: 'auditReject' });
  await AuthStore.getAuthInfo();
  const form = new CertificationForm('shipper');
  form.values.contact = '周海';
  await form.submitEvent()!.requestPromise();
  const asked = async () => {
    const { read, follow } = form.seen();
    return follow(await read())?.content;
  };
  expect(await asked()).toBe('');
  await sandbox.command('audit', { phone: '13800000005' });
  expect(await asked()).toBe('');
  form.values.contact = '周海涛';
  expect(await asked()).toMatch(/^认证状态已变为“已认证”，重新提交后须再次审核/);
});

test('without its operating organisation, no certification is sent', async () => {
  PickerDataStore.organizeList = {};
  const form = new CertificationForm('carrier');
  await sandbox.command('fault', { path: 'GetOperatorList', status: 500 });
  await expect(form.defaults()).rejects.toBeDefined();
  await form.defaults();
  expect(form.operator.parentId).toBe('operator-1');
});
