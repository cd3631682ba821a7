import dayjs from 'dayjs';
import { when } from 'mobx';
import { playSandbox } from '../../../jest/playSandbox';
import { AuthApi } from '../../api/AuthApi';
import type { DriverDetail } from '../../api/auth/DriverServiceProxy';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { Toast } from '../../platform/Toast';
import { PromoterSettingStore } from '../account/PromoterSettingStore';
import { CreateEnterpriseDriverStore } from './CreateEnterpriseDriverStore';
import { type DriverValues, driverValuesOf } from './DriverValues';
import { readDriverPaper } from './readDriverPaper';

const sandbox = playSandbox();

beforeEach(async () => {
  await sandbox.command('reset');
  sandbox.logIn('13800000002');
  await AuthFieldSettingStore.getServerConfig();
  await PromoterSettingStore.getPromoterSetting();
  PickerDataStore.getDataDictionaries();
  await when(() => PickerDataStore.drivingLicenseTypeList.length > 0);
  Toast.hide();
});

const drivers = AuthApi.getDriverServiceProxyService;
const ID = '370812198506090170';

/** Opens the form for a driver of the fleet. `changes` replaces fields of the record. */
async function opened(changes: Partial<DriverDetail> = {}) {
  const { items } = await drivers().getAvailableDriverList(undefined, '马师傅');
  const data = { ...(await drivers().getDriverDetail(items[0].id)), ...changes };
  return new CreateEnterpriseDriverStore({ data });
}

const licence = (valid_from: string, valid_to: string) => ({ classType: 'A2', valid_from, valid_to });
const front = { name: '郝 建业', id: ID, address: '山东省济宁市建设路41号' };

test.each<[document: string, kind: ReadDocument[0], fields: object, filled: object]>([
  [
    'front of an identity card',
    'IdcardFront',
    front,
    {
      name: '郝建业',
      idNo: ID,
      driverLicenseNumber: ID,
      workQualificationNo: ID,
      address: '山东省济宁市建设路41号',
    },
  ],
  [
    'identity card without an end date',
    'IdcardBack',
    { valid_from: '2023年4月18日', valid_to: '长期' },
    { idCardStrTime: '2023-04-18', idCardEndTime: dayjs().add(100, 'year').format('YYYY-M-D') },
  ],
  [
    'driving licence',
    'DriverLicense',
    { ...licence('2024-03-11', '2034-03-11'), issuing_authority: '济宁市公安局', issue_date: '2008-03-11' },
    {
      certificationAuthority: '济宁市公安局',
      driverLicenseStrTime: '2024-03-11',
      driverLicenseEndTime: '2034-03-11',
      driverRegDate: '2008-03-11',
      drivinglicenceType: 'A2',
      drivinglicenceTypeID: 'drivingLicenseType-2',
    },
  ],
  [
    'driving licence for six years',
    'DriverLicense',
    licence('2024-02-29', '6年'),
    { driverLicenseEndTime: '2030-02-28' },
  ],
  [
    'driving licence without an end date',
    'DriverLicense',
    { classType: 'Z9', valid_from: '2024-03-11' },
    { driverLicenseEndTime: '', drivinglicenceType: undefined },
  ],
  [
    'second page of a driving licence',
    'DriverLicenseBack',
    { fileNumber: '3708 1126-4507' },
    { fileNumber: '370811264507' },
  ],
])('a %s fills the form', (_document, kind, fields, filled) => {
  expect(readDriverPaper(driverValuesOf(), [kind, fields] as ReadDocument, true)).toMatchObject(filled);
});

test('the ID number is also the number of the certificate, until the user types that', async () => {
  const form = new CreateEnterpriseDriverStore({});
  const photograph = async (id: string) => {
    const answer = { success: true, result: { ret: 0, data: { ...front, id } } };
    await sandbox.command('fault', { path: 'IdCardOcrByUrl', body: answer });
    form.pictures.remove('idNoFaceURL');
    await form.pictures.put('idNoFaceURL', id, 'IdcardFront');
    return [form.values.idNo, form.values.workQualificationNo];
  };
  const other = '370811199011240350';
  expect(await photograph(other)).toEqual([other, other]);
  expect(await photograph(ID)).toEqual([ID, ID]);
  form.values.workQualificationNo = '3708110123';
  expect(await photograph(other)).toEqual([other, '3708110123']);
  form.values.idNo = ID;
  expect(await photograph(other)).toEqual([ID, '3708110123']);
});

const demand = (...names: string[]) =>
  names.map(name => ({ name, isRequired: true, checkRule: null, checkMessage: null, maxLength: 20 }));

test.each<[lack: string, values: Partial<DriverValues>, isCardZ?: boolean]>([
  ['推广码错误', { code: '10a1' }],
  ['请上传身份证反面照片', { reverseOfIDCard: '', drivinglicenceURL: '' }],
  ['请上传本证基础信息页', { basicInformationUrl: '' }],
  ['请上传IC卡从业资格证(反面)', { icQualificationUrl: 'a' }, true],
  ['请选择财险信息', { propertyEnclosure: 'a' }],
])('the form is not sent, and the toast is "%s"', async (lack, values, isCardZ = false) => {
  AuthFieldSettingStore.refreshData([
    { name: '司机认证字段必填配置', fields: demand('DriverInsuranceAttachment') },
  ]);
  const form = await opened();
  if (form.isCardZ !== isCardZ) form.setCardZStatus(isCardZ);
  Object.assign(form.values, values);
  expect(form.submit()).toBeUndefined();
  expect(Toast.current?.text).toBe(lack);
});

async function sent(form: CreateEnterpriseDriverStore, path: string) {
  await form.submit()?.requestPromise();
  const [{ body }] = await sandbox.command('requests', { path });
  return body;
}

test('a corrected driver is sent with his record, a new one with the code of his promoter', async () => {
  const edited = await opened({ qualificationType: 'JYXDLHWYS' as never });
  const { id, timestamp } = edited.record!;
  edited.values.code = '1001';
  edited.setCardZStatus(true);
  Object.assign(edited.values, { icQualificationUrl: 'front', icQualificationBackUrl: 'back' });
  expect(await sent(edited, 'UpdateDriverData')).toMatchObject({
    driverID: id,
    timestamp,
    isCarrierOper: true,
    qualificationType: 'jyxdlhwys',
    driverExtInput: {
      driverBzOrIdCardAudit: 'idCardAudit',
      basicInformationUrl: '',
      icQualificationBackUrl: 'back',
    },
  });

  const created = new CreateEnterpriseDriverStore({});
  Object.assign(created.values, {
    ...edited.values,
    loginAccountName: '13655370001',
    basicInformationUrl: 'a',
  });
  const body = await sent(created, 'CreateEnterpriseDriver');
  expect(body).toMatchObject({ code: '1001', createChannel: 'enterpriseAPP', ascriptionType: 'enterprise' });
  expect(body).not.toHaveProperty('driverID');
  // If the answer had been lost, the form would find the new driver.
  expect(await created.seen()?.read()).toMatchObject({ name: body.name });
});

test('the code of the user’s promoter is filled in, and if it cannot be loaded, the form stays as it is', async () => {
  const form = new CreateEnterpriseDriverStore({});
  const codeRow = () => form.rows.find(row => 'name' in row && row.name === 'code');
  await sandbox.command('fault', { path: 'ValidateCurrentUser', status: 500 });
  form.values.code = '1002';
  await form.getEnterPriseRecommendCode();
  expect(Toast.current?.text).toBe('承运信息获取失败!');
  expect(codeRow()).toMatchObject({ editable: true, hideRow: false });

  await sandbox.command('account', { phone: '13800000002', promoterCode: '1001' });
  await form.getEnterPriseRecommendCode();
  expect([form.values.code, codeRow()]).toMatchObject(['1001', { editable: false }]);
});

test('if the classes of licences are loaded after the form has opened, they are shown then', async () => {
  PickerDataStore.drivingLicenseTypeList = [];
  const form = new CreateEnterpriseDriverStore({});
  const offered = () => {
    const row = form.rows.find(each => 'label' in each && each.label === '准驾车型');
    return row && 'selectItem' in row ? row.selectItem?.length : undefined;
  };
  expect(offered()).toBe(0);
  form.loadChoices();
  await when(() => !!offered());
});
