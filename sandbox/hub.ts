/*
 * Accepts WebSocket connections that speak SignalR's JSON protocol and pushes the platform's
 * events over them. A client posts to the negotiate address, upgrades with its token, and counts
 * as connected once its first message has arrived. The map of sockets to tokens is the shared
 * state: the upgrade handler fills it, while the pings, the closing hook and platform.push read
 * it.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Platform } from './Platform';

const PATH = '/ws/hubs/app';
const PING_PERIOD = 10_000;

/** Every message of the SignalR protocol ends with this character. */
const END = '\u001e';
const Type = { invocation: 1, ping: 6, close: 7 };

const record = (content: object) => JSON.stringify(content) + END;

/**
 * Turns "Bearer abc" into "abc" and leaves a value without the prefix unchanged.
 */
const bearer = (header = '') => header.replace(/^Bearer /i, '');

/** The real-time connection: sends events as {method, data} to all apps with a valid token. */
export function serveHub(app: FastifyInstance, platform: Platform) {
  const sockets = new WebSocketServer({ noServer: true });
  const connected = new Map<WebSocket, string>();

  app.post(`${PATH}/negotiate`, async (request, reply) => {
    if (!platform.accountOf(bearer(request.headers.authorization))) return reply.code(401).send();
    const id = randomUUID();
    return {
      negotiateVersion: 1,
      connectionId: id,
      connectionToken: id,
      availableTransports: [{ transport: 'WebSockets', transferFormats: ['Text'] }],
    };
  });

  app.server.on('upgrade', (request, socket, head) => {
    // Without this, closing the browser could end the sandbox.
    socket.on('error', () => socket.destroy());
    const { pathname, searchParams } = new URL(request.url ?? '', 'http://sandbox');
    // Browsers cannot send headers with a WebSocket, so the token is in the address.
    const token = searchParams.get('access_token') ?? bearer(request.headers.authorization);
    if (pathname !== PATH || !platform.accountOf(token)) {
      return socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
    }
    sockets.handleUpgrade(request, socket, head, client => {
      client.on('close', () => connected.delete(client));
      // The first message is taken as the handshake, and an empty record is SignalR's answer for
      // success. The client joins the map only afterwards, so no event or ping can precede that
      // answer.
      client.once('message', () => {
        client.send(record({}));
        connected.set(client, token);
      });
    });
  });

  const say = (content: object) => {
    for (const client of connected.keys()) client.send(record(content));
  };
  const pings = setInterval(say, PING_PERIOD, { type: Type.ping });
  // Open WebSockets would keep the HTTP server from finishing its close, so they are ended before
  // it.
  app.addHook('preClose', async () => {
    clearInterval(pings);
    say({ type: Type.close, allowReconnect: true });
    for (const client of connected.keys()) client.terminate();
  });

  platform.push = (method, data, to) => {
    // Looks up the token again for each event, so a socket whose token no longer has an account
    // stays open but gets nothing. The result counts sockets: one account on two devices gives 2.
    const told = [...connected].filter(([, token]) => {
      const account = platform.accountOf(token);
      return account && (!to || account === to);
    });
    const event = record({ type: Type.invocation, target: 'receiveEvent', arguments: [{ method, data }] });
    for (const [client] of told) client.send(event);
    return told.length;
  };
}
