import type { Service } from '../../Service';

export const sourceServices: Record<string, Service> = {};
