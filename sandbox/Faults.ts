import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';

/**
 * A fault for the next requests to an endpoint, to test the app with a bad network or a broken server. Send it to
 * `POST /sandbox/fault`. Examples, all with path: "SubmitConsignmentPay":
 *
 * The server has paid, but the app does not learn it:
 * - The answer comes late: {path, isDone: true, delay: 7000}
 * - The answer is lost: {path, isDone: true, cut: true}
 * - The answer is broken: {path, isDone: true, body: "<html>"}
 *
 * The server has not paid:
 * - The request is lost: {path, cut: true}
 * - The server refuses: {path, body: {success: false, error: {message: "账户余额不足"}}}
 * - The server fails: {path, status: 500}
 *
 * Others:
 * - The server handles the request late: {path, delay: 7000}
 * - Fields of the answer are null: {path, nulls: ["containerList", "carryCapacity"], times: 100}
 *
 * To remove a setting of the platform, use `POST /sandbox/settings`, for example {logistics: {PaymentMethod: null}}.
 */
export interface Fault {
  /** The end of the path, such as "Login/PostLogin", or of the address with its query, such as "Key=CarLoadUpper". */
  path: string;
  /** The number of requests with this fault. The default is 1. */
  times?: number;
  /** If true, the server handles the request, and only its answer has the fault. */
  isDone?: boolean;
  /** Milliseconds to wait before the answer. `POST /sandbox/letThrough` ends the waiting. */
  delay?: number;
  status?: number;
  /**
   * Replaces the answer. A text is sent unchanged, everything else as JSON. With only a `status`, the answer is empty.
   */
  body?: unknown;
  /** The names of fields to set to null in the answer. */
  nulls?: string[];
  /** Closes the connection without an answer. */
  cut?: boolean;
}

export interface SeenRequest {
  method: string;
  path: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
}

/**
 * Closes the connection after the headers of the answer. Without headers, browsers send the request again by
 * themselves.
 */
function cutOff(reply: FastifyReply) {
  reply.hijack();
  reply.raw.writeHead(200, { ...reply.getHeaders(), 'content-length': 1 } as never);
  reply.raw.flushHeaders();
  reply.raw.socket?.destroySoon();
}

const without = (nulls: string[], answer: unknown) =>
  JSON.stringify(JSON.parse(String(answer), (name, value) => (nulls.includes(name) ? null : value)));

const textOf = (body: unknown) => (typeof body === 'string' ? body : JSON.stringify(body)) ?? '';

export class Faults {
  private faults: (Fault & { times: number })[] = [];
  private readonly late = new WeakMap<FastifyRequest, Fault>();
  private readonly delays = new Map<Fault, AbortController>();

  add(given: Fault) {
    const fault = { times: 1, ...given };
    this.faults.push(fault);
    this.delays.set(fault, new AbortController());
  }

  clear() {
    this.faults = [];
  }

  /** Ends the delays for a path, or all delays. Requests that come later do not wait either. */
  letThrough(path = '') {
    for (const [fault, delay] of this.delays) if (fault.path.endsWith(path)) delay.abort();
  }

  private wait(fault: Fault) {
    const signal = this.delays.get(fault)?.signal;
    return fault.delay && wait(fault.delay, undefined, { signal }).catch(() => {});
  }

  /** Called before the server handles a request. */
  async apply(request: FastifyRequest, reply: FastifyReply) {
    const { url } = request;
    const fault = this.faults.find(({ path }) => url.split('?')[0].endsWith(path) || url.endsWith(path));
    if (!fault) return;
    fault.times--;
    if (fault.times <= 0) this.faults.splice(this.faults.indexOf(fault), 1);

    const { isDone, status, body, nulls, cut } = fault;
    if (isDone || nulls) {
      this.late.set(request, fault);
      return;
    }
    await this.wait(fault);
    if (cut) cutOff(reply);
    else if (status !== undefined || body !== undefined) {
      // Written directly, as Fastify does not allow a status such as 998.
      reply.hijack();
      reply.raw.writeHead(status ?? 200, {
        ...reply.getHeaders(),
        'content-type': 'application/json',
      } as never);
      reply.raw.end(textOf(body));
    }
  }

  /** Called after the server has handled a request, for faults with `isDone` or `nulls`. */
  async applyToAnswer(request: FastifyRequest, reply: FastifyReply, payload: unknown) {
    const fault = this.late.get(request);
    if (!fault) return payload;
    const { status, body, nulls, cut } = fault;
    await this.wait(fault);
    if (cut) {
      cutOff(reply);
      return new Promise(() => {});
    }
    if (nulls) return without(nulls, payload);
    if (status) reply.code(status);
    return status || body !== undefined ? textOf(body) : payload;
  }
}
