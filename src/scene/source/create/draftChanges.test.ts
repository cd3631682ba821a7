import { runInAction } from 'mobx';
import { playSandbox, settled } from '../../../../jest/playSandbox';
import { loadForm } from '../../../../sandbox/world/stories/loads';
import { AuthApi } from '../../../api/AuthApi';
import type { AgentShipper } from '../../../api/auth/EnterpriseServiceProxy';
import { BillReview } from '../../../api/BillReview';
import { Toast } from '../../../platform/Toast';
import { CreateSourceStore } from '../../../store/source/CreateSourceStore';
import { saveSource } from '../../../store/source/saveSource';
import { draftChanges } from './draftChanges';

const sandbox = playSandbox();

/** A draft that a colleague can also edit. */
async function openDraft() {
  const load = { goods: '玉米', quantity: 64, mode: 'assign' } as const;
  const formOf = (rest: object) => loadForm(sandbox.platform.world, 'enterprise-3', { ...load, ...rest });
  const colleague = sandbox.as(3);
  const id = await colleague('Bill/SourceOrder/CreateOrder', formOf({}));
  sandbox.logIn('13800000003');
  return {
    read: () => BillReview.getSourceOrderService().getDetailForAgainCreate(id),
    edit: (rest: object) => colleague('Bill/SourceOrder/EditOrder', { ...formOf(rest), billId: id }),
  };
}

test('a colleague’s changes to a draft are put into the form and marked, and the other fields stay', async () => {
  const { read, edit } = await openDraft();

  const before = await read();
  const form = new CreateSourceStore(before, 'update');
  Object.assign(form, { remarks: '先装', planNumber: '70' });
  expect(draftChanges(before, await read(), form)).toEqual([]);

  await edit({ unit: '车', quantity: 2, to: 1 });
  const now = await read();
  const changes = draftChanges(before, now, form);
  expect(changes.at(-1)?.ErrorMessage).toBe('刚被他人修改，您填的是“70”');
  expect(changes.flatMap(({ MemberNames }) => MemberNames)).toEqual([
    'orderDetails.unitType',
    'orderReceiving.name',
    'orderReceiving.contacts',
    'orderReceiving.contactAddressId',
    'orderDetails.planQty',
  ]);
  form.follow(now);
  expect([form.unit?.unitName, form.planNumber, form.receiving.unit?.name, form.remarks]).toEqual([
    '车',
    '2',
    '淄博张店物流园',
    '先装',
  ]);
  expect(draftChanges(now, await read(), form)).toEqual([]);

  // The contract depends on the target.
  form.clickAgreenMentBack(true);
  await edit({ mode: 'delegate' });
  form.follow(await read());
  expect([form.target?.value, form.agreeMent]).toEqual(['platformAppoint', false]);

  // The quantity comes with its unit, also if the number is the same.
  form.planNumber = '70';
  await edit({ mode: 'delegate', unit: '车' });
  form.follow(await read());
  expect([form.unit?.unitName, form.planNumber]).toEqual(['车', '64']);
});

test('the user’s own changes are not marked as new, even if their answer was lost', async () => {
  const { read, edit } = await openDraft();
  const before = await read();
  const form = new CreateSourceStore(before, 'update');
  const { receiving } = form;
  const choose = async (at: number) => {
    receiving.choose(receiving.units.value![at]);
    await receiving.chooseDefaults();
  };
  await receiving.loadUnits();
  await choose(1);
  runInAction(() => Object.assign(form, { planNumber: '70.50', lossRate: '3.0' }));
  // Its answer never reaches the form.
  await saveSource(form, () => {}).requestPromise();
  expect(draftChanges(before, await read(), form)).toEqual([]);
  await choose(2);
  runInAction(() => Object.assign(form, { planNumber: '80', lossRate: '4' }));
  expect(draftChanges(before, await read(), form)).toEqual([]);

  await edit({ quantity: 70.5, to: 1, mode: 'delegate' });
  const now = await read();
  expect(draftChanges(before, now, form).flatMap(({ MemberNames }) => MemberNames)).toEqual([
    'sourceOrderTrend',
    'assignMode',
    'taxValueMode',
  ]);
  form.follow(now);
  expect([form.target?.value, form.planNumber, receiving.unit]).toEqual([
    'platformAppoint',
    '80',
    receiving.units.value![2],
  ]);
});

test('a colleague’s changes do not come to other goods, another shipper and another company', async () => {
  const { read } = await openDraft();
  const before = await read();
  const form = new CreateSourceStore(before, 'update');
  const { receiving } = form;
  const { items } = await AuthApi.getGoodsServiceService().getCombox('猪饲料', 0, 20);
  form.chooseBack(items![0]);
  await receiving.loadUnits();
  receiving.choose(receiving.units.value![2]);
  await settled();
  form.chooseUnit(form.goodsUnits.value![0]);
  form.chooseShipperBack({ id: 'enterprise-1' } as AgentShipper);
  const shown = () => [
    ...[form.typeCode, form.unit?.unitName, form.planNumber, form.mode?.value, form.project?.id],
    ...[receiving.unit?.id, receiving.person?.name],
  ];
  const own = shown();

  const { orderDetails, orderReceiving } = before;
  form.follow({
    ...before,
    goodsUnitId: 'car',
    unitName: '车',
    assignMode: 'driver',
    projectId: 'new',
    orderDetails: { ...orderDetails, typeCode: 'new', unitType: 'cube', planQty: 2 },
    orderReceiving: { ...orderReceiving, contactId: 'new', contacts: '新联系人' },
  });
  expect(shown()).toEqual(own);
});

test('a colleague’s new address of a company leaves the contact that the user has chosen, and the reverse', async () => {
  const { read } = await openDraft();
  const before = await read();
  const form = new CreateSourceStore(before, 'update');
  const { receiving } = form;
  const shown = () => [receiving.person?.id, receiving.address?.id];
  receiving.setPerson({ id: 'own', name: '张伟', mobileNo: '13800138000' });
  const moved = { ...before, orderReceiving: { ...before.orderReceiving, contactAddressId: 'new' } };
  form.follow(moved);
  expect(shown()).toEqual(['own', 'new']);
  receiving.setAddress({ id: 'own', address: '长江路1号' });
  form.follow({ ...moved, orderReceiving: { ...moved.orderReceiving, contactId: 'new' } });
  expect(shown()).toEqual(['new', 'own']);
});

test('other goods in a draft replace the loss and the quantity, also those of a colleague, and the user is told both', async () => {
  const { read } = await openDraft();
  const before = await read();
  const form = new CreateSourceStore(before, 'update');
  form.follow({ ...before, orderDetails: { ...before.orderDetails, lossRate: 8 } });
  const { items } = await AuthApi.getGoodsServiceService().getCombox('集装箱', 0, 20);
  form.chooseBack(items![0]);
  await settled();
  form.chooseUnit(form.goodsUnits.value!.find(({ unitName }) => unitName === '车'));
  expect([form.lossRate, form.planNumber]).toEqual(['', '']);
  expect(Toast.current?.text).toBe('允许损耗8‰已改为0，请核对\n货物单位已变更，请重新填写预估货源');
});
