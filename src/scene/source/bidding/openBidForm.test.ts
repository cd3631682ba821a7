import { playSandbox } from '../../../../jest/playSandbox';
import { BillReview } from '../../../api/BillReview';
import { Router } from '../../../platform/Router';
import { openBidForm } from './openBidForm';

const sandbox = playSandbox();

test('of two loads that are pressed on a slow line, only the last one gets its form', async () => {
  sandbox.logIn('13800000002');
  const loads = BillReview.getSourceOrderBiddingService();
  const { items } = await loads.getWaitBiddingOrderList('2026-01-01', '2027-12-31', 0, 2);
  const open = jest.spyOn(Router, 'push').mockImplementation();
  await Promise.all(items.map(item => openBidForm({ item, again: false })));
  expect(open.mock.calls).toEqual([['Bidding', { item: items[1], again: false }]]);
});
