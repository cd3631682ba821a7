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

/** Runs `begin`, then one minute of the app's time. */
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

test('after several logins, only the last token has a connection, and each event arrives once', async () => {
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

test('connects again after a restart of the server', async () => {
  // The new server gets another port, as the old one may be taken. So the app connects through this proxy.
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

test('waits for the network and then connects', async () => {
  NetWorkStore.updateConnectStatus(false);
  await minuteAfter(() => connect(login(SHIPPER)));
  expect(connections(SHIPPER)).toBe(0);
  NetWorkStore.updateConnectStatus(true);
  await until(() => connections(SHIPPER) === 1);
});

test('tries an invalid token only once, and connects after the next login', async () => {
  const offered = jest.spyOn(sandbox.platform, 'accountOf');
  await minuteAfter(() => connect('dead'));
  expect(offered.mock.calls).toEqual([['dead']]);
  connect(login(SHIPPER));
  await until(() => connections(SHIPPER) === 1);
});

test('keeps messages until there is a handler', async () => {
  jest.resetModules();
  const early = (require('./Hub') as typeof import('./Hub')).Hub;
  early.connect({ url: `${sandbox.url}/ws/hubs/app`, token: login(SHIPPER) });
  await until(() => connections(SHIPPER) === 1);
  connect(login(SHIPPER));
  await until(() => connections(SHIPPER) === 2);
  sandbox.platform.push('Pay');
  // When the second connection has the message, `early` has it too.
  await until(() => heard.length === 1);
  early.onMessage(hear);
  await until(() => heard.length === 2);
  early.stop();
});
