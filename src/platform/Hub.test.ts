import { once } from 'node:events';
import { type AddressInfo, createConnection, createServer } from 'node:net';
import { pipeline } from 'node:stream';
import { waitFor } from '@testing-library/react-native';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { settled } from '../../jest/playSandbox';
import { startSandbox } from '../../sandbox/server';
import { Hub, type HubMessage } from './Hub';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
let heard: HubMessage[];

const account = (phone: string) => sandbox.platform.accountNamed(phone)!;
const login = (phone: string) => sandbox.platform.login(account(phone));
const connect = (token: string, server = sandbox.url) => Hub.connect({ url: `${server}/ws/hubs/app`, token });
const until = (isTrue: () => boolean) => waitFor(() => expect(isTrue()).toBe(true));

/** Lets the app try for a minute. */
async function minuteAfter(begin: () => void) {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
  begin();
  for (let second = 0; second < 60; second++) {
    jest.advanceTimersByTime(1000);
    await settled();
  }
  jest.useRealTimers();
}

const SHIPPER = '13800000001';
const CARRIER = '13800000002';
const NOTHING_NEW = 'Auth.Car.GetCarDetail';
const hear = (message: HubMessage) => void (message.method !== NOTHING_NEW && heard.push(message));
const connections = (phone: string) => sandbox.platform.push(NOTHING_NEW, undefined, account(phone));

beforeEach(async () => {
  heard = [];
  Hub.onMessage(hear);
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
  // Another process may have the old server's port by then: the address that the app knows leads to the new one.
  const gate = createServer(client => {
    const server = createConnection(Number(new URL(sandbox.url).port), 'localhost');
    pipeline(client, server, client, () => {});
  }).unref();
  await once(gate.listen(0, 'localhost'), 'listening');
  connect(login(SHIPPER), `http://localhost:${(gate.address() as AddressInfo).port}`);
  await until(() => connections(SHIPPER) === 1);
  const { platform } = sandbox;
  await sandbox.close();
  sandbox = await startSandbox({ port: 0, platform });
  await until(() => connections(SHIPPER) === 1);
  platform.push('Pay');
  await until(() => heard.length > 0);
  expect(heard).toEqual([{ method: 'Pay' }]);
});

test('without a network the app waits, and connects as soon as it is back', async () => {
  NetWorkStore.updateConnectStatus(false);
  await minuteAfter(() => connect(login(SHIPPER)));
  expect(connections(SHIPPER)).toBe(0);
  NetWorkStore.updateConnectStatus(true);
  await until(() => connections(SHIPPER) === 1);
});

test('a dead token is offered once, and the next login connects', async () => {
  const offered = jest.spyOn(sandbox.platform, 'accountOf');
  await minuteAfter(() => connect('dead'));
  expect(offered.mock.calls).toEqual([['dead']]);
  connect(login(SHIPPER));
  await until(() => connections(SHIPPER) === 1);
});

test('what is said before anybody listens is kept until somebody does', async () => {
  jest.resetModules();
  const early = (require('./Hub') as typeof import('./Hub')).Hub;
  early.connect({ url: `${sandbox.url}/ws/hubs/app`, token: login(SHIPPER) });
  await until(() => connections(SHIPPER) === 1);
  connect(login(SHIPPER));
  await until(() => connections(SHIPPER) === 2);
  sandbox.platform.push('Pay');
  // It has come to both by the time the second one hears it.
  await until(() => heard.length === 1);
  early.onMessage(hear);
  await until(() => heard.length === 2);
  early.stop();
});
