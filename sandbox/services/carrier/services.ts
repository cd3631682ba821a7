/*
 * Maps each route for carriers to its handlers. 'Auth/Car' and 'Auth/Driver' are also keys of the
 * fleet map, with other handlers, so in one merged object the later entry would replace the
 * earlier one.
 */
import type { Service } from '../../Service';
import { AgreementInfoService } from './AgreementInfoService';
import { BillReview } from './BillReview';
import { CarrierOrder } from './CarrierOrder';
import { Car, Driver } from './fleet';
import { BankCard, OilCard, Pay, Wallet } from './payments';
import { Scramble } from './Scramble';

export const carrierServices: Record<string, Service> = {
  'Auth/Car': Car,
  'Auth/Driver': Driver,
  'Bill/AgreementInfoService': AgreementInfoService,
  'Bill/BankCard': BankCard,
  'Bill/BillReview': BillReview,
  'Bill/CarrierOrder': CarrierOrder,
  'Bill/OilCard': OilCard,
  'Bill/Pay': Pay,
  'Bill/Scramble': Scramble,
  'PayCenter/Wallet': Wallet,
};
