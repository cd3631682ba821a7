import type { Service } from '../../Service';
import { ContactAddress, ContactPerson, ContactUnit } from './addressBook';
import { Category, Goods, GoodUnitInType, Projects } from './goods';
import { Scramble } from './Scramble';
import { SourceOrder } from './SourceOrder';
import { SourceOrderBidding } from './SourceOrderBidding';

export const sourceServices: Record<string, Service> = {
  'Auth/Category': Category,
  'Auth/ContactAddress': ContactAddress,
  'Auth/ContactPerson': ContactPerson,
  'Auth/ContactUnit': ContactUnit,
  'Auth/GoodUnitInType': GoodUnitInType,
  'Auth/Goods': Goods,
  'Auth/Projects': Projects,
  'Bill/Scramble': Scramble,
  'Bill/SourceOrder': SourceOrder,
  'Bill/SourceOrderBidding': SourceOrderBidding,
};
