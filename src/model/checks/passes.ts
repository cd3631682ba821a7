import { Toast } from '../../platform/Toast';

/** A possible fault of a form, with its text for the user. */
export type Fault = [isFault: boolean, text: string];

/** Shows the first fault. Answers true if there is none. */
export function passes(faults: Fault[], tell: (text: string) => void = Toast.fail) {
  const fault = faults.find(([isFault]) => isFault)?.[1];
  if (fault) tell(fault);
  return !fault;
}
