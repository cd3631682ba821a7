import { fireEvent, render, screen } from '@testing-library/react-native';
import { SceneRouter } from 'qmt-app-basic-module/src/SceneRouter';
import { DialogLayers } from './DialogLayers';
import { NavigationBar } from './NavigationBar';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each<[between: string, pass: () => void, runs: number]>([
  ['at once', () => {}, 1],
  ['after the user is back from another scene', () => SceneRouter.closed++, 2],
  [
    'after a dialog has closed',
    () => {
      DialogLayers.put('filter', { content: null });
      DialogLayers.remove('filter');
    },
    2,
  ],
  [
    'after two seconds, though the clock was set back',
    () => {
      jest.advanceTimersByTime(2000);
      jest.setSystemTime(0);
    },
    2,
  ],
])('the right button, pressed again %s', (_, pass, runs) => {
  const run = jest.fn();
  render(<NavigationBar title="账单" rightTitle="筛选" onRight={run} />);
  fireEvent.press(screen.getByText('筛选'));
  pass();
  fireEvent.press(screen.getByText('筛选'));
  expect(run).toHaveBeenCalledTimes(runs);
});
