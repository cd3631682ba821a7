import { playSandbox } from '../../../jest/playSandbox';
import { BillReview } from '../../api/BillReview';
import { stillStands } from '../../model/actions/Seen';
import { Toast } from '../../platform/Toast';
import { CarrierShare } from './CarrierShare';
import { ChoosecarrierStore } from './ChoosecarrierStore';

const sandbox = playSandbox();
afterEach(Toast.hide);

const contacts = { contacts: '李志强', mobileNo: '13800000002', mobileNoA: '138****0002' };
const whole = { quantity: '10', price: '80', total: '800.00', contacts };
const choose = (id: string, values: Partial<CarrierShare>) => {
  const share = Object.assign(new CarrierShare({ id, name: id, orgcode: id }), values);
  ChoosecarrierStore.choice.toggle(share);
  return share;
};

test.each<[unit: string, values: Partial<CarrierShare>, said: string]>([
  ['吨', { quantity: '' }, '分配数量必须大于0吨'],
  ['吨', { quantity: '0.0' }, '分配数量必须大于0吨'],
  ['吨', { quantity: '9999999' }, '指派中...'],
  ['吨', { quantity: '9999999.5' }, '分配数量不能大于9999999吨'],
  ['吨', { price: '0' }, '运输单价必须大于0元'],
  ['吨', { price: '999999.5' }, '运输单价不能大于999999元'],
  ['车', { price: '999999.5' }, '指派中...'],
  ['车', { price: '100000001' }, '运输单价不能大于100000000元！'],
  ['方', { price: '100000001' }, '指派中...'],
  ['吨', { contacts: undefined }, '请选择联系人'],
])('a second carrier in %s with %o shows "%s"', (unitType_Text, values, said) => {
  ChoosecarrierStore.setSourceInfo({ id: '1', unitType_Text });
  choose('a', whole);
  choose('b', { ...whole, ...values });
  const request = ChoosecarrierStore.submitActionHandler(() => {});
  expect(Toast.current?.text).toBe(said);
  expect(!!request).toBe(said === '指派中...');
});

test('removing a carrier keeps the input for the others, and the next source starts with an empty form', () => {
  ChoosecarrierStore.setSourceInfo({ id: '1' });
  const [first, second] = [choose('a', whole), choose('b', { ...whole, quantity: '7' })];
  ChoosecarrierStore.choice.toggle(first);
  expect(ChoosecarrierStore.chooseCarrierList).toEqual([second]);
  ChoosecarrierStore.setSourceInfo({ id: '2' });
  expect(ChoosecarrierStore.chooseCarrierList).toEqual([]);
});

test('an added contact is chosen at once, though the list comes later', async () => {
  sandbox.logIn('13800000001');
  const share = choose('enterprise-2', {});
  const list = share.getContacts(contacts);
  const atOnce = share.contacts;
  await list;
  expect([atOnce?.contacts, share.contacts?.contacts]).toEqual(['李志强', '李志强']);
});

test('after a lost answer, the user is asked before he assigns the load again', async () => {
  sandbox.logIn('13800000001');
  const service = BillReview.getSourceOrderService();
  const { world } = sandbox.platform;
  const { id } = world.sources
    .all()
    .find(
      ({ ownerId, runStatus, form }) =>
        ownerId === 'enterprise-1' && runStatus === 'unpublished' && form.assignMode === 'assign',
    )!;
  const orders = () => world.orders.of('sourceId', id).map(({ planQty }) => planQty);
  ChoosecarrierStore.setSourceInfo(await service.getDetail(id));
  const [carrier] = (await ChoosecarrierStore.getCarrierList()).items;
  ChoosecarrierStore.choice.toggle(Object.assign(carrier, { ...whole, quantity: '5.1' }));
  const asked = async () => {
    let question: unknown;
    await stillStands(ChoosecarrierStore.seen()!, async ({ content }) => {
      question = content;
      return true;
    });
    return question;
  };
  const send = () => ChoosecarrierStore.submitActionHandler(() => {})!.requestPromise();

  expect(await asked()).toBeUndefined();
  await send();
  expect(await asked()).toBe('已调度：5.1吨\n是否继续？');
  await send();
  expect(orders()).toEqual([5.1, 5.1]);
});
