import { BugsnagHelper } from './BugsnagHelper';

/** Milliseconds before another attempt. */
const PAUSE = 3500;

export const TimeoutRetry = {
  /**
   * Starts a request, and again after a pause while it fails without a reason. The callback gets the answer, or nothing
   * where there is none.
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
