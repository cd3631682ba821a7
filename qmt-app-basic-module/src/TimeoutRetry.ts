import { BugsnagHelper } from './BugsnagHelper';

/** Milliseconds before another attempt. */
const PAUSE = 3500;

export const TimeoutRetry = {
  /**
   * Sends a request, and repeats it after a pause if it fails without a reason, as on a bad network. The callback gets
   * the answer, or nothing if all attempts fail.
   */
  async handleRetry<Answer>(
    start: () => Promise<Answer>,
    callback: (answer?: Answer) => void,
    furtherAttempts?: number,
  ) {
    for (let left = furtherAttempts || 2; left >= 0; left--) {
      const request = start();
      if (typeof request?.then !== 'function')
        return BugsnagHelper.notify(new Error('传入的Promise不规范！'));
      try {
        return callback(await request);
      } catch (reason) {
        if (reason) break;
        await new Promise(resolve => setTimeout(resolve, PAUSE));
      }
    }
    callback();
  },
};
