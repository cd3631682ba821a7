import type { FastifyError, FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import type { Platform } from './Platform';
import { type Call, Download, type Endpoint, InvalidFields, Refusal, Unauthorized } from './Service';
import { openEndpoints, services } from './services';
import { withTexts } from './Texts';
import { callerOf } from './world/rights';

/** Requests for pictures have no headers, so their addresses contain the token. */
const tokenOf = ({ headers, query }: FastifyRequest) =>
  headers.authorization?.replace(/^Bearer\s*/i, '') || (query as { token?: string }).token || '';

const refused = (message: string, validationErrors?: unknown[]) => ({
  success: false,
  result: null,
  error: { message, validationErrors },
});

function answerError(error: FastifyError, reply: FastifyReply) {
  if (error instanceof Refusal) return reply.send(refused(error.message));
  if (error instanceof Unauthorized) return reply.code(401).send(refused('登录已失效，请重新登录'));
  if (error instanceof InvalidFields) {
    const faults = Object.entries(error.fields).map(([name, text]) => ({
      MemberNames: [name],
      ErrorMessage: text,
    }));
    return reply.code(400).send(refused(error.message, faults));
  }
  if (error.statusCode && error.statusCode < 500)
    return reply
      .code(error.statusCode)
      .send(refused(error.statusCode === 413 ? '文件过大，请压缩后重新上传' : '请求格式错误'));
  console.error(error);
  return reply.code(500).send(refused('服务器内部错误'));
}

const sendFile = ({ content, type, name }: Download, reply: FastifyReply) =>
  reply
    .headers({
      'content-type': type,
      'content-disposition': `inline; filename="${name.replace(/[^\w.%-]/g, '_')}"`,
      'x-content-type-options': 'nosniff',
    })
    .send(content);

/** Serves all endpoints of all services at /api/services/. Every answer has the same envelope. */
export function serveApi(app: FastifyInstance, platform: Platform) {
  const serve = (method: string, path: string, answer: Endpoint) =>
    app.route({
      method,
      // The address of `PayArouse` has no prefix.
      url: path.startsWith('/') ? path : `/api/services/${path}`,
      exposeHeadRoute: false,
      async handler(request, reply) {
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
          world: platform.world,
          get caller() {
            const { enterpriseId, mayPublish, personName } = this.account;
            return callerOf(platform.enterprise(enterpriseId), mayPublish, personName);
          },
        };
        if (!openEndpoints.has(path)) void call.account;
        const result = await answer(call);
        if (result instanceof Download) return sendFile(result, reply);
        // Some changes use GET, so no answer may come from a cache.
        reply.header('cache-control', 'no-store');
        return { success: true, result: result === undefined ? true : withTexts(result), error: null };
      },
      errorHandler: (error, _request, reply) => answerError(error, reply),
    });

  for (const [name, { get = {}, post = {} }] of Object.entries(services)) {
    for (const [endpoint, answer] of Object.entries(get)) serve('GET', `${name}/${endpoint}`, answer);
    for (const [endpoint, answer] of Object.entries(post)) serve('POST', `${name}/${endpoint}`, answer);
  }
}
