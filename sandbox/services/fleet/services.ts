import type { Service } from '../../Service';

export const fleetServices: Record<string, Service> = {};
