/*
 * Gathers the service objects in one table, where a key such as 'Auth/Goods' leads to an object
 * holding its handlers under get and post.
 */
import type { Service } from '../../Service';
import { ContactAddress, ContactPerson, ContactUnit } from './addressBook';
import { Enterprise, OurContactService, Staff } from './carriers';
import { Category, Goods, GoodUnitInType, Projects } from './goods';
import { Scramble } from './Scramble';
import { SourceOrder } from './SourceOrder';
import { SourceOrderBidding } from './SourceOrderBidding';

/**
 * The type accepts any string as a key, so the compiler does not notice a misspelt one.
 */
export const sourceServices: Record<string, Service> = {
  'Auth/Category': Category,
  'Auth/ContactAddress': ContactAddress,
  'Auth/ContactPerson': ContactPerson,
  'Auth/ContactUnit': ContactUnit,
  'Auth/Enterprise': Enterprise,
  'Auth/GoodUnitInType': GoodUnitInType,
  'Auth/Goods': Goods,
  'Auth/OurContactService': OurContactService,
  'Auth/Projects': Projects,
  'Auth/Staff': Staff,
  'Bill/Scramble': Scramble,
  'Bill/SourceOrder': SourceOrder,
  'Bill/SourceOrderBidding': SourceOrderBidding,
};
