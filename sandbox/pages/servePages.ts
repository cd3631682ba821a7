/*
 * Connects the addresses of the web pages to the functions that build them. Help and map pages
 * need no account, while the track pages resolve a token to a caller and let the world's rules
 * decide what that caller may see. Bank pages depend on platform.bankVisits, where a visit stays
 * under its id until its input has been accepted.
 */
import dayjs from 'dayjs';
import type { FastifyInstance, FastifyReply } from 'fastify';
import type { Platform } from '../Platform';
import { notFound, Refusal } from '../world/Refusal';
import { type Caller, callerOf } from '../world/rights';
import { type Track, trackOf, trackOfCar } from '../world/track';
import { visibleWaybill } from '../world/waybill';
import { addressMapPage } from './addressMap';
import { bankPage } from './bank';
import { helpPage } from './help';
import { country, spotsOf } from './spots';
import { trackPage } from './track';

const HTML = 'text/html; charset=utf-8';

/** Serves the web pages of the platform and of the bank. They have another origin than the app, as in reality. */
export function servePages(app: FastifyInstance, platform: Platform) {
  app.get<{ Querystring: Parameters<typeof helpPage>[0] }>('/help', (request, reply) =>
    reply.type(HTML).send(helpPage(request.query)),
  );

  app.get('/baiduMap/Index.html', (_request, reply) => reply.type(HTML).send(addressMapPage()));
  app.get<{ Querystring: { text?: string } }>('/baiduMap/spots', ({ query: { text = '' } }) => spotsOf(text));
  app.get('/baiduMap/country', () => country);

  /** Users can only see the trucks of their own loads. */
  const showTrack = (reply: FastifyReply, token = '', find: (caller: Caller) => Track | undefined) => {
    // An unknown token ends here with 401, before any search for a truck.
    const account = platform.accountOf(token);
    if (!account) return reply.code(401).send();
    try {
      // The search runs inside this try block, so a refusal from the lookup of a waybill or car
      // also becomes a 404.
      const caller = callerOf(platform.enterprise(account.enterpriseId), account.mayPublish);
      return reply.type(HTML).send(trackPage(find(caller)));
    } catch (error) {
      if (error instanceof Refusal) return reply.code(404).send();
      throw error;
    }
  };
  app.get<{ Querystring: { token?: string; consignmentId?: string } }>(
    '/track',
    ({ query: { token, consignmentId = '' } }, reply) =>
      showTrack(reply, token, caller =>
        trackOf(platform.world, visibleWaybill(platform.world, caller, consignmentId)),
      ),
  );
  app.get<{ Querystring: { token?: string; plateNumber?: string; startTime?: string; endTime?: string } }>(
    '/Html/vehicleTrajectory',
    ({ query: { token, plateNumber = '', startTime = '', endTime = '' } }, reply) =>
      showTrack(reply, token, caller =>
        [startTime, endTime].every(time => dayjs(time).isValid())
          ? trackOfCar(platform.world, caller, plateNumber, startTime, endTime)
          : undefined,
      ),
  );

  // Shared by the GET route and the form POST, so both ways of opening a visit show the same page.
  const showBank = (id: string, reply: FastifyReply) => {
    const visit = platform.bankVisits.get(id);
    return visit ? reply.type(HTML).send(bankPage(visit)) : reply.code(404).send();
  };
  app.get<{ Params: { id: string } }>('/bank/:id', ({ params }, reply) => showBank(params.id, reply));
  const FORM = 'application/x-www-form-urlencoded';
  // Fastify has no parser for forms by default and would answer 415. This one leaves the body as a
  // string, which is how the POST route tells an opening form from the user's input, an object
  // parsed from JSON.
  app.addContentTypeParser(FORM, { parseAs: 'string' }, (_request, body, done) => done(null, body));
  /** A form opens the page. The page then sends the user's input as JSON to the same address. */
  app.post<{ Params: { id: string }; Body: string | Record<string, string> }>(
    '/bank/:id',
    (request, reply) => {
      const { id } = request.params;
      if (typeof request.body === 'string') return showBank(id, reply);
      try {
        const visit = platform.bankVisits.get(id);
        if (!visit?.run) throw notFound();
        visit.run(request.body);
        // Reached only if run did not throw, so after a refusal the user can correct the input and
        // submit again. Once it is deleted, the same id is refused as not found.
        platform.bankVisits.delete(id);
        return {};
      } catch (error) {
        // Sent with status 200, because the bank page reads the JSON and shows message in its
        // alert. An answer without a message counts as success there.
        if (error instanceof Refusal) return { message: error.message };
        throw error;
      }
    },
  );
}
