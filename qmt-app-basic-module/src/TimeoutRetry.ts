const PAUSE = 3500;

/** Repeats a request that failed without a reason, as one that ran out of time does. */
export class TimeoutRetry {
  /** The callback gets the result, or nothing once the request has failed for good. */
  static async handleRetry<T>(
    start: () => Promise<T> | null | undefined,
    callback: (result?: T) => void,
    retries = 0,
  ) {
    let result: T | undefined;
    for (let left = retries || 2; left >= 0; left--) {
      const request = start();
      if (!request) return;
      try {
        result = await request;
        break;
      } catch (reason) {
        if (reason) break;
        await new Promise(resolve => setTimeout(resolve, PAUSE));
      }
    }
    callback(result);
  }
}
