import type { AddressInfo } from 'node:net';
import multipart, { type MultipartFile } from '@fastify/multipart';
import fastify, { type FastifyInstance } from 'fastify';
import { serveApi } from './api';
import { Faults, type SeenRequest } from './Faults';
import { serveHub } from './hub';
import { Platform } from './Platform';
import { returnPage } from './pages/bank';
import { servePapers } from './pages/papers';
import { servePages } from './pages/servePages';
import { wechatPage } from './pages/wechat';
import { UploadedFile } from './Service';
import { serveCommands } from './serveCommands';
import { serveWeb } from './serveWeb';
import { serveUpdates } from './updates';

const REQUESTS_KEPT = 500;

const addressOf = (app: FastifyInstance) => `http://localhost:${(app.server.address() as AddressInfo).port}`;

/**
 * The commands at /sandbox/ can change everything. So web pages from other addresses, open in the same browser, must
 * not use them.
 */
function guardCommands(app: FastifyInstance) {
  app.addHook('onRequest', async (request, reply) => {
    const { origin } = request.headers;
    const isForeign = origin && !/^https?:\/\/(localhost|127\.0\.0\.1)(:\d+)?$/.test(origin);
    // Checks the route, not the address, as an address can be written in several ways.
    if (isForeign && request.routeOptions.url?.startsWith('/sandbox/')) return reply.code(403).send();
  });
}

/** Also serves apps from other addresses, such as that of `npm run dev`. */
function allowOtherOrigins(app: FastifyInstance) {
  app.addHook('onRequest', async (request, reply) => {
    reply.headers({
      'access-control-allow-origin': '*',
      'access-control-allow-headers':
        'authorization, isapp, content-type, accept, x-requested-with, x-signalr-user-agent',
      'access-control-expose-headers': 'content-disposition',
      'access-control-max-age': '600',
    });
    if (request.method === 'OPTIONS') return reply.code(204).send();
  });
}

/** Reads JSON bodies, also those with the app's content type, and uploaded files. */
function readBodies(app: FastifyInstance) {
  const json = app.getDefaultJsonParser('error', 'error');
  app.addContentTypeParser('application/json-patch+json', { parseAs: 'string' }, json);
  app.register(multipart, {
    attachFieldsToBody: 'keyValues',
    async onFile(part: MultipartFile) {
      part.value = new UploadedFile(part.filename, part.mimetype, await part.toBuffer());
    },
  });
}

interface Options {
  /** 0 means any free port. The platform's web pages use the next port. */
  port: number;
  /** The folder of the browser build, served at the same address as the API. */
  webRoot?: string;
  /** The platform of a stopped sandbox, to continue with its data and logins. */
  platform?: Platform;
}

export async function startSandbox({ port, webRoot, platform = new Platform() }: Options) {
  const app = fastify({ forceCloseConnections: true, bodyLimit: 30 * 1024 * 1024 });
  const pages = fastify({ forceCloseConnections: true });
  const faults = new Faults();
  const seen: SeenRequest[] = [];

  readBodies(app);
  guardCommands(app);
  allowOtherOrigins(app);
  app.addHook('preHandler', async (request, reply) => {
    const path = request.url.split('?')[0];
    if (!path.startsWith('/api/')) return;
    seen.push({
      method: request.method,
      path,
      query: request.query,
      headers: request.headers,
      body: request.body,
    });
    if (seen.length > REQUESTS_KEPT) seen.shift();
    await faults.apply(request, reply);
  });

  app.addHook('onSend', (request, reply, payload) => faults.applyToAnswer(request, reply, payload));

  serveApi(app, platform);
  serveHub(app, platform);
  serveUpdates(app, platform);
  serveCommands(app, platform, faults, seen);
  servePages(pages, platform);
  // The browser build looks for these pages at its own address until it knows the platform's system configuration.
  servePages(app, platform);
  app.get('/wechat.html', (_request, reply) => reply.type('text/html; charset=utf-8').send(wechatPage()));
  app.get('/bank/return', (_request, reply) => reply.type('text/html; charset=utf-8').send(returnPage()));
  servePapers(app);
  if (webRoot) await serveWeb(app, webRoot);
  app.setNotFoundHandler((request, reply) => {
    if (webRoot && request.method === 'GET' && request.headers.accept?.includes('text/html')) {
      return reply.sendFile('index.html');
    }
    console.warn(`Not served: ${request.method} ${request.url.split('?')[0]}`);
    return reply.code(404).send();
  });

  const close = async () => {
    await Promise.all([app.close(), pages.close()]);
  };
  try {
    await pages.listen({ port: port && port + 1, host: 'localhost' });
    await app.listen({ port, host: 'localhost' });
  } catch (error) {
    await close();
    throw error;
  }
  platform.url = addressOf(app);
  platform.pagesUrl = addressOf(pages);
  return { url: platform.url, platform, close };
}
