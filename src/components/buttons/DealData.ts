/**
 * What an action of a store gives to the button that was pressed: how to start the request, and what to do
 * with its answer. An action that refuses its inputs gives nothing.
 */
export interface DealData<T = unknown> {
  requestPromise: () => Promise<T> | null;
  dealResponse(result: T): void | Promise<void>;
  /**
   * For money: after an attempt that failed, the next one first asks the server here whether that one was carried out
   * after all. What is found is handled as the answer, and nothing is sent; null or nothing lets the request start.
   */
  lookUp?: () => Promise<T | null | undefined>;
}
