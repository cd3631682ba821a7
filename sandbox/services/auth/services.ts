/*
 * Collects the services of this folder under the names they are registered by.
 */
import type { Service } from '../../Service';
import { Enterprise } from './Enterprise';
import { OcrService } from './OcrService';

export const authServices: Record<string, Service> = {
  'Auth/Enterprise': Enterprise,
  'Bill/OcrService': OcrService,
};
