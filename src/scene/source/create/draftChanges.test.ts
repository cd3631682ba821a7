import { playSandbox } from '../../../../jest/playSandbox';
import { loadForm } from '../../../../sandbox/world/stories/loads';
import { BillReview } from '../../../api/BillReview';
import { CreateSourceStore } from '../../../store/source/CreateSourceStore';
import { draftChanges } from './draftChanges';

const sandbox = playSandbox();

test('what a colleague changes in a draft comes into the form and is marked, and the rest stays as typed', async () => {
  const load = { goods: '玉米', quantity: 64, mode: 'assign' } as const;
  const formOf = (rest: object) => loadForm(sandbox.platform.world, 'enterprise-3', { ...load, ...rest });
  const shipper = sandbox.as(3);
  const id = await shipper('Bill/SourceOrder/CreateOrder', formOf({}));
  sandbox.logIn('13800000003');
  const read = () => BillReview.getSourceOrderService().getDetailForAgainCreate(id);

  const before = await read();
  const form = new CreateSourceStore(before, 'update');
  Object.assign(form, { remarks: '先装', planNumber: '70' });
  expect(draftChanges(before, await read(), form)).toEqual([]);

  await shipper('Bill/SourceOrder/EditOrder', { ...formOf({ unit: '车', quantity: 2, to: 1 }), billId: id });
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
});
