import dayjs from 'dayjs';
import { runInAction, when } from 'mobx';
import { holdAnswers, playSandbox, settled } from '../../../jest/playSandbox';
import { AuthApi } from '../../api/AuthApi';
import { BillReview } from '../../api/BillReview';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { LogisticsSettingStore } from '../../model/settings/LogisticsSettingStore';
import { StorageKeys } from '../../model/storage/StorageKeys';
import { StorageUtil } from '../../model/storage/StorageUtil';
import { Toast } from '../../platform/Toast';
import { LoginStore } from '../account/LoginStore';
import { CreateSourceStore } from './CreateSourceStore';
import type { SourceSide } from './SourceSide';
import { isReadyToSave, saveSource } from './saveSource';

// Node's `fetch` is that of browsers.
jest.mock('../../platform/LocalFile', () => jest.requireActual('../../platform/LocalFile.web'));

const sandbox = playSandbox();

beforeEach(async () => {
  await sandbox.command('reset');
  await logIn('13800000003');
});

async function logIn(phone: string) {
  sandbox.logIn(phone);
  await LoginStore.getUserInfo();
  await Promise.all([
    LoginStore.getPatternSet(),
    LogisticsSettingStore.getServerConfig(),
    AuthFieldSettingStore.getServerConfig(),
  ]);
}

async function set(settings: object) {
  await sandbox.command('settings', settings);
  await Promise.all([LogisticsSettingStore.getServerConfig(), AuthFieldSettingStore.getServerConfig()]);
}

async function choose(side: SourceSide, at = 0) {
  side.choose(side.units.value![at]);
  await when(() => !!(side.person && side.address));
}

/** A form with only the required fields filled in. */
async function filled(goodsAt = 0, target = 'carrierOrder') {
  const form = new CreateSourceStore();
  await form.open();
  const { items } = await AuthApi.getGoodsServiceService().getCombox('', 0, 20);
  form.chooseBack(items![goodsAt]);
  await when(() => !!form.goodsUnits.value);
  form.chooseUnit(form.goodsUnits.value![0]);
  await Promise.all([choose(form.delivery), choose(form.receiving)]);
  form.chooseTarget(form.targets.find(({ value }) => value === target));
  form.clickAgreenMentBack(true);
  return form;
}

/** Sends the form and answers the id of the new source, or undefined. */
async function send(form: CreateSourceStore) {
  Toast.hide();
  let saved: string | undefined;
  if (!(await isReadyToSave(form))) return;
  const data = saveSource(form, id => {
    saved = id;
  });
  const id = (await data.requestPromise()) as string;
  await data.dealResponse(id);
  data.leadOn?.(id);
  return saved;
}

const bodies = async (path: string) =>
  (await sandbox.command('requests', { path })).map(({ body }: { body: object }) => body);

test('a form with only the required fields sends no values for the others', async () => {
  const form = await filled();
  await send(form);
  const [{ orderDelivery, orderReceiving, ...body }] = await bodies('CreateOrder');
  expect(body).toEqual({
    assignMode: 'assign',
    sourceOrderTrend: 'carrierOrder',
    orderPattern: 'normal',
    projectId: '',
    projectName: '',
    taxValueMode: 'noTax',
    comment: '',
    receivingDistance: '',
    receivingDistanceMetre: '',
    summary: 'appcreate',
    agreementStatus: 'used',
    agEnclosureID: '',
    isTransportPriceShow: true,
    shipperId: '',
    shipperName: '',
    orderDetails: {
      goodsCategoryId: form.goods!.goodsCategoryId,
      goodsCategoryName: '粮食',
      goodsId: form.goods!.id,
      goodsName: '玉米',
      planQty: null,
      unitType: 'ton',
      price: null,
      lossRate: '2',
      typeCode: '1701',
      lossUnit: 'milli',
      density: 1,
      goodsUnitId: form.unit!.id,
      unitName: '吨',
      proportion: 1,
    },
    orderRequire: {
      carType: '',
      carTypeName: '',
      carLength: null,
      axisNumber: '',
      capacity: null,
      deliveryTime: '',
      transitDay: '',
      payWay: 'None',
      driveAge: null,
      carAge: null,
    },
  });
  const [unit] = form.delivery.units.value!;
  expect(orderDelivery).toEqual({
    contactUnitId: unit.id,
    name: '潍坊寒亭粮库',
    contactAddressId: form.delivery.address!.id,
    areaName: '山东省-潍坊市-寒亭区',
    provinceID: '370000',
    cityID: '370700',
    districtID: '370703',
    address: '民主街 3799 号',
    contactId: form.delivery.person!.id,
    contacts: form.delivery.person!.name,
    mobileNo: form.delivery.person!.mobileNo,
    longitude: 119.2107,
    latitude: 36.7764,
    idCardNo: unit.idCardNo,
    shortArea: '寒亭粮库',
  });
  expect(orderReceiving.contactUnitId).toBe(form.receiving.unit!.id);
});

test('a saved load opens with all its values, both to edit and to copy', async () => {
  const form = await filled(0, 'consignment');
  await choose(form.receiving, 1);
  const deliverDate = dayjs().add(1, 'day').format('YYYY-MM-DD 08:00:00');
  runInAction(() => {
    Object.assign(form, {
      mode: form.modes[1],
      project: form.projects.value![0],
      taxType: '含服务费',
      isTransportPriceShow: false,
      planNumber: '65.5',
      price: '2600',
      deliverDate,
      transitDay: '2',
      drivingAge: 3,
      vehicleAge: 8,
      carType: form.carTypes.value![0],
      carLength: '13.5',
      capacity: '32',
      axisNumber: '6',
      remarks: '雨天顺延，进厂戴安全帽',
    });
  });
  form.setLossUnit('kg');
  runInAction(() => {
    form.lossRate = '12.345';
  });
  const contract = new File(['…'], escape('运输合同.pdf'), { type: 'application/pdf' });
  const fileId = await AuthApi.getFileServiceProxyService().uploadFile('agreementPic', contract);
  form.setFileId({ fileId, fileName: '运输合同.pdf' });
  await form.distance.measure();
  const id = await send(form);
  await choose(form.receiving);
  expect(form.distance.value).toBeUndefined();

  const [sent] = await bodies('CreateOrder');
  expect(sent).toMatchObject({
    assignMode: 'driver',
    sourceOrderTrend: 'consignment',
    projectName: '秋粮外运项目',
    taxValueMode: 'haveTax',
    comment: '雨天顺延，进厂戴安全帽',
    receivingDistance: expect.stringMatching(/^\d+公里$/),
    receivingDistanceMetre: expect.any(Number),
    agreementStatus: 'used',
    isTransportPriceShow: false,
    orderDetails: { planQty: '65.5', price: '2600', lossRate: '12.345', lossUnit: 'kg' },
    orderRequire: {
      carTypeName: form.carType!.name,
      carLength: '13.5',
      axisNumber: '6',
      capacity: '32',
      deliveryTime: deliverDate,
      transitDay: '2',
      driveAge: 3,
      carAge: 8,
    },
  });

  const stored = await BillReview.getSourceOrderService().getDetailForAgainCreate(id!);
  const withoutDistance = { ...sent, receivingDistance: '', receivingDistanceMetre: '' };
  for (const status of ['new', 'update'] as const) {
    const again = new CreateSourceStore(stored, status);
    await again.open();
    expect(again.file).toEqual(form.file);
    again.clickAgreenMentBack(true);
    await send(again);
  }
  expect((await bodies('CreateOrder'))[1]).toEqual(withoutDistance);
  expect(await bodies('EditOrder')).toEqual([{ ...withoutDistance, billId: id, saveHistory: true }]);

  // A copy must not keep a pickup time in the past, but a draft keeps it.
  const deliveryTime = dayjs().subtract(1, 'day').format('YYYY-MM-DD HH:00:00');
  const old = { ...stored, orderRequire: { ...stored.orderRequire, deliveryTime } };
  expect(new CreateSourceStore(old, 'new').deliverDate).toBe('');
  expect(new CreateSourceStore(old, 'update').deliverDate).toBe(deliveryTime);
});

test('missing fields are reported in the order of the form', async () => {
  const form = await filled(0, 'platformAppoint');
  const { delivery, receiving } = form;
  const now = dayjs();
  const gaps: [gap: () => void, text: string][] = [
    [
      // The contract depends on the target.
      () => {
        const { target } = form;
        form.chooseTarget(form.targets[0]);
        form.chooseTarget(target);
      },
      '请同意货物委托合同',
    ],
    [
      () => Object.assign(form, { deliverDate: now.subtract(1, 'hour').format('YYYY-MM-DD HH:00:00') }),
      '提货时间不能小于当前时间',
    ],
    [() => form.chooseTarget(), '请选择发布对象'],
    [() => receiving.setAddress(), '请选择收货单位地址'],
    [() => receiving.setPerson(), '请选择收货单位联系人'],
    [() => receiving.clear(), '请选择收货单位'],
    [() => delivery.setAddress(), '请选择提货单位地址'],
    [() => delivery.setPerson(), '请选择提货单位联系人'],
    [() => Object.assign(form, { taxType: '' }), '请选择是否含服务费'],
    [() => delivery.clear(), '请选择提货单位'],
    [() => form.chooseUnit(), '请选择货品单位'],
    [() => Object.assign(form, { goods: undefined }), '请选择货品'],
  ];
  runInAction(() => {
    form.taxType = '不含服务费';
  });
  for (const [gap, text] of gaps) {
    runInAction(gap);
    await send(form).catch(() => {});
    expect(Toast.current?.text).toBe(text);
  }
  expect(await bodies('CreateOrder')).toEqual([]);
});

test.each([
  ['2', 'consignment', 'haveTax'],
  ['1', 'consignment', 'noTax'],
  ['', 'consignment', 'noTax'],
  ['2', 'carrierOrder', 'noTax'],
])(
  'if the platform leaves no choice of the service fee ("%s"), a load for %s is sent with "%s"',
  async (modes, target, mode) => {
    await set({ logistics: { SourceOrderTaxValMode: modes } });
    await send(await filled(0, target));
    expect((await bodies('CreateOrder'))[0].taxValueMode).toBe(mode);
  },
);

test('the service fee can only be included if the platform has set a rate, and a failed request refuses nobody', async () => {
  const form = await filled(0, 'consignment');
  runInAction(() => {
    form.taxType = '含服务费';
    form.taxRate.value = null;
  });
  await expect(send(form)).rejects.toBeTruthy();
  expect(Toast.current?.text).toBe('管理员还未为您设置服务费比例，请联系客服处理');
  runInAction(() => {
    form.taxRate.value = undefined;
  });
  expect(await send(form)).toBeTruthy();
});

test('of two companies chosen in a row, the second one counts, whichever answer comes first', async () => {
  const form = new CreateSourceStore();
  await form.open();
  const { receiving } = form;
  const [first, second] = receiving.units.value!;
  const late = ['ContactPerson/GetCombox', 'ContactAddress/GetCombox'].map(path => holdAnswers(path));
  receiving.choose(first);
  await choose(receiving, 1);
  const chosen = [receiving.person!.id, receiving.address!.id];
  for (const letThrough of late) letThrough();
  await settled();
  expect([receiving.person!.id, receiving.address!.id]).toEqual(chosen);
  expect(chosen.every(id => id.startsWith(second.id))).toBe(true);

  receiving.choose(first);
  form.leave();
  await settled();
  expect([receiving.person, receiving.address]).toEqual([undefined, undefined]);
});

test('saving waits for the data of the chosen company, and loads missing data again', async () => {
  const form = await filled();
  await sandbox.command('fault', { path: 'ContactPerson/GetCombox', cut: true });
  const letThrough = holdAnswers('ContactAddress/GetCombox');
  form.receiving.choose(form.receiving.units.value![1]);
  await expect(form.receiving.persons.get()).rejects.toBeTruthy();
  const defaults = form.defaults();
  letThrough();
  await defaults;
  const { person, address } = form.receiving;
  expect([person?.name, address?.address]).toEqual([expect.any(String), expect.any(String)]);
});

test('a complete load does not wait for lists that it no longer needs', async () => {
  const form = await filled(0, 'consignment');
  runInAction(() => {
    form.taxType = '不含服务费';
  });
  const stored = await BillReview.getSourceOrderService().getDetailForAgainCreate((await send(form))!);
  for (const path of ['GetGoodUnitInTypeByTypeId', 'GetTaxRateByPlatform'])
    await sandbox.command('fault', { path, status: 500, times: 9 });
  const letThrough = ['GetDataDictionaries', 'GetProjectBox'].map(path => holdAnswers(path));
  const copy = new CreateSourceStore(stored, 'new');
  const opened = copy.open();
  await copy.defaults();
  copy.clickAgreenMentBack(true);
  expect(await send(copy)).toBeTruthy();
  for (const end of letThrough) end();
  await opened;
});

test('another unit clears the quantity, and goods with a known unit bring it with them', async () => {
  await StorageUtil.saveObjectData(StorageKeys.HistoryGoodsUnitKey, { isDamaged: true });
  const form = await filled();
  runInAction(() => {
    form.planNumber = '100';
  });
  form.chooseUnit(form.goodsUnits.value![1]);
  expect([form.unit?.unitName, form.planNumber]).toEqual(['车', '']);
  await send(form);

  // New goods get the unit that was used last, but a copied load keeps its own.
  const next = new CreateSourceStore();
  await next.open();
  next.chooseBack({ ...form.goods!, typeCode: '', lossRate: 1.29, lossUnit_Text: '?' });
  await when(() => !!next.unit);
  expect([next.unit?.unitName, next.lossRate, next.lossUnit]).toEqual(['车', '1.2', '‰']);

  // The answer for the earlier goods comes late.
  const letThrough = holdAnswers('GetGoodUnitInTypeByTypeId');
  const { items } = await AuthApi.getGoodsServiceService().getCombox('猪饲料', 0, 20);
  next.chooseBack({ ...form.goods!, id: 'other', typeCode: '', lossRate: 2, lossUnit_Text: '‰' });
  next.chooseBack(items![0]);
  await when(() => !!next.goodsUnits.value);
  letThrough();
  await settled();
  expect([next.unit, next.goodsUnits.value?.[0].unitName]).toEqual([undefined, '袋']);

  const [source] = sandbox.platform.world.sources
    .all()
    .filter(
      ({ form: { orderDetails }, ownerId }) => ownerId === 'enterprise-3' && orderDetails.unitName === '吨',
    );
  const stored = await BillReview.getSourceOrderService().getDetailForAgainCreate(source.id);
  const copy = new CreateSourceStore(stored, 'new');
  const { planNumber } = copy;
  await copy.open();
  expect([copy.unit?.unitName, copy.planNumber]).toEqual(['吨', planNumber]);
  const old = new CreateSourceStore({ ...stored, goodsUnitId: 'no longer offered' }, 'new');
  await old.open();
  expect([old.unit?.unitName, old.planNumber]).toEqual(['车', '']);
});

test('if other goods are chosen, the quantity, the unit and the loss stay as the user has entered them', async () => {
  await StorageUtil.saveObjectData(StorageKeys.HistoryGoodsUnitKey, []);
  const form = new CreateSourceStore();
  const shown = () => [form.planNumber, form.unit?.unitName, form.lossRate].join(' ');
  const choose = async (name: string, unit?: string) => {
    const { items } = await AuthApi.getGoodsServiceService().getCombox(name, 0, 20);
    form.chooseBack(items![0]);
    await settled();
    if (unit) form.chooseUnit(form.goodsUnits.value?.find(({ unitName }) => unitName === unit));
    return shown();
  };
  const type = (values: Partial<CreateSourceStore>) => runInAction(() => Object.assign(form, values));

  // Otherwise the quantity is hidden, and its loss is not told.
  form.chooseTarget(form.targets[0]);
  Toast.hide();
  type({ planNumber: '45' });
  expect(await choose('玉米', '吨')).toBe('45 吨 2');
  expect(await choose('胶合板材')).toBe('45 吨 ');
  type({ lossRate: '5' });
  expect(await choose('玉米', '车')).toBe(' 车 5');
  expect(Toast.current?.text).toBe('货物单位已变更，请重新填写预估货源');
  type({ planNumber: '2' });
  expect(await choose('胶合板材')).toBe('2  5');
  expect(form.planUnit).toMatchObject({ unitName: '车', unitCompany: 'cube' });
  expect(await choose('玉米', '车')).toBe('2 车 5');
});

test('in a copied load, the same goods change nothing, and other goods bring their own unit and loss', async () => {
  const stored = await BillReview.getSourceOrderService().getDetailForAgainCreate(
    (await send(await filled()))!,
  );
  const copy = new CreateSourceStore(
    {
      ...stored,
      assignMode: 'assign',
      orderDetails: { ...stored.orderDetails, planQty: 3, lossRate: 5 },
    },
    'new',
  );
  const { items: goods } = await AuthApi.getGoodsServiceService().getCombox('', 0, 20);
  const named = (name: string) => goods!.find(each => each.name === name)!;
  const choose = async (name: string) => {
    copy.chooseBack(named(name));
    await settled();
    return [copy.unit?.unitName, copy.lossRate].join(' ');
  };
  const lastUnits = { 胶合板材: '方', 玉米: '车', 集装箱: '吨' };
  const used = Object.entries(lastUnits).map(([name, unit]) => {
    const { goodsCategoryId } = named(name);
    const units = sandbox.platform.world.goodsUnits.of('categoryId', goodsCategoryId);
    return { goodsCategoryId, goodsUnitId: units.find(({ unitName }) => unitName === unit)!.id };
  });
  await StorageUtil.saveObjectData(StorageKeys.HistoryGoodsUnitKey, used);

  expect(await choose('玉米')).toBe('吨 5');
  expect(await choose('胶合板材')).toBe('方 ');
  expect(Toast.current?.text).toBe('允许损耗5‰已改为0，请核对\n货物单位已变更，请重新填写预估货源');
  expect(await choose('玉米')).toBe('车 2');
  expect(Toast.current?.text).toMatch('允许损耗0已改为2‰，请核对');
  expect(await choose('集装箱')).toBe('吨 ');

  // A typed loss stays, but not in another unit.
  runInAction(() => {
    copy.lossRate = '7';
  });
  copy.chooseBack({ ...named('玉米'), lossRate: 50, lossUnit_Text: 'kg' });
  expect([copy.lossRate, Toast.current?.text]).toEqual(['50', '允许损耗7‰已改为50kg，请核对']);
});

test('missing data of the address book is completed before the load is sent', async () => {
  const form = await filled();
  const { delivery, receiving } = form;
  await form.distance.measure();
  await set({ logistics: { ReceivingIdCard: '1', IsShortAreaRequired: '1' } });
  runInAction(() => {
    receiving.unit = { ...receiving.unit!, idCardNo: '' };
    delivery.unit = { ...delivery.unit!, addressAbbreviation: '' };
    for (const side of [delivery, receiving]) side.address = { ...side.address!, addressAbbreviation: '' };
  });

  expect(await send(form)).toBeUndefined();
  expect([delivery.missing, receiving.missing].map(([field]) => field)).toEqual([undefined, 'idCardNo']);
  await receiving.complete('91370700MA3C');
  expect(await send(form)).toBeUndefined();
  // The question goes with its address.
  const unnamed = delivery.address;
  delivery.setAddress({ ...unnamed!, id: 'other', addressAbbreviation: '寒亭新库' });
  expect(delivery.missing).toEqual([]);
  delivery.setAddress(unnamed);
  expect(await send(form)).toBeUndefined();
  await delivery.complete('寒亭一号库');
  expect(await send(form)).toBeUndefined();
  await receiving.complete('福山二号库');
  const id = await send(form);
  expect((await bodies('CreateOrder'))[0].receivingDistance).toMatch(/公里$/);
  const copy = await BillReview.getSourceOrderService().getDetailForAgainCreate(id!);
  expect(copy.orderDelivery).toMatchObject({ addressAbbreviation: '寒亭一号库', shortArea: '寒亭一号库' });

  // After choosing another company and back, the user is not asked again.
  const { unit, address } = receiving;
  for (const at of [1, 0]) await choose(receiving, at);
  expect([receiving.unit, receiving.address, receiving.missing]).toEqual([unit, address, []]);

  const book = await AuthApi.getContactUnitService().getCombox('receivor', '', 0, 20);
  expect(book.items![0]).toMatchObject({ idCardNo: '91370700MA3C', addressAbbreviation: '福山二号库' });
  await set({ logistics: { ReceivingIdCard: '0', IsShortAreaRequired: '0' } });
});

test('an operator publishes for another shipper, in the ways that this shipper may use', async () => {
  await logIn('13800000008');
  const form = await filled();
  const { items } = await AuthApi.getEnterpriseService().getAgentShipper('', 0, 20);
  const [steel, supply] = items!;
  form.chooseShipperBack(supply);
  expect([form.target, form.mode]).toEqual([undefined, undefined]);
  expect(form.targets.map(({ name }) => name)).toContain('司机运输');
  form.chooseShipperBack(steel);
  expect(form.targets.map(({ name }) => name)).not.toContain('司机运输');
  form.chooseTarget(form.targets[0]);
  form.clickAgreenMentBack(true);
  // Choosing the shipper that the form already shows keeps the other choices.
  form.chooseShipperBack(steel);
  const id = await send(form);
  expect((await bodies('CreateOrder'))[0]).toMatchObject({
    shipperId: steel.id,
    shipperName: '青岛海源钢铁贸易有限公司',
  });

  const copy = new CreateSourceStore(
    await BillReview.getSourceOrderService().getDetailForAgainCreate(id!),
    'new',
  );
  await copy.open();
  expect([copy.shipper, copy.target?.value]).toEqual([steel, 'carrierOrder']);
  copy.clearShipper();
  expect([copy.shipper, copy.target?.value]).toEqual([undefined, 'carrierOrder']);

  // The shipper himself does not publish for others.
  form.chooseShipperBack(supply);
  form.chooseTarget(form.targets[0]);
  form.clickAgreenMentBack(true);
  const forOther = await send(form);
  await logIn('13800000003');
  const own = new CreateSourceStore(
    await BillReview.getSourceOrderService().getDetailForAgainCreate(forOther!),
    'new',
  );
  await own.open();
  expect(own.targets.map(({ name }) => name)).toContain('司机运输');
});
