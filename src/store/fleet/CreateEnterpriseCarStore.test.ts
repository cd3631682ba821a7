import { when } from 'mobx';
import { playSandbox } from '../../../jest/playSandbox';
import { AuthApi } from '../../api/AuthApi';
import type { CarDetail } from '../../api/auth/CarServiceProxy';
import { NO_ID } from '../../enums/NO_ID';
import type { ReadDocument } from '../../model/pictures/OcrDispatcher';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { BusinessSettings } from '../../model/settings/BusinessSettings';
import { PickerDataStore } from '../../model/settings/PickerDataStore';
import { Toast } from '../../platform/Toast';
import type { CarValues } from './CarValues';
import { CreateEnterpriseCarStore } from './CreateEnterpriseCarStore';
import type { FormParams } from './FleetKind';
import { checkPlateNumber } from './plateNumber';
import { readCarPaper } from './readCarPaper';

const sandbox = playSandbox();

beforeEach(async () => {
  await sandbox.command('reset');
  sandbox.logIn('13800000002');
  await AuthFieldSettingStore.getServerConfig();
  await BusinessSettings.initSetting();
  PickerDataStore.getDataDictionaries();
  await when(() => PickerDataStore.carTypeList.length > 0 && PickerDataStore.plateTypeList.length > 0);
});

test.each<[plate: string, energy: string, isTrailer: boolean, isValid: boolean]>([
  ['京A1234D', '柴油', false, true],
  ['京AA1234', '', false, true],
  ['京O1234港', '汽油', false, true],
  ['鲁H3R57挂', '', true, true],
  ['京AI234D', '柴油', false, false],
  ['京a1234D', '柴油', false, false],
  ['台A12345', '柴油', false, false],
  ['京AD12345', '柴油', false, false],
  ['京ADF1234', '新能源纯电动', false, true],
  ['京A00000D', '新能源纯电动', false, true],
  ['京A12345', '新能源纯电动', false, false],
  ['京AC12345', '新能源纯电动', false, false],
  ['京A1234挂', '新能源纯电动', true, true],
])(
  'the plate %s of a vehicle with the energy type "%s", trailer: %s, is valid: %s',
  (plate, energy, isTrailer, isValid) => {
    expect(checkPlateNumber(plate, energy, isTrailer)).toBe(isValid);
  },
);

const cars = AuthApi.getCarService;

/** Opens the form for a car of the fleet. */
async function opened(changes: Partial<CarValues> = {}, params: Partial<FormParams<CarDetail>> = {}) {
  const { items } = await cars().getAvailableCarList(undefined, 'none', undefined, undefined, '鲁B6K783');
  const data = await cars().getCarDetail(items[0].id);
  const form = new CreateEnterpriseCarStore({ data, ...params });
  Object.assign(form.values, changes);
  return form;
}

const isShown = ({ rows }: CreateEnterpriseCarStore, label: string) =>
  rows.some(row => 'label' in row && row.label === label && !row.hideRow);

test.each<[totalMass: string, isOwnerAsked: boolean, isTransportAsked: boolean]>([
  ['', false, true],
  ['4500', true, false],
  ['4500.01', false, true],
  ['100.555', true, true],
])(
  'the required documents of a vehicle with a total mass of "%s"',
  async (totalMass, isOwnerAsked, isTransportAsked) => {
    const form = await opened({ totalMass, roadTransportCertificateURL: '' });
    for (const label of ['所有人', '行驶证发证机关', '使用性质', '行驶证注册日期', '行驶证发证日期'])
      expect(isShown(form, label)).toBe(isOwnerAsked);
    expect(isShown(form, '道路运输证')).toBe(isTransportAsked);
    expect(form.submit()).toEqual(isTransportAsked ? undefined : expect.anything());
  },
);

test.each<[document: string, kind: ReadDocument[0], fields: object, filled: Partial<CarValues>]>([
  [
    'driving licence',
    'DrivingLicense',
    {
      number: '鲁H8K216',
      vehicle_type: '重型自卸货车',
      vin: 'LFW SRX',
      issue_date: '2025年8月21日',
      model: '解放J6P',
    },
    {
      plateNumber: '鲁H8K216',
      carTypeID: 'carType-4',
      carType: '重型自卸货车',
      vin: 'LFWSRX',
      dateOfIssue: '2025-08-21',
      carBrand: '解放J6P',
      belonger: '',
    },
  ],
  [
    'driving licence of an unknown type',
    'DrivingLicense',
    { vehicle_type: '拖拉机' },
    { carType: undefined },
  ],
  [
    'page with masses and sizes',
    'DrivingLicenseDeputy',
    { totalMass: '4.5', tractionCapacity: '2', carLength: '5.995', carryCapacity: '2.01', fuelType: '柴油' },
    {
      totalMass: '4500',
      approvedLoadCapacity: '2000',
      curbWeight: '2500',
      carLength: '5995',
      carryCapacity: '2010',
      energyTypeId: 'carEnergySourceType-1',
      carWidth: undefined,
    },
  ],
  [
    'page of a tractor, whose load is larger than its total mass',
    'DrivingLicenseDeputy',
    { totalMass: '25', tractionCapacity: '40' },
    { curbWeight: undefined },
  ],
  [
    'transport certificate',
    'RoadLicense',
    { transportationlicenseNo: '370811321188号', endTime: '2035-08-31', vehicleColor: '蓝色' },
    {
      transportationlicenseNo: '370811321188',
      transportationlicenseEndTime: '2035-08-31',
      color: '蓝色',
      plateType: '小型汽车',
    },
  ],
  [
    'transport certificate with an unknown colour',
    'RoadLicense',
    { vehicleColor: '粉色' },
    { color: undefined },
  ],
])('a %s fills the form', async (_document, kind, fields, filled) => {
  const form = new CreateEnterpriseCarStore({});
  await when(() => form.curColorTypeList.length > 0);
  const read = readCarPaper(form, [kind, fields] as ReadDocument) ?? {};
  const fieldsOfInterest = Object.keys(filled) as (keyof CarValues)[];
  expect(Object.fromEntries(fieldsOfInterest.map(field => [field, read[field]]))).toEqual(filled);
});

test('a document of another car does not change the plate and type of a saved car', async () => {
  const fields = { ret: 0, number: '鲁H8K216', vehicle_type: '重型自卸货车', vin: 'LFWSRX' };
  await sandbox.command('fault', { path: 'DrivinglicenseOcrByUrl', body: { success: true, result: fields } });
  const { values, pictures } = await opened();
  const { carType, carTypeID } = values;
  await pictures.put('drivinglicenseURL', 'paper', 'DrivingLicense');
  expect(values).toMatchObject({ plateNumber: '鲁B6K783', carType, carTypeID, vin: 'LFWSRX' });
});

test.each<[from: string, to: string, plate: string, kept: string]>([
  ['柴油', '新能源纯电动', '鲁A12345', ''],
  ['柴油', '汽油', '鲁A12345', '鲁A12345'],
  ['新能源纯电动', '柴油', '鲁AD12345', ''],
  ['新能源纯电动', '新能源混合动力', '鲁AD12345', '鲁AD12345'],
  ['新能源纯电动', '新能源纯电动', '鲁AD1', '鲁AD1'],
])(
  'changing the energy type from %s to %s changes the plate %s to "%s"',
  (energyTypeName, name, plateNumber, kept) => {
    const form = new CreateEnterpriseCarStore({});
    Object.assign(form.values, { energyTypeId: energyTypeName, energyTypeName, plateNumber });
    form.setEnergySourceType({ id: name, name });
    expect(form.values.plateNumber).toBe(kept);
  },
);

test('a wheel without choices loads them again, and the next form has them at once', async () => {
  Object.assign(PickerDataStore, { colorTypeList: [], carEnergySourceTypeList: [] });
  const offered = () =>
    new CreateEnterpriseCarStore({}).rows.flatMap(row =>
      'selectItem' in row && row.selectItem ? row.selectItem.length : [],
    );
  expect(offered()).toEqual([7, 0, 0, 5]);
  new CreateEnterpriseCarStore({}).askAgain();
  await when(() => offered()[1] > 0);
  expect(offered()).toEqual([7, 5, 4, 5]);
});

test('if a vehicle becomes a trailer, load and energy type that were typed before are not sent', async () => {
  const form = await opened({ carryCapacity: '990000', energyTypeId: '1', energyTypeName: '柴油' });
  expect(form.submit()).toBeUndefined();
  // As a driving licence fills it in.
  form.values.carType = '重型低平板半挂车';
  await form.submit()!.requestPromise();
  expect(await sent()).toMatchObject([
    { carryCapacity: '', energyTypeId: NO_ID, energyTypeName: '', isHead: false },
  ]);
});

test('a colleague’s changes are put into the form and told to the user, except for fields that he has changed himself', async () => {
  const form = await opened({ carryCapacity: '30000' });
  const colleague = await opened({ carryCapacity: '31000', curbWeight: '9000' });
  await colleague.submit()!.requestPromise();
  const { read, follow } = form.seen()!;
  const news = async () => follow(await read())?.content;
  expect(await news()).toMatch(/车辆载重（平台现为“31000”）、整备质量/);
  await sandbox.command('audit', { plate: '鲁B6K783' });
  expect(await news()).toBe('该车辆的认证状态已变为“已认证”，保存后须重新审核。是否继续保存？');
  expect(form.values).toMatchObject({ carryCapacity: '30000', curbWeight: '9000' });
  await form.submit()!.requestPromise();
  expect(await sent()).toHaveLength(2);
});

test('a chosen type of plate stays with each colour that has it, such as that of a trailer', async () => {
  const form = new CreateEnterpriseCarStore({});
  await when(() => form.curColorTypeList.length > 0);
  const [yellow, blue] = form.curColorTypeList;
  const typeWith = (color: typeof yellow) => {
    form.setPlateColor(color);
    return form.values.plateType;
  };
  expect(typeWith(yellow)).toBe('大型汽车');
  form.setPlateType(form.carNoTypeList[1]);
  expect([typeWith(yellow), typeWith(blue)]).toEqual(['挂车', '小型汽车']);
});

test('after a lost answer, the user can take back his correction, and is not asked about it', async () => {
  const form = await opened();
  const { carBrand } = form.values;
  form.values.carBrand = '解放J7';
  await form.submit()!.requestPromise();
  form.values.carBrand = carBrand;
  const { read, follow } = form.seen()!;
  expect(follow(await read())?.content).toBe('');
  await form.submit()!.requestPromise();
  expect(await sent()).toMatchObject([{ carBrand: '解放J7' }, { carBrand }]);
});

test('after a lost or late answer, the form of a new vehicle corrects it, and can go on with the next one', async () => {
  const form = new CreateEnterpriseCarStore({});
  const save = async (changes: Partial<CarValues>) => {
    Object.assign(form.values, changes);
    const seen = form.seen();
    expect(seen?.follow(await seen.read())?.content ?? '').toBe('');
    await form.submit()!.requestPromise();
  };
  // The load of the truck is not sent for a trailer.
  const trailer = { plateNumber: '鲁H1234挂', carType: '重型低平板半挂车', timestamp: '' };
  await save({ ...(await opened()).values, ...trailer });
  await save({ plateNumber: '鲁H1235挂' });
  expect(await sent()).toEqual([]);
  await save({ carBrand: '解放J7' });
  await sandbox.command('audit', { plate: '鲁H1235挂' });
  await save({});
  expect(await sent()).toMatchObject([{ plateNumber: '鲁H1235挂', carBrand: '解放J7' }]);
  // Otherwise its button would lose the lock in the middle of a press.
  expect(form.subject).toBeUndefined();
});

test('after a lost answer, a new vehicle is found even if a colleague has corrected it, also its declaration', async () => {
  const form = new CreateEnterpriseCarStore({});
  Object.assign(form.values, (await opened()).values, { plateNumber: '鲁H12345' });
  await form.submit()!.requestPromise();
  const car = sandbox.platform.world.cars.all().find(({ plateNumber }) => plateNumber === '鲁H12345')!;
  Object.assign(car.papers, { carBrand: '东风', driverStatementIDs: ['photo:truck'] });
  const { read, follow } = form.seen()!;
  expect(follow(await read())?.content).toMatch(/^车辆品牌（平台现为“东风”）、车主申明已有变动/);
  await form.submit()!.requestPromise();
  expect(await sent()).toHaveLength(1);
});

test('if the refusal of a known plate is lost, the certified vehicle with this plate stays as it is', async () => {
  const form = new CreateEnterpriseCarStore({});
  Object.assign(form.values, (await opened()).values, { plateNumber: '鲁AE9524' });
  await sandbox.command('fault', { path: 'CreateEnterpriseCar', isDone: true, cut: true });
  await expect(form.submit()!.requestPromise()).rejects.toHaveProperty('isUnknown', true);
  expect(await form.seen()!.read()).toBeUndefined();
});

const refuse = (member: string) =>
  sandbox.command('fault', {
    path: 'UpdateCarData',
    status: 400,
    body: {
      success: false,
      error: { validationErrors: [{ MemberNames: [member], ErrorMessage: `${member} 有误` }] },
    },
  });
const sent = async () =>
  (await sandbox.command('requests', { path: 'UpdateCarData' })).map(({ body }: { body: CarValues }) => body);

test('a refused value in a hidden field is cleared, in a visible field the user must correct it', async () => {
  const saved = jest.fn();
  const form = await opened({}, { refreshCallback: saved });
  const save = async () => {
    const data = form.submit()!;
    await data.dealResponse(await data.requestPromise()!);
  };

  await refuse('Vin');
  await expect(save()).rejects.toHaveProperty('0.MemberNames', ['Vin']);
  expect(form.values.vin).not.toBe('');

  await refuse('CarExtInput.AgentCardUrl');
  await expect(save()).rejects.toMatchObject([{ ErrorMessage: '代理证(副证) 有误' }]);
  form.submit();
  expect(Toast.current?.text).toBe('请上传代理证(副证)');
  form.values.agentCardUrl = 'paper:agent_card';
  expect(saved).not.toHaveBeenCalled();

  await refuse('DriverStatementIDs');
  await expect(save()).rejects.toMatchObject([{ ErrorMessage: '车主申明 有误' }]);

  await refuse('CarExtInput.AnnualReviewStrTime');
  await expect(save()).rejects.toHaveLength(1);
  expect(AuthFieldSettingStore.AnnualReviewTime.isRequired).toBe(false);

  await refuse('EngineNo');
  await save();
  expect((await sent()).map(({ engineNo }: CarValues) => !!engineNo)).toEqual([
    true,
    true,
    true,
    true,
    true,
    false,
  ]);
  expect(saved).toHaveBeenCalledTimes(1);
});

test('fields that the form does not show are sent back unchanged', async () => {
  const { fields } = sandbox.platform.settings;
  for (const name of ['VehicleRoadTransportCertificatePhoto', 'TransportationlicenseNo'])
    Object.assign(fields.车辆认证字段必填配置[name], { isRequired: false });
  await AuthFieldSettingStore.getServerConfig();
  const form = await opened();
  const { roadTransportCertificateURL, transportationlicenseNo } = form.values;
  const stored = { roadTransportCertificateURL, transportationlicenseNo };
  expect(Object.values(stored).every(Boolean)).toBe(true);
  // A document that was read may have changed a hidden field.
  Object.assign(form.values, { transportationlicenseNo: '370811321188' });
  await form.submit()?.requestPromise();
  const [{ body }] = await sandbox.command('requests', { path: 'UpdateCarData' });
  expect(body).toMatchObject(stored);
});

test('pictures of another enterprise are masked, and all pictures if the platform requires it', async () => {
  const { record } = await opened();
  const tips = (isBelongLogin: boolean) =>
    new CreateEnterpriseCarStore({ data: { ...record!, isBelongLogin }, isDetails: true }).privateTips;
  expect([tips(true), tips(false)]).toEqual([undefined, '非车辆当前归属方，不可查看大图']);
  await sandbox.command('settings', { business: { DesensitizationData: '1' } });
  await BusinessSettings.initSetting();
  expect(tips(true)).toBe('已开启脱敏配置，不可查看大图');
});
