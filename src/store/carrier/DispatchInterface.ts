import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import type { DispatchAnswer, DispatchInput } from '../../api/bill/Dispatch';
import type { DispatchedOrder, DispatchForm } from './dispatchForm';

/**
 * The differences between the three ways to send a truck: for a goods source, for a carrier order, and to replace a
 * truck with a problem.
 */
export interface DispatchInterface {
  getDetail(): Promise<DispatchedOrder>;
  /** Answers a function that sends the request. */
  assginTurck(body: DispatchInput): () => Promise<DispatchAnswer>;
  /** Checks the form. If something is wrong, a toast says so. */
  filterData(form: DispatchForm): boolean;
  /** The trucks that were sent before, the newest first. */
  getWaybills(): Promise<{ items: ConsignmentRow[] }>;
  /** Closes the form after the truck was sent. By default, that goes back to the scene below. */
  leave?(): void;
}
