import { playSandbox } from '../../../jest/playSandbox';
import { AuthApi } from '../../api/AuthApi';
import { BillReview } from '../../api/BillReview';
import { CounterCheckAddress } from '../../model/addressAreas';
import { GlobalDataUtils } from '../../model/settings/GlobalDataUtils';
import { Toast } from '../../platform/Toast';
import { ReceivingAddressForm } from './ReceivingAddressForm';

const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000002');
  GlobalDataUtils.setArea(await AuthApi.getAreaService().getTreeArea());
});

const areaNamed = (districtName: string) => CounterCheckAddress({ provinceName: '山东省', districtName })!;

async function truckUnderWay() {
  const [row] = (
    await BillReview.getConsignmentService().getConsignmentListApp(
      'none',
      'goingLoad',
      'none',
      '',
      '',
      '',
      '',
      '2020-01-01',
      '2099-12-31',
    )
  ).items;
  return BillReview.getConsignmentService().getDetail(row.id);
}

test('an address can only be sent with a point on the map in the same area', async () => {
  const waybill = await truckUnderWay();
  const form = new ReceivingAddressForm(waybill);
  const refused = () => {
    Toast.hide();
    return form.submit() ? '' : Toast.current?.text;
  };
  expect(refused()).toBe('地址信息获取异常，请返回后重试');

  // The answer with the old address comes after the user has pressed the map.
  const answer = form.load();
  const point = { longitude: 118.2, latitude: 36.8, address: '昌国西路 52 号' };
  form.pick({ ...point, area: areaNamed('张店区') });
  await answer;
  expect([form.areaName, refused()]).toEqual(['山东省-淄博市-张店区', '']);

  form.chooseArea(areaNamed('福山区'));
  expect(refused()).toBe('请重新修改地址后再尝试提交');
  // The area tree does not contain this place.
  form.pick({ ...point, longitude: 121.2 });
  const sent = form.submit()!;
  await sent.dealResponse(await sent.requestPromise());
  expect(sandbox.platform.world.waybills.get(waybill.id)?.receiving).toEqual({
    ...point,
    longitude: 121.2,
    areaName: '山东省-烟台市-福山区',
    provinceID: '370000',
    cityID: '370600',
    districtID: '370611',
  });
});

test('a point in an unknown area cannot be sent with the old one, nor with that of another point', async () => {
  const form = new ReceivingAddressForm(await truckUnderWay());
  await form.load();
  const area = areaNamed(form.areaName.split('-')[2]);
  const point = { longitude: 118.2, latitude: 36.8, address: '昌国西路 52 号' };
  form.pick(point);
  expect([form.submit(), Toast.current?.text]).toEqual([undefined, '请选择地区区']);
  form.pick({ ...point, area: areaNamed('张店区') });
  form.pick(point);
  expect(form.areaName).toBe('');
  // Naming its area keeps the point, also if the user chooses it twice.
  form.chooseArea(area);
  form.chooseArea(area);
  expect(form.submit()).toBeDefined();
});

test('if another user has changed the address meanwhile, the new one is shown before it is replaced', async () => {
  const waybill = await truckUnderWay();
  const [first, second] = [0, 1].map(() => new ReceivingAddressForm(waybill));
  const area = areaNamed('张店区');
  first.pick({ longitude: 118.05, latitude: 36.8, address: '柳泉路 9 号', area });
  second.pick({ longitude: 118.07, latitude: 36.82, address: '人民西路 30 号', area });
  const { record, read, follow } = second.seen()!;
  expect(await read()).toBe(record);
  for (const form of [first, second]) await form.load();
  await first.submit()!.requestPromise();
  expect(follow(await read())?.content).toMatch(/张店区柳泉路 9 号.+张店区人民西路 30 号/s);
  // After a lost answer, the user's own change is not shown as new.
  await second.submit()!.requestPromise();
  expect(await read()).toBe(record);
});
