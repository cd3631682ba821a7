import { playSandbox } from '../../../jest/playSandbox';
import { BillReview } from '../../api/BillReview';
import type { AssignMode } from '../../enums/SharedEnums';
import { Events } from '../../platform/Events';
import { BidPool } from './BidPool';
import { PublishForm } from './PublishForm';
import { SourceOrderDetailStore } from './SourceOrderDetailStore';

const sandbox = playSandbox();

type Deed = 'publish' | 'publishByCar' | 'closeBidding' | 'closeScramble' | 'reopen' | 'reopenByCar';

test.each<[AssignMode, ...Deed[]]>([
  ['delegate', 'publish'],
  // Once a load is offered by the car, its next price is per car.
  ['bidding', 'publish', 'closeBidding', 'publishByCar', 'closeBidding', 'publishByCar'],
  ['scramble', 'publish', 'closeScramble', 'reopen'],
  ['scramble', 'publish', 'closeScramble', 'reopenByCar'],
  ['scramble', 'publishByCar', 'closeScramble'],
])('the list shows at once what the platform makes of a load: %s, %s (%#)', async (mode, ...deeds) => {
  sandbox.logIn('13800000001');
  const { world } = sandbox.platform;
  const draft = world.sources
    .all()
    .find(({ ownerId, runStatus }) => ownerId === 'enterprise-1' && runStatus === 'unpublished')!;
  draft.form.assignMode = mode;
  const { id } = draft;
  const read = () => BillReview.getSourceOrderService().getDetail(id);
  const publish = async (unitType: 'ton' | 'cube') => {
    const form = new PublishForm(id, await read());
    Object.assign(form, { quantity: '20', price: '80', total: '1600', unitType });
    return form.publish(() => {})!;
  };
  const again = { sourceOrderId: id, publishQty: 15, price: 85 };
  const actions = {
    publish: () => publish('ton'),
    publishByCar: () => publish('cube'),
    closeBidding: () => SourceOrderDetailStore.closeBidding({ id }),
    closeScramble: () => SourceOrderDetailStore.closeScramble({ id }),
    reopen: () => SourceOrderDetailStore.reopenScramble({ ...again, publishUnitType: 'ton' }, { id }),
    reopenByCar: () => SourceOrderDetailStore.reopenScramble({ ...again, publishUnitType: 'cube' }, { id }),
    withdraw: () => SourceOrderDetailStore.withdraw(id),
  };
  let shown = {};
  const end = Events.on('sourceChanged', ({ now }) => {
    shown = now as object;
  });
  let row = await read();
  for (const deed of [...deeds, 'withdraw'] as const) {
    const { requestPromise, dealResponse } = await actions[deed]();
    await dealResponse((await requestPromise())!);
    const now = await read();
    const offer =
      deed === 'withdraw'
        ? ['planQty']
        : ['unitPrice', 'priceUnit_txt', 'scramblePlanQty', 'unitType', 'unitName'];
    const fields = [...Object.keys(shown), 'publishQty', 'adPrice', ...offer];
    // Without the values that are not known yet.
    expect(now).toMatchObject(JSON.parse(JSON.stringify({ ...row, ...shown }, fields)));
    row = now;
  }
  end();
});

test('a load whose carrier was chosen shows at once that its bidding has ended', async () => {
  sandbox.logIn('13800000001');
  const { world } = sandbox.platform;
  const { id } = world.sources
    .all()
    .find(
      ({ id, ownerId, runStatus }) =>
        ownerId === 'enterprise-1' && runStatus === 'bidding' && world.bids.of('sourceId', id).length,
    )!;
  let shown = {};
  const end = Events.on('sourceChanged', ({ now }) => {
    shown = now as object;
  });
  const { items } = await BillReview.getSourceOrderBiddingService().getCarrierBiddingList(id, 0, 1);
  const { requestPromise, dealResponse } = new BidPool().commitChoose(items![0], id);
  await dealResponse((await requestPromise())!);
  expect(await BillReview.getSourceOrderService().getDetail(id)).toMatchObject(shown);
  end();
});
