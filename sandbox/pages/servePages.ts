import type { FastifyInstance } from 'fastify';
import type { Platform } from '../Platform';
import { toNumber } from '../world/decimals';
import { notFound, Refusal } from '../world/Refusal';
import { bankPage } from './bank';
import { helpPage } from './help';

const HTML = 'text/html; charset=utf-8';

/** The web pages that the platform and its bank host, on an origin of their own. */
export function servePages(app: FastifyInstance, platform: Platform) {
  app.get<{ Querystring: { TypeId?: string } }>('/help', (request, reply) =>
    reply.type(HTML).send(helpPage(request.query.TypeId)),
  );

  app.get<{ Params: { id: string } }>('/bank/:id', (request, reply) => {
    const visit = platform.bankVisits.get(request.params.id);
    return visit ? reply.type(HTML).send(bankPage(visit)) : reply.code(404).send();
  });
  app.post<{ Params: { id: string }; Body: { money: string } }>('/bank/:id', request => {
    const { id } = request.params;
    try {
      const visit = platform.bankVisits.get(id);
      if (!visit?.run) throw notFound();
      visit.run(toNumber(request.body.money));
      platform.bankVisits.delete(id);
      return {};
    } catch (error) {
      if (error instanceof Refusal) return { message: error.message };
      throw error;
    }
  });
}
