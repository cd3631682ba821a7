import { playSandbox } from '../../../jest/playSandbox';
import { returnBillsOf } from '../../../sandbox/world/lists';
import { callerOf } from '../../../sandbox/world/rights';
import { dispatcherOf } from '../../../sandbox/world/state';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { SigningForm } from './SigningForm';

const sandbox = playSandbox();
beforeAll(async () => {
  sandbox.logIn('13800000002');
});
afterEach(Toast.hide);

const picture = [{ uri: 'pound:31' }];

/** Opens the form for a truck that is loaded and still on the road. */
async function open() {
  const { world } = sandbox.platform;
  const waybill = world.waybills
    .all()
    .find(each => each.status === 'onRoad' && dispatcherOf(world, each) === 'enterprise-2')!;
  const loaded = waybill.nodes.find(({ node }) => node === 'onRoad')!;
  loaded.remark = '雨天';
  return { waybill, loaded, form: await SigningForm.load(waybill.id) };
}

test('setting one time at a stop also fills in the other one, a minute apart', async () => {
  const { form } = await open();
  const { loadable, onRoad, arrived, acceptance } = form.info;
  const times = [loadable, onRoad].map(({ transportTime }) => transportTime);
  form.setTime('acceptance', '2026-12-23 00:00');
  expect(arrived.transportTime).toBe('2026-12-22 23:59');
  form.setTime('acceptance', '2026-12-24 00:00');
  expect(arrived.transportTime).toBe('2026-12-23 23:59');
  form.setTime('acceptance', '2026-12-23 00:00');
  form.setTime('arrived', '2026-12-23 08:00');
  expect(acceptance.transportTime).toBe('2026-12-23 00:00');
  expect([loadable, onRoad].map(({ transportTime }) => transportTime)).toEqual(times);
});

test('plate and times are encoded in the address of the track', async () => {
  const { form } = await open();
  const push = jest.spyOn(Router, 'push').mockImplementation();
  form.previewTrack('鲁A&1');
  expect([push.mock.calls.length, Toast.current?.text]).toEqual([0, '请选择卸车时间和装车时间']);
  form.info.onRoad.transportTime = '2026-12-22 08:00';
  form.setTime('acceptance', '2026-12-22 16:00');
  form.previewTrack('鲁A&1');
  const { url } = push.mock.calls[0][1] as { url: string };
  expect(url).toContain('2026-12-22%2008%3A00');
  expect(Object.fromEntries(new URL(url).searchParams)).toMatchObject({
    plateNumber: '鲁A&1',
    startTime: '2026-12-22 08:00',
    endTime: '2026-12-22 16:00',
  });
});

test('the first error is shown, and the driver’s own records stay', async () => {
  const { world, settings } = sandbox.platform;
  Object.assign(settings.poundPictures, { requireGoingLoadPoundPic: 1, requireArrivedPoundPic: 1 });
  const { waybill, loaded, form } = await open();
  const { loadable, onRoad, arrived, acceptance } = form.info;
  const taken = encodeURIComponent(onRoad.images[0].uri);
  onRoad.setImages([]);
  onRoad.quantity = '';
  const faults: [mend: () => void, left: string][] = [
    [() => {}, '请上传1-3张装车图片'],
    [() => onRoad.setImages(picture), '请上传1-3张卸车图片'],
    [() => acceptance.setImages(picture), '请上传一张到装货点图片'],
    [() => loadable.setImages(picture), '请上传一张到站图片'],
    [() => arrived.setImages(picture), '请输入正确卸车数量(0<数量<=99吨)'],
    [() => Object.assign(acceptance, { quantity: '31.5' }), '请输入正确装车数量(0<数量<=99吨)'],
    [() => Object.assign(onRoad, { quantity: '32' }), '请选择到站时间'],
    [() => form.setTime('acceptance', loaded.transportTime), '到站时间不能小于装车时间'],
    [() => form.setTime('arrived', loaded.transportTime), '加载中...'],
  ];
  for (const [mend, left] of faults) {
    mend();
    expect([!!form.submit(), Toast.current?.text]).toEqual([left === '加载中...', left]);
  }

  const sent = form.submit()!;
  const deleted = jest.spyOn(globalThis, 'fetch');
  await sent.dealResponse(await sent.requestPromise());
  expect(deleted.mock.calls.filter(([url]) => String(url).includes(`listid=${taken}`))).toHaveLength(1);
  expect([loaded.remark, loaded.unitAmount]).toEqual(['雨天', 32]);
  const carrier = callerOf(world.enterprises.get('enterprise-2'));
  const [newest] = returnBillsOf(world, carrier, { status: 'unconfirmed' });
  expect(newest.waybillId).toBe(waybill.id);
});

test('after a lost answer, the waybill counts as signed only if the server has all values of the form', async () => {
  const { poundPictures } = sandbox.platform.settings;
  Object.assign(poundPictures, { requireGoingLoadPoundPic: 0, requireArrivedPoundPic: 0 });
  const { waybill, form } = await open();
  const { onRoad, arrived, acceptance } = form.info;
  Object.assign(acceptance, { quantity: '31.5', images: picture });
  form.setTime('acceptance', onRoad.transportTime);
  arrived.transportTime = onRoad.transportTime;
  const { lookUp } = form.submit()!;
  for (let node = 0; node < 2; node++) await sandbox.command('driver', { do: 'next', waybill: waybill.id });
  expect(await lookUp!()).toBeUndefined();
  // This is what happens when the user sees the driver's signature.
  form.info.follow(await form.info.read());
  expect(await lookUp!()).toBe(true);
  onRoad.quantity = '30.9';
  expect(await lookUp!()).toBeUndefined();
});
