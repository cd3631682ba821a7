import { TimeoutRetry } from './TimeoutRetry';

beforeEach(() => jest.useFakeTimers());

test.each<[failures: unknown[], attempts: number, heard: string[]]>([
  [[], 1, ['answer']],
  [[undefined, ''], 3, ['answer']],
  [[undefined, null, 0, ''], 3, []],
  [[[]], 1, []],
])('after failures with %j, sends %s requests and calls back with %j', async (failures, attempts, heard) => {
  const start = jest.fn(async () => {
    if (failures.length) throw failures.shift();
    return 'answer';
  });
  const callback = jest.fn();
  TimeoutRetry.handleRetry(start, callback, 0);
  await jest.advanceTimersByTimeAsync(3 * 3500);
  expect(start).toHaveBeenCalledTimes(attempts);
  expect(callback.mock.calls).toEqual([heard]);
});
