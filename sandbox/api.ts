import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Platform } from './Platform';
import { type Call, Forbidden, InvalidFields, Refusal, Unauthorized } from './Service';
import { openEndpoints, services } from './services';
import { withTexts } from './Texts';

export const tokenOf = (request: FastifyRequest) =>
  request.headers.authorization?.replace(/^Bearer\s*/i, '') ?? '';

const refused = (message: string, validationErrors?: unknown[]) => ({
  success: false,
  result: null,
  error: { message, validationErrors },
});

function answerError(error: Error, reply: FastifyReply) {
  if (error instanceof Refusal) return reply.send(refused(error.message));
  if (error instanceof Unauthorized) return reply.code(401).send(refused('登录已失效，请重新登录'));
  if (error instanceof Forbidden) return reply.code(403).send(refused(error.message));
  if (error instanceof InvalidFields) {
    const faults = Object.entries(error.fields).map(([name, text]) => ({
      MemberNames: [name],
      ErrorMessage: text,
    }));
    return reply.code(400).send(refused(error.message, faults));
  }
  console.error(error);
  return reply.code(500).send(refused('服务器内部错误'));
}

/** Serves every endpoint of every service below /api/services/, each answer in the same envelope. */
export async function serveApi(app: FastifyInstance, platform: Platform) {
  for (const [name, { get = {}, post = {} }] of Object.entries(services)) {
    for (const [method, endpoints] of Object.entries({ GET: get, POST: post })) {
      for (const [endpoint, answer] of Object.entries(endpoints)) {
        const isOpen = openEndpoints.has(`${name}/${endpoint}`);
        app.route({
          method,
          url: `/api/services/${name}/${endpoint}`,
          exposeHeadRoute: false,
          async handler(request) {
            const token = tokenOf(request);
            const call: Call<unknown> = {
              platform,
              token,
              input: request.body ?? request.query,
              get account() {
                const account = platform.accountOf(token);
                if (!account) throw new Unauthorized();
                return account;
              },
            };
            if (!isOpen) void call.account;
            const result = (await answer(call)) ?? true;
            return { success: true, result: withTexts(result), error: null };
          },
          errorHandler: (error, _request, reply) => answerError(error, reply),
        });
      }
    }
  }
}
