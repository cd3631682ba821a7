import type { Service } from '../../Service';
import { AgreementInfoService } from './AgreementInfoService';
import { BillReview } from './BillReview';
import { CarrierOrder } from './CarrierOrder';
import { Scramble } from './Scramble';

export const carrierServices: Record<string, Service> = {
  'Bill/AgreementInfoService': AgreementInfoService,
  'Bill/BillReview': BillReview,
  'Bill/CarrierOrder': CarrierOrder,
  'Bill/Scramble': Scramble,
};
