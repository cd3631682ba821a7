import { AuthApi } from '../../api/AuthApi';
import type { DispatchCar } from '../../api/auth/CarServiceProxy';
import type { DispatchDriver } from '../../api/auth/DriverServiceProxy';
import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import { stillStands } from '../../model/actions/Seen';
import { Toast } from '../../platform/Toast';
import { Departures } from './Departures';
import { DispathStore } from './DispathStore';
import type { DispatchedOrder, DispatchForm } from './dispatchForm';

const trip = (id: string, driverName: string, carNo: string) =>
  ({ id, driverName, carNo, planQty: 32, status: 'waitAccept' }) as ConsignmentRow;
const own = { ...trip('1', '马守信', '鲁AE9524'), status: 'onRoad' } as ConsignmentRow;
const again = trip('2', '马守信', '鲁AE9524');
const other = trip('3', '杨德胜', '鲁AZ5853');
const sameCar = trip('4', '杨德胜', '鲁AE9524');

const tons: DispatchedOrder = { id: '1', unitType: 'ton', unitName: '吨', priceUnit: 'ton', residueQty: 180 };

/** The order, its waybills and the faults of the truck's papers on the server. */
const fresh = { order: tons, waybills: [own], papers: [] as { error: string }[] };
let platform = fresh;
jest
  .spyOn(AuthApi.getDriverServiceProxyService(), 'getImgTops')
  .mockImplementation(async () => platform.papers);

const fillIn = async () => {
  const flow = {
    getDetail: async () => platform.order,
    getWaybills: async () => ({ items: platform.waybills }),
    assginTurck: () => async () => ({}),
    filterData: ({ weight, dataSource }: DispatchForm) => Number(weight) <= Number(dataSource.residueQty),
  };
  await DispathStore.getDetail(flow);
  DispathStore.selectDriver = { driverId: '1', driverName: '马守信' } as DispatchDriver;
  DispathStore.selectCar = { carId: '1', plateNumber: '鲁AE9524' } as DispatchCar;
  DispathStore.onChangeText('weight', '32');
  DispathStore.onChangeText('price', '61');
};

beforeEach(() => {
  platform = { ...fresh };
  return fillIn();
});
afterEach(() => {
  DispathStore.clearData();
  Toast.hide();
});

const byCar: DispatchedOrder = { ...tons, unitType: 'cube', unitName: '车', priceUnit: 'vehicle' };

test.each<[string, Partial<typeof platform>, answer: string, weight: string]>([
  ['nothing', {}, 'sent', '32'],
  ['another truck', { waybills: [other, own] }, 'sent', '32'],
  ['the same truck', { waybills: [again, own] }, '刚刚已派出马守信（鲁AE9524）32吨，是否再派一车？', '32'],
  ['the same car', { waybills: [sameCar, own] }, '刚刚已派出杨德胜（鲁AE9524）32吨，是否再派一车？', '32'],
  ['goods by the car', { order: byCar }, '单位已变更，请重新填写数量和单价', ''],
  [
    'expired papers',
    { papers: [{ error: '驾驶证已过期' }, { error: '行驶证已过期' }] },
    '驾驶证已过期',
    '32',
  ],
])('before a truck is sent, the user sees what has changed: %s', async (_, change, answer, weight) => {
  const seen = DispathStore.seen()!;
  Object.assign(platform, change);
  let question: unknown;
  const isSent = await stillStands(seen, async ({ content }) => {
    question = content;
    return false;
  }).catch(() => false);
  expect([isSent ? 'sent' : (question ?? Toast.current?.text), DispathStore.weight]).toEqual([
    answer,
    weight,
  ]);
});

test('if the user changes the quantity before a late answer, it stays, and he is asked before another truck is sent', async () => {
  const { requestPromise, dealResponse } = DispathStore.submitActionHandler()!;
  const answer = await requestPromise();
  platform.waybills = [again, own];
  DispathStore.onChangeText('weight', '3');
  await dealResponse(answer!);
  expect([Toast.current?.text, DispathStore.weight]).toEqual(['马守信（鲁AE9524）已派车成功', '3']);
  const { read, follow } = DispathStore.seen()!;
  expect(follow(await read())?.content).toBe('刚刚已派出马守信（鲁AE9524）32吨，是否再派一车？');
});

test('a truck that was sent earlier is not reported as new, even if the first request for the waybills was lost', async () => {
  const departures = new Departures();
  const read = jest
    .fn()
    .mockRejectedValueOnce([])
    .mockResolvedValue({ items: [again, own] });
  departures.begin(read);
  expect(await departures.newsOf({ plateNumber: own.carNo })).toMatchObject([{ id: again.id }]);
});
