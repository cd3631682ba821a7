import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { startSandbox } from '../../sandbox/server';
import { Hub, type HubMessage } from './Hub';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
let heard: HubMessage[];

const account = (phone: string) => sandbox.platform.accountNamed(phone)!;
const login = (phone: string) => sandbox.platform.login(account(phone));
const connect = (token: string) => Hub.connect({ url: `${sandbox.url}/ws/hubs/app`, token });

async function until(isTrue: () => boolean) {
  for (const end = Date.now() + 4000; !isTrue(); ) {
    if (Date.now() > end) throw new Error(`Never came true: ${isTrue}`);
    await new Promise(resolve => setTimeout(resolve, 20));
  }
}

const SHIPPER = '13800000001';
const CARRIER = '13800000002';
const NOTHING_NEW = 'Auth.Car.GetCarDetail';
const connections = (phone: string) => sandbox.platform.push(NOTHING_NEW, undefined, account(phone));

beforeEach(async () => {
  heard = [];
  Hub.onMessage(message => message.method !== NOTHING_NEW && heard.push(message));
  sandbox = await startSandbox({ port: 0 });
});

afterEach(async () => {
  Hub.stop();
  await sandbox.close();
});

test('logins in a row leave one connection with the last token, and each event arrives once', async () => {
  connect(login(SHIPPER));
  await until(() => connections(SHIPPER) === 1);
  connect(login(SHIPPER));
  connect(login(CARRIER));
  await until(() => connections(CARRIER) === 1 && connections(SHIPPER) === 0);

  sandbox.platform.push('Pay');
  sandbox.platform.push('Auth.NotifyUserOffline', { msg: '下线' });
  await until(() => heard.length >= 2);
  expect(heard).toEqual([{ method: 'Pay' }, { method: 'Auth.NotifyUserOffline', data: { msg: '下线' } }]);

  Hub.stop();
  await until(() => connections(CARRIER) === 0);
});

test('a server that restarts finds the app again', async () => {
  connect(login(SHIPPER));
  await until(() => connections(SHIPPER) === 1);
  const { platform, url } = sandbox;
  await sandbox.close();
  sandbox = await startSandbox({ port: Number(new URL(url).port), platform });
  await until(() => connections(SHIPPER) === 1);
  platform.push('Pay');
  await until(() => heard.length > 0);
  expect(heard).toEqual([{ method: 'Pay' }]);
});

test('without a network the app waits, and connects as soon as it is back', async () => {
  NetWorkStore.updateConnectStatus(false);
  connect(login(SHIPPER));
  await new Promise(resolve => setTimeout(resolve, 300));
  expect(connections(SHIPPER)).toBe(0);
  NetWorkStore.updateConnectStatus(true);
  await until(() => connections(SHIPPER) === 1);
});

test('a dead token is offered once, and the next login connects', async () => {
  const offered = jest.spyOn(sandbox.platform, 'accountOf');
  connect('dead');
  await until(() => offered.mock.calls.length > 0);
  await new Promise(resolve => setTimeout(resolve, 1500));
  expect(offered.mock.calls).toEqual([['dead']]);
  connect(login(SHIPPER));
  await until(() => connections(SHIPPER) === 1);
});

test('what is said before anybody listens is kept until somebody does', async () => {
  jest.resetModules();
  const early = (require('./Hub') as typeof import('./Hub')).Hub;
  early.connect({ url: `${sandbox.url}/ws/hubs/app`, token: login(SHIPPER) });
  await until(() => connections(SHIPPER) === 1);
  sandbox.platform.push('Pay');
  await new Promise(resolve => setTimeout(resolve, 100));
  early.onMessage(message => heard.push(message));
  expect(heard).toContainEqual({ method: 'Pay' });
  early.stop();
});
