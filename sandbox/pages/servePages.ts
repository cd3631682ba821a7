import type { FastifyInstance } from 'fastify';
import { helpPage } from './help';

const HTML = 'text/html; charset=utf-8';

/** The web pages that the platform hosts, on an origin of their own. */
export function servePages(app: FastifyInstance) {
  app.get<{ Querystring: { TypeId?: string } }>('/help', (request, reply) =>
    reply.type(HTML).send(helpPage(request.query.TypeId)),
  );
}
