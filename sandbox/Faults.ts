import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';

/** How the next answers to a path go wrong. */
export interface Fault {
  /** The end of the path, "Login/PostLogin" for example. */
  path: string;
  /** How many answers; 1 when not given. */
  times?: number;
  /** Milliseconds before anything is answered. Alone, it only makes a good answer late. */
  delay?: number;
  status?: number;
  /** A text goes out as it stands, anything else as JSON; with a status and no body the answer is empty. */
  body?: unknown;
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

export class Faults {
  private faults: (Fault & { times: number })[] = [];

  add(fault: Fault) {
    this.faults.push({ times: 1, ...fault });
  }

  clear() {
    this.faults = [];
  }

  /** Spoils the answer if a fault waits for this path. */
  async apply(request: FastifyRequest, reply: FastifyReply) {
    const path = request.url.split('?')[0];
    const fault = this.faults.find(each => path.endsWith(each.path));
    if (!fault) return;
    fault.times--;
    if (fault.times <= 0) this.faults.splice(this.faults.indexOf(fault), 1);

    const { delay, status, body, cut } = fault;
    if (delay) await wait(delay);
    if (cut) {
      reply.hijack();
      request.raw.socket.destroy();
    } else if (status !== undefined || body !== undefined) {
      // Written past the framework, which refuses a status such as 998.
      reply.hijack();
      reply.raw.writeHead(status ?? 200, {
        ...reply.getHeaders(),
        'content-type': 'application/json',
      } as never);
      reply.raw.end(typeof body === 'string' ? body : JSON.stringify(body));
    }
  }
}
