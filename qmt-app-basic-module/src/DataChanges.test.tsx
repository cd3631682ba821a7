import { act, render } from '@testing-library/react-native';
import { DataChanges, FollowChanges, SceneVisible } from './DataChanges';

test('a visible page renews itself at once, a hidden page when it is visible again', () => {
  jest.useFakeTimers();
  const renew = jest.fn();
  const page = (isVisible: boolean) => (
    <SceneVisible.Provider value={isVisible}>
      <FollowChanges renew={renew} />
    </SceneVisible.Provider>
  );
  const happen = () =>
    act(() => {
      DataChanges.refreshSoon();
      DataChanges.refreshSoon();
      jest.runAllTimers();
    });
  happen();
  const screen = render(page(true));
  expect(renew).toHaveBeenCalledTimes(0);
  happen();
  expect(renew).toHaveBeenCalledTimes(1);

  screen.rerender(page(false));
  happen();
  happen();
  expect(renew).toHaveBeenCalledTimes(1);
  screen.rerender(page(true));
  expect(renew).toHaveBeenCalledTimes(2);
  screen.rerender(page(false));
  screen.rerender(page(true));
  expect(renew).toHaveBeenCalledTimes(2);

  // The user leaves the page between the change and the refresh.
  DataChanges.refreshSoon();
  screen.rerender(page(false));
  act(() => void jest.runAllTimers());
  screen.rerender(page(true));
  expect(renew).toHaveBeenCalledTimes(3);
});

test('a failed read is repeated soon, and less often if it keeps failing', () => {
  jest.useFakeTimers();
  const renewals: number[] = [];
  const begin = Date.now();
  const renew = () => {
    renewals.push(Math.round((Date.now() - begin) / 1000));
    if (renewals.length < 8) DataChanges.retryLater();
  };
  render(<FollowChanges renew={renew} />);
  DataChanges.retryLater();
  DataChanges.retryLater();
  act(() => void jest.advanceTimersByTime(600_000));
  expect(renewals).toEqual([3, 6, 9, 12, 18, 30, 54, 78]);
});
