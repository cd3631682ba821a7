import type { Service } from '../../Service';
import { Scramble } from './Scramble';
import { SourceOrder } from './SourceOrder';
import { SourceOrderBidding } from './SourceOrderBidding';

export const sourceServices: Record<string, Service> = {
  'Bill/Scramble': Scramble,
  'Bill/SourceOrder': SourceOrder,
  'Bill/SourceOrderBidding': SourceOrderBidding,
};
