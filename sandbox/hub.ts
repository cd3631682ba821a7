import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { type WebSocket, WebSocketServer } from 'ws';

const PATH = '/ws/hubs/app';
const PING_PERIOD = 10_000;

/** Every record of the hub's JSON protocol ends with this character. */
const END = '\u001e';
const MessageType = { invocation: 1, ping: 6, close: 7 };

const record = (content: object) => JSON.stringify(content) + END;

const bearer = (header = '') => header.replace(/^Bearer /i, '');

/** The real-time hub: says {method, data} to the apps that are connected with a living token. */
export class Hub {
  /** Connected apps by socket, each with the token it came with. */
  private readonly apps = new Map<WebSocket, string>();

  constructor(
    server: FastifyInstance,
    private readonly isAlive: (token: string) => boolean,
  ) {
    const sockets = new WebSocketServer({ noServer: true });

    server.post(`${PATH}/negotiate`, async (request: FastifyRequest, reply) => {
      if (!isAlive(bearer(request.headers.authorization))) return reply.code(401).send();
      const id = randomUUID();
      return {
        negotiateVersion: 1,
        connectionId: id,
        connectionToken: id,
        availableTransports: [{ transport: 'WebSockets', transferFormats: ['Text'] }],
      };
    });

    server.server.on('upgrade', (request, socket, head) => {
      const { pathname, searchParams } = new URL(request.url ?? '', 'http://sandbox');
      // A browser cannot send headers with a socket; there the token comes in the address.
      const token = searchParams.get('access_token') ?? bearer(request.headers.authorization);
      if (pathname !== PATH) return;
      if (!isAlive(token)) return socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
      sockets.handleUpgrade(request, socket, head, app => this.greet(app, token));
    });

    const pings = setInterval(() => this.send({ type: MessageType.ping }), PING_PERIOD);
    server.addHook('preClose', async () => {
      clearInterval(pings);
      this.send({ type: MessageType.close, allowReconnect: true });
      for (const app of this.apps.keys()) app.terminate();
    });
  }

  get tokens() {
    return [...this.apps.values()];
  }

  /** Answers how many apps were told; those whose token has died meanwhile hear nothing. */
  push(method: string, data?: unknown) {
    return this.send({ type: MessageType.invocation, target: 'receiveEvent', arguments: [{ method, data }] });
  }

  private greet(app: WebSocket, token: string) {
    app.once('message', handshake => {
      const { protocol } = JSON.parse(String(handshake).split(END)[0]);
      if (protocol !== 'json') return app.close(1002);
      app.send(record({}));
      this.apps.set(app, token);
    });
    app.on('close', () => this.apps.delete(app));
  }

  private send(content: object) {
    const alive = [...this.apps].filter(([, token]) => this.isAlive(token));
    for (const [app] of alive) app.send(record(content));
    return alive.length;
  }
}
