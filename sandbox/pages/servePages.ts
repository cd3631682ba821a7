import type { FastifyInstance } from 'fastify';
import type { Platform } from '../Platform';

/** The web pages that the platform hosts, on an origin of their own. */
export function servePages(_app: FastifyInstance, _platform: Platform) {}
