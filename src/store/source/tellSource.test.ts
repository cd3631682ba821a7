import { playSandbox } from '../../../jest/playSandbox';
import { BillReview } from '../../api/BillReview';
import type { AssignMode } from '../../enums/SharedEnums';
import { Events } from '../../platform/Events';
import { PublishForm } from './PublishForm';
import { SourceOrderDetailStore } from './SourceOrderDetailStore';

const sandbox = playSandbox();

test.each<[AssignMode, ...('closeBidding' | 'closeScramble' | 'reopen')[]]>([
  ['delegate'],
  ['bidding', 'closeBidding'],
  ['scramble', 'closeScramble', 'reopen'],
])('the list shows at once what the platform makes of a load: %s', async (mode, ...deeds) => {
  sandbox.logIn('13800000001');
  const { world } = sandbox.platform;
  const draft = world.sources
    .all()
    .find(({ ownerId, runStatus }) => ownerId === 'enterprise-1' && runStatus === 'unpublished')!;
  draft.form.assignMode = mode;
  const { id } = draft;
  const read = () => BillReview.getSourceOrderService().getDetail(id);
  const publish = async () => {
    const form = new PublishForm(id, await read());
    Object.assign(form, { quantity: '20', price: '80', total: '1600' });
    return form.publish(() => {})!;
  };
  const offer = { sourceOrderId: id, publishQty: 20, price: 80, publishUnitType: 'ton' } as const;
  const actions = {
    publish,
    closeBidding: () => SourceOrderDetailStore.closeBidding({ id }),
    closeScramble: () => SourceOrderDetailStore.closeScramble({ id }),
    reopen: () => SourceOrderDetailStore.reopenScramble(offer),
    withdraw: () => SourceOrderDetailStore.withdraw(id),
  };
  let shown = {};
  const end = Events.on('sourceChanged', ({ now }) => {
    shown = now as object;
  });
  for (const deed of ['publish', ...deeds, 'withdraw'] as const) {
    const { requestPromise, dealResponse } = await actions[deed]();
    await dealResponse((await requestPromise())!);
    // Without the values that are not known yet.
    expect(await read()).toMatchObject(JSON.parse(JSON.stringify(shown)));
  }
  end();
});
