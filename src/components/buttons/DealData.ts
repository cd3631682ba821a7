/**
 * What an action of a store gives to the button that was pressed: how to start the request, and what to do
 * with its answer. An action that refuses its inputs gives nothing.
 */
export interface DealData<T = unknown> {
  requestPromise: () => Promise<T> | null;
  dealResponse(result: T): void | Promise<void>;
}
