import { Toast } from '../../platform/Toast';

/** Every account request carries it: an enterprise asks, not a driver. */
export const isDriver = '2';

/** Shows the first fault and answers whether there was one. */
export function refuse(...checks: [isFault: boolean, text: string][]) {
  const fault = checks.find(([isFault]) => isFault);
  if (fault) Toast.fail(fault[1]);
  return !!fault;
}
