import { playSandbox } from '../../../jest/playSandbox';
import { waybillsOf } from '../../../sandbox/world/lists';
import { callerOf } from '../../../sandbox/world/rights';
import { returnBillOf, sourceOf } from '../../../sandbox/world/state';
import { BusinessSettings } from '../../model/settings/BusinessSettings';
import { Toast } from '../../platform/Toast';
import { ReturnBillReview } from './ReturnBillReview';
import { ReturnOrderEditStore } from './ReturnOrderEditStore';

const CARRIER = '13800000002';
const SHIPPER = '13800000001';

const sandbox = playSandbox();
beforeEach(() => sandbox.platform.reset());
afterEach(Toast.hide);

/** A return bill that a driver of the carrier has just sent. */
function newReturnBill() {
  const { world } = sandbox.platform;
  const ofShipper = waybillsOf(world, callerOf(world.enterprises.get('enterprise-1')), {
    status: 'acceptance',
  });
  const carrier = callerOf(world.enterprises.get('enterprise-2'));
  const own = new Set(waybillsOf(world, carrier, {}).map(({ id }) => id));
  return ofShipper.find(each => own.has(each.id) && returnBillOf(world, each).status === 'driverSended')!;
}

async function edit() {
  const waybill = newReturnBill();
  sandbox.logIn(CARRIER);
  return { waybill, form: await ReturnOrderEditStore.load(waybill.id, 'carrier') };
}

const none: [] = [];

test('the first error of a correction is shown: times, number, pictures, quantities', async () => {
  const { platform } = sandbox;
  Object.assign(platform.settings.poundPictures, { requireGoingLoadPoundPic: 1, requireArrivedPoundPic: 1 });
  const { form } = await edit();
  const { loadable, onRoad, arrived, acceptance } = form.info;
  const picture = [{ uri: 'pound:32.4' }];
  const faults: [mend: () => void, left: string][] = [
    [() => {}, '请选择到站时间'],
    [() => Object.assign(arrived, { transportTime: onRoad.transportTime }), '请输入0-20位数字/字母/符号'],
    [() => Object.assign(acceptance, { signCode: 'A7' }), '请上传1-3张装车图片'],
    [() => onRoad.setImages(picture), '请上传1-3张签收图片'],
    [() => acceptance.setImages(picture), '请输入正确装车数量(0<数量<=99吨)'],
    [() => Object.assign(onRoad, { quantity: '99' }), '请输入正确卸车数量(0<数量<=99吨)'],
    [() => Object.assign(acceptance, { quantity: '' }), '签收重量不正确'],
    [() => Object.assign(acceptance, { quantity: '98.9' }), '请上传到装货点图片'],
    [() => loadable.setImages(picture), '请上传到站图片'],
    [() => arrived.setImages(picture), '正在提交...'],
  ];
  Object.assign(arrived, { transportTime: '' });
  Object.assign(onRoad, { images: none, quantity: '99.01' });
  Object.assign(acceptance, { images: none, quantity: '0', signCode: '!' });
  Object.assign(form, { containerList: [{ containerId: '', containerName: '', number: '2' }] });
  for (const [mend, left] of faults) {
    mend();
    const isSent = !!form.submit();
    expect([Toast.current?.text, isSent]).toEqual([expect.stringContaining(left), left === '正在提交...']);
  }
  // Only now the form shows the containers.
  await BusinessSettings.initSetting();
  for (const node of [onRoad, acceptance]) node.quantity = '30';
  expect([form.submit(), Toast.current?.text]).toEqual([undefined, '请补全集装箱的类型和数量']);
});

test('a correction keeps unchanged values, and deletes the removed pictures', async () => {
  const { waybill, form } = await edit();
  const containers = [{ containerId: 'container-1', containerName: '20 英尺普柜', number: '2' }];
  waybill.containerList = containers;
  const bill = returnBillOf(sandbox.platform.world, waybill);
  bill.remark = '已核对';
  const nodeOf = (step: string) => waybill.nodes.find(({ node }) => node === step)!;
  Object.assign(nodeOf('onRoad'), { remark: '雨天', attachs: 'f1,f2,f3' });
  // Longer than the form allows today.
  nodeOf('acceptance').transportCode = '济南 2026 第 0012 号，随车第二联';
  const before = structuredClone(waybill.nodes);
  const again = await ReturnOrderEditStore.load(waybill.id, 'carrier');
  const { onRoad, loadable } = again.info;
  onRoad.setImages([{ uri: 'f2' }]);
  loadable.setImages([{ uri: 'f3' }]);
  expect(form.info.onRoad.images).toHaveLength(1);

  const sent = again.submit()!;
  onRoad.setImages([]);
  const deleted = jest.spyOn(globalThis, 'fetch');
  await sent.dealResponse(await sent.requestPromise());
  expect(deleted.mock.calls.map(([url]) => String(url)).filter(url => url.includes('Delete'))).toEqual([
    expect.stringMatching(/listid=f1$/),
  ]);
  expect([waybill.containerList, bill.remark]).toEqual([containers, '已核对']);
  const attachs: Record<string, string> = { onRoad: 'f2', loadable: 'f3' };
  expect(waybill.nodes).toEqual(
    before.map(node => ({ ...node, attachs: attachs[node.node] ?? node.attachs })),
  );
});

test('quantities above 1000 can also be corrected', async () => {
  const { waybill } = await edit();
  sourceOf(sandbox.platform.world, waybill).form.orderDetails.proportion = '0.0025';
  for (const node of waybill.nodes) Object.assign(node, { unitType: 'other', unitAmount: 12800 });
  const form = await ReturnOrderEditStore.load(waybill.id, 'carrier');
  form.info.acceptance.quantity = '12790';
  await form.submit()?.requestPromise();
  const signed = waybill.nodes.find(({ node }) => node === 'acceptance');
  expect(signed).toMatchObject({ unitAmount: 12790, tonNumber: 31.975 });
});

test('changes by other users are put into the form, and the user’s own input stays', async () => {
  const { waybill, form } = await edit();
  await BusinessSettings.initSetting();
  const containers = [{ containerId: 'container-1', containerName: '20 英尺普柜', number: '2' }];
  Object.assign(form, { containerList: containers });
  Object.assign(form.info.acceptance, { quantity: '31.07', signCode: 'A7' });
  sandbox.logIn(SHIPPER);
  const other = await ReturnOrderEditStore.load(waybill.id, 'shipper');
  Object.assign(other.info.acceptance, { quantity: '30', remark: '包装破损' });
  other.info.onRoad.quantity = '32.1';

  sandbox.logIn(CARRIER);
  await form.submit()!.requestPromise();
  sandbox.logIn(SHIPPER);
  other.follow(await other.read());
  expect(other.info.acceptance).toMatchObject({ quantity: '31.07', signCode: 'A7', remark: '包装破损' });
  expect(other.info.onRoad.quantity).toBe('32.1');
  expect(other.containerList).toEqual(containers);
});

test('a refusal by the other side is told before a confirmation', async () => {
  const { waybill, form } = await edit();
  const before = form.lines;
  sandbox.logIn(SHIPPER);
  await new ReturnBillReview(waybill.id).refuse('shipper', '磅单看不清', () => {}).requestPromise();
  sandbox.logIn(CARRIER);
  form.follow(await form.read());
  const told = form.lines.filter((line, at) => line.facts.join() !== before[at].facts.join());
  expect(told).toEqual([{ name: '拒绝原因', facts: ['磅单看不清'], pictures: '' }]);
});

test('a return bill cannot be confirmed before its data is loaded', async () => {
  const review = new ReturnBillReview(newReturnBill().id);
  sandbox.logIn(SHIPPER);
  expect([review.isLoaded(), Toast.current?.text]).toEqual([false, '回单信息为空！请稍等或者返回重试！']);
});
