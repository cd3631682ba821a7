/**
 * What an action of a store gives to the button that was pressed: how to start the request, and what to do
 * with its answer. An action that refuses its inputs gives nothing.
 */
export interface DealData<T = unknown> {
  requestPromise: () => Promise<T> | null;
  /** What must be noted and said, wherever the user is by then. */
  dealResponse(result: T): void | Promise<void>;
  /**
   * Where the answer leads: closes the form, opens what comes next. It runs in the scene in which was pressed, at once or
   * when the user is back there, and never once that is gone.
   */
  leadOn?(result: T): void;
  /**
   * For what must not be done twice: after an attempt of which nobody knows the end, the next one first asks the server
   * here whether that one was carried out. What is found is handled as the answer, and nothing is sent; null or nothing
   * lets the request start.
   */
  lookUp?: () => Promise<T | null | undefined>;
}
