import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { Toast } from '../../platform/Toast';
import { BidForm } from './BidForm';

afterEach(Toast.hide);

const whole = { price: '80', contacts: { id: '1', name: '李志强', mobileNo: '13800000002' } };

test.each<[load: Partial<SourceOrderRecord>, again: boolean, typed: Partial<BidForm>, said: string]>([
  [{}, false, { price: '0.00' }, '竞价金额必须大于0'],
  [{}, false, { contacts: undefined }, '选择联系人'],
  [{ agreementStatus: 'used' }, false, {}, '请同意货物委托合同'],
  [{ agreementStatus: 'used' }, false, { agreenMent: true }, '加载中...'],
  [{ agreementStatus: 'used', bddingPrice: 85 }, true, {}, '加载中...'],
  [{ agreementStatus: 'unuse' }, false, {}, '加载中...'],
])('a bid for %o, again: %s, with %o shows "%s"', (load, again, typed, said) => {
  const form = Object.assign(new BidForm({ id: '1', ...load }, again), whole, typed);
  const request = form.submitActionHandler(() => {});
  expect(Toast.current?.text).toBe(said);
  expect(!!request).toBe(said === '加载中...');
});
