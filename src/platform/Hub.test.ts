import Fastify, { type FastifyInstance } from 'fastify';
import { NetWorkStore } from 'qmt-app-basic-module/src/NetWorkStore';
import { Hub as ServerHub } from '../../sandbox/hub';
import { Hub, type HubMessage } from './Hub';

const living = new Set<string>();
let offered: string[];
let server: FastifyInstance;
let hub: ServerHub;
let port = 0;
let heard: HubMessage[];

async function startServer() {
  server = Fastify({ forceCloseConnections: true });
  hub = new ServerHub(server, token => {
    offered.push(token);
    return living.has(token);
  });
  await server.listen({ port });
  port = (server.server.address() as { port: number }).port;
}

async function until(isTrue: () => boolean, limit = 5000) {
  for (const end = Date.now() + limit; !isTrue(); ) {
    if (Date.now() > end) throw new Error(`not reached: ${isTrue}`);
    await new Promise(resolve => setTimeout(resolve, 20));
  }
}

const connect = (token: string) => Hub.connect({ url: `http://localhost:${port}/ws/hubs/app`, token });

beforeEach(async () => {
  living.clear();
  living.add('A').add('B').add('C');
  heard = [];
  offered = [];
  Hub.onMessage(message => heard.push(message));
  await startServer();
});

afterEach(async () => {
  Hub.stop();
  await server.close();
});

const onlyConnection = (token: string) => until(() => hub.tokens.join() === token);

test('two logins in a row leave one connection, and each event arrives once', async () => {
  connect('A');
  await onlyConnection('A');
  connect('B');
  connect('C');
  await onlyConnection('C');

  hub.push('Pay');
  hub.push('Auth.NotifyUserOffline', { msg: '下线' });
  await until(() => heard.length >= 2);
  expect(heard).toEqual([{ method: 'Pay' }, { method: 'Auth.NotifyUserOffline', data: { msg: '下线' } }]);

  Hub.stop();
  await until(() => hub.tokens.length === 0);
});

test('a server that restarts finds the app again', async () => {
  connect('A');
  await onlyConnection('A');
  await server.close();
  await startServer();
  await onlyConnection('A');
  hub.push('Pay');
  await until(() => heard.length > 0);
  expect(heard).toEqual([{ method: 'Pay' }]);
});

test('without a network the app waits, and connects as soon as it is back', async () => {
  NetWorkStore.updateConnectStatus(false);
  connect('A');
  await new Promise(resolve => setTimeout(resolve, 300));
  expect(hub.tokens).toEqual([]);
  NetWorkStore.updateConnectStatus(true);
  await onlyConnection('A');
});

test('a dead token is offered once, and the next login connects', async () => {
  living.delete('A');
  connect('A');
  await until(() => offered.includes('A'));
  living.add('A');
  await new Promise(resolve => setTimeout(resolve, 1500));
  expect(offered).toEqual(['A']);
  connect('B');
  await onlyConnection('B');
});
