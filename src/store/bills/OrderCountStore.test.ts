import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { startSandbox } from '../../../sandbox/server';
import { serviceConfig } from '../../api/ServiceConfig';
import { AccountSession } from '../../model/AccountSession';
import { OrderCountStore } from './OrderCountStore';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
beforeAll(async () => {
  sandbox = await startSandbox({ port: 0 });
  serviceConfig.serviceURL = sandbox.url;
});
afterAll(() => sandbox.close());

const settle = (ms = 200) => new Promise(resolve => setTimeout(resolve, ms));
const shown = () =>
  [
    OrderCountStore.exceptionDataList,
    OrderCountStore.returnOrderList,
    OrderCountStore.waybillDataList,
  ].flatMap(tiles => tiles.map(({ Count }) => Count));
const isUnknown = () => shown().every(count => count === undefined);
const slowly = (path: string) =>
  fetch(`${sandbox.url}/sandbox/fault`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ path, delay: 400 }),
  });

test('no number of other days or of another user is ever shown', async () => {
  ApiTokenService.setToken(sandbox.platform.login(sandbox.platform.accountNamed('13800000003')!));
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
