/*
 * Maps the routes for managing a fleet to their handlers.
 */
import type { Service } from '../../Service';
import { Car } from './Car';
import { Driver } from './Driver';

export const fleetServices: Record<string, Service> = {
  'Auth/Car': Car,
  'Auth/Driver': Driver,
};
