/*
 * Maps each bill route to the object with its handlers. The carrier map also has the key
 * 'Bill/CarrierOrder', with another service, so spreading both into one object would lose one of
 * them.
 */
import type { Service } from '../../Service';
import { Abnormal } from './Abnormal';
import { CarrierOrder } from './CarrierOrder';
import { Consignment } from './Consignment';
import { EvaluateService } from './EvaluateService';
import { Receipt } from './Receipt';

export const billsServices: Record<string, Service> = {
  'Bill/Abnormal': Abnormal,
  'Bill/CarrierOrder': CarrierOrder,
  'Bill/Consignment': Consignment,
  'Bill/EvaluateService': EvaluateService,
  'Bill/Receipt': Receipt,
};
