import { act, render } from '@testing-library/react-native';
import { DataChanges, FollowChanges, InSight } from './DataChanges';

test('news is followed at once in sight, and once when a hidden page comes back', () => {
  jest.useFakeTimers();
  const renew = jest.fn();
  const page = (isInSight: boolean) => (
    <InSight.Provider value={isInSight}>
      <FollowChanges renew={renew} />
    </InSight.Provider>
  );
  const happen = () =>
    act(() => {
      DataChanges.announce();
      DataChanges.announce();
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
});
