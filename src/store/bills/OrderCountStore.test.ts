import { waitFor } from '@testing-library/react-native';
import { holdAnswers, playSandbox, settled } from '../../../jest/playSandbox';
import { AccountSession } from '../../model/AccountSession';
import { OrderCountStore } from './OrderCountStore';

const sandbox = playSandbox();

const shown = () =>
  [
    OrderCountStore.exceptionDataList,
    OrderCountStore.returnOrderList,
    OrderCountStore.waybillDataList,
  ].flatMap(tiles => tiles.map(({ Count }) => Count));
const isUnknown = () => shown().every(count => count === undefined);

test('counts for other days or for another user are never shown', async () => {
  sandbox.logIn('13800000003');
  OrderCountStore.load('2020-01-01', '2099-12-31');
  await settled();
  const all = shown();
  expect(all.every(count => count! > 0)).toBe(true);

  // The answer for the longer range comes last.
  const letThrough = holdAnswers('GetAppReceiptStatistics');
  OrderCountStore.load('2020-01-01', '2099-12-31');
  expect(shown()).toEqual(all);
  OrderCountStore.load('2020-01-01', '2020-01-02');
  expect(isUnknown()).toBe(true);
  await waitFor(() => expect(shown().every(count => count === 0)).toBe(true));
  letThrough();
  await settled();
  expect(shown().every(count => count === 0)).toBe(true);

  OrderCountStore.load('2020-01-01', '2099-12-31');
  AccountSession.end();
  await settled();
  expect(isUnknown()).toBe(true);
});
