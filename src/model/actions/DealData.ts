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
   * For what is the same whoever has done it, as a new password or a bound card: after an attempt of which nobody knows
   * the end, the next one first asks the server here whether all stands there as it was sent. What is found is handled as
   * the answer, and nothing is sent; null or nothing lets the request start. What a colleague may have made just as well
   * proves nothing: `seen` of the button asks about it.
   */
  lookUp?: () => Promise<T | null | undefined>;
}
