import type { Service } from '../../Service';
import { Consignment } from './Consignment';

export const billsServices: Record<string, Service> = {
  'Bill/Consignment': Consignment,
};
