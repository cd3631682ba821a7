import type { Service } from '../../Service';
import { Enterprise } from './Enterprise';

export const authServices: Record<string, Service> = {
  'Auth/Enterprise': Enterprise,
};
