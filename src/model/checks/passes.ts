import { Toast } from '../../platform/Toast';

/** What may be wrong, in the order in which it is told. */
export type Fault = [isFault: boolean, text: string];

/** Tells the first fault; answers whether there is none. */
export function passes(faults: Fault[], tell: (text: string) => void = Toast.fail) {
  const fault = faults.find(([isFault]) => isFault)?.[1];
  if (fault) tell(fault);
  return !fault;
}
