import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';

/**
 * How the next answers to a path go wrong. What is sent to `POST /sandbox/fault` plays, with SubmitConsignmentPay for
 * example as the path:
 *
 * - a change that was made, whose answer comes late: {path, isDone: true, delay: 7000}
 * - a change that was made, whose answer is lost: {path, isDone: true, cut: true}
 * - a change that is made late: {path, delay: 7000}
 * - a request that never arrives: {path, cut: true}
 * - a refusal: {path, body: {success: false, error: {message: "账户余额不足"}}}
 * - a broken answer: {path, body: "<html>"}, or with isDone, when the change was made all the same
 * - a server that fails: {path, status: 500}
 * - records that lack some of their fields: {path, nulls: ["containerList", "carryCapacity"], times: 100}
 *
 * Settings that the platform does not name are played by `POST /sandbox/settings`: {logistics: {PaymentMethod: null}}.
 */
export interface Fault {
  /** The end of the path, "Login/PostLogin" for example, or of the whole address: "Key=CarLoadUpper". */
  path: string;
  /** How many answers; 1 when not given. */
  times?: number;
  /** The request is carried out first, so that only its answer goes wrong. */
  isDone?: boolean;
  /** Milliseconds before anything is answered, unless `POST /sandbox/letThrough` ends them. Alone, it only makes a good answer late. */
  delay?: number;
  status?: number;
  /** A text goes out as it stands, anything else as JSON; with a status and no body the answer is empty. */
  body?: unknown;
  /** The names of fields that are null wherever the answer has them. */
  nulls?: string[];
  /** Cuts the connection instead of answering. */
  cut?: boolean;
}

export interface SeenRequest {
  method: string;
  path: string;
  query: unknown;
  headers: Record<string, unknown>;
  body: unknown;
}

/** Ends the line behind the head of an answer: without a word, the browser would send the request again by itself. */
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

  /** Ends the delays at a path, or all of them; those that have not begun too. */
  letThrough(path = '') {
    for (const [fault, delay] of this.delays) if (fault.path.endsWith(path)) delay.abort();
  }

  private wait(fault: Fault) {
    const signal = this.delays.get(fault)?.signal;
    return fault.delay && wait(fault.delay, undefined, { signal }).catch(() => {});
  }

  /** Spoils the answer if a fault waits for this path. */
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
      // Written past the framework, which refuses a status such as 998.
      reply.hijack();
      reply.raw.writeHead(status ?? 200, {
        ...reply.getHeaders(),
        'content-type': 'application/json',
      } as never);
      reply.raw.end(textOf(body));
    }
  }

  /** Spoils the answer to a request that was carried out. */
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
