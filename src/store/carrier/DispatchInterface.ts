import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import type { DispatchAnswer, DispatchInput } from '../../api/bill/Dispatch';
import type { DispatchedOrder, DispatchForm } from './dispatchForm';

/** What differs between the ways to send a truck: for a goods source, for a carrier order, for one in trouble. */
export interface DispatchInterface {
  getDetail(): Promise<DispatchedOrder>;
  /** Answers the function that sends the truck. */
  assginTurck(body: DispatchInput): () => Promise<DispatchAnswer>;
  /** Tells whether the form may be sent, and says why not. */
  filterData(form: DispatchForm): boolean;
  /** The trucks that were sent already, the newest first. */
  getWaybills(): Promise<{ items: ConsignmentRow[] }>;
  /** Closes the form when the truck has left, where that does not lead to the scene below. */
  leave?(): void;
}
