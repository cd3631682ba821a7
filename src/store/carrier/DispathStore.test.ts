import { waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { holdAnswers, playSandbox, settled } from '../../../jest/playSandbox';
import { boundCar, boundDrivers, driversOf } from '../../../sandbox/world/fleet';
import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import type { ContainerLine } from '../../components/forms/CommonRow/ContainerItem';
import { BusinessSettings } from '../../model/settings/BusinessSettings';
import { SysConfigUtils } from '../../model/settings/SysConfigUtils';
import { Toast } from '../../platform/Toast';
import { PayCenterRouter } from '../pay/PayCenterRouter';
import { CarrierOrderDispatchInterface } from './CarrierOrderDispatchInterface';
import { DispathStore } from './DispathStore';
import { dispatchBody } from './dispatchBody';
import type { DispatchedOrder } from './dispatchForm';

const sandbox = playSandbox();

beforeAll(async () => {
  await SysConfigUtils.getSysConfig();
});
beforeEach(async () => {
  await sandbox.command('reset');
  sandbox.logIn('13800000002');
});
afterEach(() => {
  DispathStore.clearData();
  Toast.hide();
});

const driver = (driverName: string) => {
  const { id, phone } = sandbox.platform.world.drivers.all().find(({ name }) => name === driverName)!;
  return { driverId: id, driverName, phone } as DispatchDriver;
};
const car = (plateNumber: string) => {
  const { world } = sandbox.platform;
  const { id } = world.cars.all().find(each => each.plateNumber === plateNumber)!;
  return {
    carId: id,
    plateNumber,
    carryCapacity: 40,
    driverId: boundDrivers(world, id)[0]?.id,
  } as DispatchCar;
};

type Typed = Record<string, string | ContainerLine[]>;

/** Fills in the form. */
const type = (values: Typed) => {
  for (const [name, text] of Object.entries(values)) DispathStore.onChangeText(name, text);
};

const ton = { id: '1', unitType: 'ton', unitName: '吨', residueQty: 40 } as const;
const bags = { ...ton, unitType: 'other', unitName: '袋', proportion: 0.5, residueQty: 500 } as const;
const cars = { ...ton, unitType: 'cube', unitName: '车', residueQty: 2 } as const;
const whole = { weight: '40', price: '9999.99' };
const twentyFoot = { containerType: '20GP', containerId: '1', containerNum: '' };
const prepaid = { ...whole, isPrePay: '是' };

const mayLeave = () => new CarrierOrderDispatchInterface('1').filterData(DispathStore);

test.each<[DispatchedOrder, Typed, string | undefined]>([
  [ton, {}, '请填写分配数量！'],
  [ton, { weight: '0' }, '请输入正确分配数量(0<数量<=99吨)'],
  [ton, { weight: '99.1' }, '请输入正确分配数量(0<数量<=99吨)'],
  [ton, { weight: '40.01' }, '派车不能超过剩余吨数，请重新输入'],
  [ton, { weight: '40', price: '10000' }, '运输单价不能大于9999.99元，请重新输入！'],
  [ton, whole, undefined],
  [ton, { ...whole, container: [twentyFoot] }, '请补全集装箱的类型和数量'],
  [ton, { ...whole, container: [{ ...twentyFoot, containerNum: '2' }] }, undefined],
  [bags, { weight: '198.1' }, '请输入正确分配数量(0<数量<=198袋)'],
  [bags, { weight: '198', price: '10000' }, undefined],
  [cars, { price: '100000000.01' }, '运输单价不能大于100000000元！'],
  [cars, { price: '10000' }, undefined],
  [ton, prepaid, '请选择到账时间'],
  [ton, { ...prepaid, arrivalNode: '' }, '请输入预付款金额'],
  [ton, { ...prepaid, arrivalNode: '', preMoney: '0' }, '预付款金额必须大于0'],
  [ton, { ...prepaid, arrivalNode: '', preMoney: '400000' }, '预付款金额不能大于预估总价'],
  [bags, { ...prepaid, arrivalNode: '', preMoney: '400000' }, '预付款金额不能大于预估总价'],
  [cars, { price: '900', isPrePay: '是', arrivalNode: '', preMoney: '901' }, '预付款金额不能大于运输单价'],
  [cars, { price: '900', isPrePay: '是', arrivalNode: '', preMoney: '900' }, '当前渠道不支持预付!'],
])('an invalid form shows its first error (%#)', async (order, values, refusal) => {
  await sandbox.command('settings', { wallet: { channel: '农业银行' } });
  await PayCenterRouter.catView();
  const refusalOf = () => {
    Toast.hide();
    return mayLeave() ? undefined : Toast.current?.text;
  };
  expect(refusalOf()).toBe('请等待数据获取完成');
  DispathStore.dataSource = order;
  expect(refusalOf()).toBe('请选择司机');
  DispathStore.selectDriver = driver('徐光明');
  expect(refusalOf()).toBe('请选择车辆');
  DispathStore.selectCar = car('鲁AE9524');
  type(values);
  if ('arrivalNode' in values) DispathStore.arrivalNode = { value: 'onRoad', label: '装货' };
  expect(refusalOf()).toBe(refusal);
});

test('a load by the vehicle has the quantity 1 and one price', () => {
  DispathStore.dataSource = cars;
  type({ price: '900' });
  expect(dispatchBody(DispathStore, null).truckList).toMatchObject([{ planQty: 1, price: 900, total: 900 }]);
});

test('if the platform has no wallets, there is no prepayment', () => {
  Object.assign(DispathStore, {
    dataSource: ton,
    selectDriver: driver('徐光明'),
    selectCar: car('鲁AE9524'),
  });
  type(prepaid);
  const offerWallets = (isOpenWallet: boolean) =>
    runInAction(() => Object.assign(SysConfigUtils, { isOpenWallet }));
  offerWallets(false);
  expect([mayLeave(), DispathStore.isPrepaid]).toEqual([true, false]);
  offerWallets(true);
});

test('the prepayment stays as it was submitted, though the platform’s preset comes later', async () => {
  await Promise.all([BusinessSettings.initSetting(), PayCenterRouter.catView()]);
  await sandbox.command('settings', { business: { AdvancePayOpened: '1' } });
  const letThrough = holdAnswers('GetSetting', 2);
  DispathStore.getSetting();
  Object.assign(DispathStore, {
    dispathInterface: new CarrierOrderDispatchInterface('1'),
    dataSource: ton,
    selectDriver: driver('徐光明'),
    selectCar: car('鲁AE9524'),
    arrivalNode: { value: 'onRoad' },
  });
  type({ ...whole, preMoney: '500' });
  DispathStore.submitActionHandler();
  letThrough();
  await settled();
  expect(dispatchBody(DispathStore, null).truckList).toMatchObject([{ isPrePay: true, preMoney: 500 }]);
});

test.each<[string, late: string, choose: () => void, instead: () => void, shown: string]>([
  [
    'another car',
    'GetAvailableCarByOrgCode',
    () => DispathStore.chooseBack(driver('马守信')),
    () => DispathStore.chooseCarBack(car('鲁AZ5853'), true),
    '马守信 鲁AZ5853',
  ],
  [
    'another driver',
    'GetAvailableDriverByOrgCode',
    () => DispathStore.chooseCarBack(car('鲁AE9524'), true),
    () => DispathStore.chooseBack(driver('徐光明')),
    '徐光明 鲁AE9524',
  ],
  [
    'no car',
    'GetAvailableCarByOrgCode',
    () => DispathStore.chooseBack(driver('马守信')),
    () => DispathStore.clearCar(true),
    '马守信 ',
  ],
  [
    'no driver',
    'GetAvailableCarByOrgCode',
    () => DispathStore.chooseBack(driver('马守信')),
    DispathStore.clearDriver,
    ' ',
  ],
  [
    'to leave',
    'GetAvailableDriverByOrgCode',
    () => DispathStore.chooseCarBack(car('鲁AE9524'), true),
    DispathStore.clearData,
    ' ',
  ],
])(
  'after the user has chosen %s, a late answer does not change the form',
  async (_, path, choose, instead, shown) => {
    const letThrough = holdAnswers(path);
    choose();
    instead();
    letThrough();
    await settled();
    const { selectDriver, selectCar } = DispathStore;
    expect(`${selectDriver.driverName ?? ''} ${selectCar.plateNumber ?? ''}`).toBe(shown);
  },
);

test('choosing a car fills in its driver, and choosing a driver fills in his car and his income of this month', async () => {
  DispathStore.chooseCarBack(car('鲁AE9524'), true);
  await waitFor(() => expect(DispathStore.selectDriver.driverName).toBe('马守信'));
  expect(Toast.current).toBeUndefined();
  DispathStore.chooseBack(driver('杨德胜'));
  await waitFor(() => expect(DispathStore.getSelectCarInfo).toBe('鲁AZ5853  40吨'));
  expect(Toast.current?.text).toBe('车辆已换为该司机的鲁AZ5853');
  await waitFor(() => expect(DispathStore.driverProceedsOutput).toHaveProperty('walletAmount'));
  // The next truck has another driver.
  DispathStore.submitActionHandlerAgainCB();
  expect(DispathStore.driverProceedsOutput).toBeUndefined();
});

const chooseDriver = (name: string) => () => DispathStore.chooseBack(driver(name));
const chooseCar = (plate: string) => () => DispathStore.chooseCarBack(car(plate), !plate.endsWith('挂'));

// 马师傅 has the car 鲁B6K783 and the trailer 鲁B3T62挂, 杨德胜 only the car 鲁AZ5853.
test.each<[shown: string, ...steps: (() => void)[]]>([
  ['马师傅 鲁B6K783 鲁B3T62挂', chooseDriver('马师傅')],
  ['杨德胜 鲁AZ5853', chooseDriver('马师傅'), chooseDriver('杨德胜')],
  ['马师傅 鲁B6K783 鲁B3T62挂', chooseCar('鲁B6K783')],
  ['杨德胜 鲁AZ5853', chooseCar('鲁B6K783'), chooseCar('鲁AZ5853')],
  ['', chooseCar('鲁B6K783'), () => DispathStore.clearCar(true)],
  ['', chooseDriver('马师傅'), DispathStore.clearDriver],
  ['杨德胜 鲁AZ5853', chooseCar('鲁B3T62挂'), () => DispathStore.clearCar(false), chooseDriver('杨德胜')],
  // The trailer stays with its truck, but does not go with another one.
  ['林洪波 鲁B6K783 鲁B3T62挂', chooseCar('鲁B6K783'), chooseDriver('林洪波')],
  ['彭志刚 鲁B6K783 鲁B3T62挂', chooseCar('鲁B6K783'), chooseDriver('朱新民'), chooseDriver('彭志刚')],
  ['林洪波 鲁B6K783 鲁B3T62挂', chooseCar('鲁B6K783'), chooseDriver('马师傅'), chooseDriver('林洪波')],
  ['林洪波 鲁AZ5853', chooseCar('鲁B6K783'), chooseDriver('林洪波'), chooseCar('鲁AZ5853')],
  ['林洪波 鲁AZ5853', chooseDriver('马师傅'), chooseCar('鲁AZ5853'), chooseDriver('林洪波')],
  ['杨德胜 鲁AZ5853', chooseCar('鲁B6K783'), chooseDriver('杨德胜')],
  // In any order, the truck decides the driver.
  ['杨德胜 鲁AZ5853 鲁B3T62挂', chooseCar('鲁AZ5853'), chooseCar('鲁B3T62挂')],
  ['杨德胜 鲁AZ5853 鲁B3T62挂', chooseCar('鲁B3T62挂'), chooseCar('鲁AZ5853')],
  ['马师傅 鲁AZ5853 鲁B3T62挂', chooseDriver('马师傅'), chooseCar('鲁AZ5853')],
  ['马师傅 鲁B6K783 鲁A4905挂', ...['鲁B3T62挂', '鲁B6K783', '鲁A4905挂'].map(chooseCar)],
  ['马师傅 鲁B3T62挂', chooseCar('鲁B3T62挂'), () => DispathStore.clearCar(true)],
  ['马师傅 鲁B6K783 鲁A4905挂', chooseCar('鲁A4905挂'), chooseCar('鲁B6K783')],
  ['鲁GZ5373', chooseCar('鲁B6K783'), chooseCar('鲁GZ5373')],
  // Choosing a truck or driver that the form already shows keeps the others.
  ['林洪波 鲁B6K783 鲁B3T62挂', chooseCar('鲁B6K783'), chooseDriver('林洪波'), chooseCar('鲁B6K783')],
  [
    '马师傅 鲁AZ5853',
    ...[chooseDriver('马师傅'), chooseCar('鲁AZ5853')],
    () => DispathStore.clearCar(false),
    chooseDriver('马师傅'),
  ],
  // It brings back what was removed.
  ['杨德胜 鲁AZ5853', chooseDriver('杨德胜'), () => DispathStore.clearCar(true), chooseDriver('杨德胜')],
  ['杨德胜 鲁AZ5853', chooseCar('鲁AZ5853'), DispathStore.clearDriver, chooseCar('鲁AZ5853')],
])('what was filled in goes with the choice that it belongs to: %s (%#)', async (shown, ...steps) => {
  for (const step of steps) {
    step();
    await settled();
  }
  const { selectDriver, selectCar, selectTruck } = DispathStore;
  const all = [selectDriver.driverName, selectCar.plateNumber, selectTruck.plateNumber];
  expect(all.filter(Boolean).join(' ')).toBe(shown);
});

test('shows a chosen trailer without a capacity', () => {
  DispathStore.chooseCarBack({ ...car('鲁AE9524'), carryCapacity: undefined }, false);
  expect(DispathStore.getSelectTruckInfo).toBe('鲁AE9524');
});

/** Opens the form for an order with a remaining quantity. */
async function openOrder() {
  const { world } = sandbox.platform;
  const { id } = world.orders
    .all()
    .find(({ carrierId, planQty }) => carrierId === 'enterprise-2' && planQty === 98)!;
  await DispathStore.getDetail(new CarrierOrderDispatchInterface(id));
  return () => world.waybills.of('parentId', id).map(({ planQty, total }) => [planQty, total]);
}

test('the form shows the order that was opened last, and is empty after it was closed', async () => {
  await openOrder();
  const [first, second] = sandbox.platform.world.orders
    .all()
    .filter(({ carrierId }) => carrierId === 'enterprise-2');
  const load = (id: string) => DispathStore.getDetail(new CarrierOrderDispatchInterface(id));
  const letThrough = holdAnswers('CarrierOrder/GetDetail');
  const late = load(first.id);
  expect(DispathStore.dataSource).toEqual({});
  await load(second.id);
  letThrough();
  await late;
  expect(DispathStore.dataSource.id).toBe(second.id);

  const left = load(first.id);
  DispathStore.clearData();
  await left;
  expect(DispathStore.dataSource).toEqual({});
});

function fill(driverName: string, plateNumber: string, weight: string) {
  DispathStore.selectDriver = driver(driverName);
  DispathStore.selectCar = car(plateNumber);
  type({ weight, price: '70.05' });
}

test('two trucks are sent one after the other, each with its own load, and the form is empty in between', async () => {
  const trucks = await openOrder();
  const clearContainers = jest.fn();
  DispathStore.onClear(clearContainers);
  for (const [name, plate, weight] of [
    ['马守信', '鲁AE9524', '32.5'],
    ['杨德胜', '鲁AZ5853', '31.8'],
  ]) {
    fill(name, plate, weight);
    const { requestPromise, dealResponse } = DispathStore.submitActionHandler(2, undefined, true)!;
    await dealResponse((await requestPromise())!);
    expect(DispathStore).toMatchObject({
      selectDriver: {},
      selectCar: {},
      weight: '',
      unitPrice: '',
      totlePrice: '',
    });
  }
  expect(clearContainers).toHaveBeenCalledTimes(2);
  expect(trucks()).toEqual([
    [32.5, 2276.63],
    [31.8, 2227.59],
  ]);
  await waitFor(() => expect(DispathStore.dataSource.residueQty).toBe(33.7));
  // The user types the rest, but does not send it.
  type({ weight: '33.7' });
  expect(DispathStore).toMatchObject({ hideBtn: true, isAllSent: false });
});

test('if the form is closed before the answer, the page below is refreshed, and no other form changes', async () => {
  await openOrder();
  fill('马守信', '鲁AE9524', '20');
  const hear = jest.fn();
  const { requestPromise, dealResponse } = DispathStore.submitActionHandler(2, hear)!;
  const answer = await requestPromise();
  DispathStore.clearData();
  await openOrder();
  await dealResponse(answer!);
  expect([hear.mock.calls.length, DispathStore.isAdd, Toast.current?.text]).toEqual([
    1,
    false,
    '马守信（鲁AE9524）已派车成功',
  ]);
});

test('if the order cannot be loaded, the page gets the reason', async () => {
  await sandbox.command('fault', { path: 'CarrierOrder/GetDetail', status: 500 });
  await DispathStore.getDetail(new CarrierOrderDispatchInterface('order-1'));
  expect(DispathStore.failure).toHaveProperty('said', '服务器繁忙，请稍后重试');
});

test('the driver of a chosen car appears before his trailer, and sending waits for both', async () => {
  const { world } = sandbox.platform;
  const { id, name } = driversOf(world, 'enterprise-2').find(
    each => each.auditState === 'audited' && boundCar(world, each.id) && boundCar(world, each.id, false),
  )!;
  DispathStore.dataSource = ton;
  await sandbox.command('fault', { path: 'GetAvailableCarByOrgCode', delay: 60_000 });
  DispathStore.chooseCarBack({ ...car(boundCar(world, id)!.plateNumber), driverId: id }, true);
  await waitFor(() => expect(DispathStore.selectDriver.driverName).toBe(name));
  await sandbox.command('letThrough');
  await DispathStore.defaults();
  expect(DispathStore.selectTruck.carId).toBe(boundCar(world, id, false)!.id);
});
