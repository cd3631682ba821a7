import { playSandbox } from '../../../jest/playSandbox';
import { loadForm, type SampleLoad } from '../../../sandbox/world/stories/loads';
import { BillReview } from '../../api/BillReview';
import type { SourcePublishInput } from '../../api/bill/SourceOrderServiceProxy';
import { stillStands } from '../../model/actions/Seen';
import { Toast } from '../../platform/Toast';
import { BidForm } from './BidForm';
import { CarrierShare } from './CarrierShare';
import { ChoosecarrierStore } from './ChoosecarrierStore';
import { PublishForm } from './PublishForm';

const sandbox = playSandbox();
afterEach(Toast.hide);

const person = { id: '1', name: '李志强', contacts: '李志强', mobileNo: '13800000002', mobileNoA: '' };
const detailOf = (id: string) => BillReview.getSourceOrderService().getDetail(id);

/** The forms with a quantity and a price for a load. `typed` answers the user's input. */
const forms = {
  async assign(id: string) {
    ChoosecarrierStore.setSourceInfo(await detailOf(id));
    const share = new CarrierShare({ id: 'enterprise-2', name: '济南顺达', orgcode: '' });
    ChoosecarrierStore.choice.toggle(Object.assign(share, { quantity: '33', price: '61', contacts: person }));
    return { seen: ChoosecarrierStore.seen, typed: () => `${share.quantity}|${share.price}` };
  },
  async publish(id: string) {
    const form = new PublishForm(id);
    await form.load();
    Object.assign(form, { quantity: '60', price: '80' });
    return { seen: form.seen, typed: () => `${form.quantity}|${form.price}` };
  },
  async bid(id: string) {
    const form = new BidForm(await detailOf(id), false);
    Object.assign(form, { price: '84.5', contacts: person });
    return { seen: form.seen, typed: () => form.price };
  },
};

type Change = Partial<SampleLoad & SourcePublishInput & { colleagueBids: number }>;

test.each<[form: keyof typeof forms, Change, said: string, typed: string]>([
  ['assign', {}, '', '33|61'],
  ['assign', { quantity: 40 }, '货物数量：40吨\n是否继续？', '33|61'],
  ['assign', { to: 1 }, '收货单位：淄博张店物流园\n是否继续？', '33|61'],
  ['assign', { unit: '车' }, '货物单位已改为车，请重新填写数量和单价', '|'],
  ['publish', {}, '', '60|80'],
  ['publish', { quantity: 40 }, '货物数量：40吨\n是否继续？', '60|80'],
  ['publish', { unit: '车' }, '货物单位已变更，运输单价按元/车计，请重新填写', '|0'],
  ['bid', {}, '', '84.5'],
  ['bid', { colleagueBids: 84.5 }, '', '84.5'],
  ['bid', { colleagueBids: 83 }, '我司已报价：83.00元/吨\n是否继续？', '84.5'],
  ['bid', { planQty: 50, price: 92 }, '货物数量：50吨\n参考价：92.00元/吨\n是否继续？', '84.5'],
  ['bid', { planQty: 2, publishUnitType: 'cube' }, '货物数量：2车\n是否继续？', '84.5'],
  ['bid', { planQty: 2, priceUnit: 'cube', publishUnitType: 'cube' }, '竞价单位已改为元/车，请重新报价', ''],
])('the user wants to %s, but the load has changed to %j: "%s"', async (kind, change, said, typed) => {
  const [shipper, { world }] = [sandbox.as(3), sandbox.platform];
  const load = { goods: '玉米', quantity: 64, mode: kind === 'assign' ? 'assign' : 'bidding' } as const;
  const formOf = (rest: Change) => loadForm(world, 'enterprise-3', { ...load, ...rest });
  const id = await shipper('Bill/SourceOrder/CreateOrder', formOf({}));
  const offer = { sourceOrderId: id, planQty: 60, price: 90, priceUnit: 'ton', publishUnitType: 'ton' };
  const bidding = (endpoint: string, rest = {}) =>
    shipper(`Bill/SourceOrderBidding/${endpoint}`, { ...offer, ...rest });
  if (kind === 'bid') await bidding('SourceOrderPublishBidding');

  sandbox.logIn(kind === 'bid' ? '13800000002' : '13800000003');
  const form = await forms[kind](id);
  const pressed = form.seen()!;
  const { colleagueBids } = change;
  if (kind !== 'bid') await shipper('Bill/SourceOrder/EditOrder', { ...formOf(change), billId: id });
  else if (colleagueBids)
    await sandbox.as(2)('Bill/SourceOrderBidding/CarrierBiddingPrice', {
      sourceOrderId: id,
      price: colleagueBids,
    });
  else {
    await bidding(`CloseBidding?sourceOrderId=${id}`);
    await bidding('ReOpenBidding', change);
  }

  let asked = '';
  const isSent = await stillStands(pressed, async ({ content }) => {
    asked = String(content);
    return true;
  });
  expect([asked || (Toast.current?.text ?? ''), form.typed()]).toEqual([said, typed]);
  expect(isSent).toBe(!said || !!asked);
});
