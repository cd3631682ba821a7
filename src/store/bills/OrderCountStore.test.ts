import { playSandbox } from '../../../jest/playSandbox';
import { AccountSession } from '../../model/AccountSession';
import { OrderCountStore } from './OrderCountStore';

const sandbox = playSandbox();

const settle = (ms = 200) => new Promise(resolve => setTimeout(resolve, ms));
const shown = () =>
  [
    OrderCountStore.exceptionDataList,
    OrderCountStore.returnOrderList,
    OrderCountStore.waybillDataList,
  ].flatMap(tiles => tiles.map(({ Count }) => Count));
const isUnknown = () => shown().every(count => count === undefined);
const slowly = (path: string) => sandbox.door('fault', { path, delay: 400 });

test('no number of other days or of another user is ever shown', async () => {
  sandbox.logIn('13800000003');
  OrderCountStore.load('2020-01-01', '2099-12-31');
  await settle();
  const all = shown();
  expect(all.every(count => count! > 0)).toBe(true);

  // The answer of the longer range comes last.
  await slowly('GetAppReceiptStatistics');
  OrderCountStore.load('2020-01-01', '2099-12-31');
  expect(shown()).toEqual(all);
  OrderCountStore.load('2020-01-01', '2020-01-02');
  expect(isUnknown()).toBe(true);
  await settle(600);
  expect(shown().every(count => count === 0)).toBe(true);

  OrderCountStore.load('2020-01-01', '2099-12-31');
  AccountSession.end();
  await settle();
  expect(isUnknown()).toBe(true);
});
