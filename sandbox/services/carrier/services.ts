import type { Service } from '../../Service';
import { AgreementInfoService } from './AgreementInfoService';
import { BillReview } from './BillReview';
import { CarrierOrder } from './CarrierOrder';
import { Car, Driver } from './fleet';
import { Scramble } from './Scramble';

export const carrierServices: Record<string, Service> = {
  'Bill/AgreementInfoService': AgreementInfoService,
  'Auth/Car': Car,
  'Auth/Driver': Driver,
  'Bill/BillReview': BillReview,
  'Bill/CarrierOrder': CarrierOrder,
  'Bill/Scramble': Scramble,
};
