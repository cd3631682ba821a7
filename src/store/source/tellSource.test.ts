import { playSandbox } from '../../../jest/playSandbox';
import { BillReview } from '../../api/BillReview';
import type { AssignMode } from '../../enums/SharedEnums';
import { Events } from '../../platform/Events';
import { PublishForm } from './PublishForm';
import { SourceOrderDetailStore } from './SourceOrderDetailStore';

const sandbox = playSandbox();

type Deed = 'publish' | 'publishByCar' | 'closeBidding' | 'closeScramble' | 'reopen' | 'reopenByCar';

test.each<[AssignMode, ...Deed[]]>([
  ['delegate', 'publish'],
  ['bidding', 'publish', 'closeBidding'],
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
    reopen: () => SourceOrderDetailStore.reopenScramble({ ...again, publishUnitType: 'ton' }),
    reopenByCar: () => SourceOrderDetailStore.reopenScramble({ ...again, publishUnitType: 'cube' }),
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
      deed === 'withdraw' ? ['planQty'] : ['unitPrice', 'scramblePlanQty', 'unitType', 'unitName'];
    const fields = [...Object.keys(shown), 'publishQty', 'adPrice', ...offer];
    // Without the values that are not known yet.
    expect(now).toMatchObject(JSON.parse(JSON.stringify({ ...row, ...shown }, fields)));
    row = now;
  }
  end();
});
