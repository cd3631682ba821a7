import type { Service } from '../../Service';

export const carrierServices: Record<string, Service> = {};
