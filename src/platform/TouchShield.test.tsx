import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, Dimensions, type GestureResponderEvent, StyleSheet } from 'react-native';
import { onBackKey } from './BackKey';
import { noteTouch, TouchShield } from './TouchShield';

/**
 * Touches the app at (200, 700), opens a page after `wait` ms, and answers whether the page ignores a tap at (x, y).
 */
function isHeldBack(wait: number, x: number, y: number) {
  jest.useFakeTimers();
  noteTouch({ nativeEvent: { pageX: 200, pageY: 700 } } as GestureResponderEvent);
  act(() => jest.advanceTimersByTime(wait));
  render(<TouchShield page="old" />);
  screen.rerender(<TouchShield page="new" />);
  jest.useRealTimers();
  const {
    marginLeft = -375,
    top,
    width = 750,
    height = 1334,
  } = StyleSheet.flatten(screen.getByTestId('shield').props.style);
  const left = marginLeft + Dimensions.get('window').width / 2;
  return x >= left && x <= left + width && y >= top && y <= top + height;
}

test.each`
  wait    | tap                    | x      | y      | held
  ${50}   | ${'at the same place'} | ${210} | ${690} | ${true}
  ${50}   | ${'at another place'}  | ${200} | ${640} | ${false}
  ${2000} | ${'at another place'}  | ${200} | ${640} | ${true}
`('a page that opens after $wait ms ignores a tap $tap: $held', ({ wait, x, y, held }) => {
  expect(isHeldBack(wait, x, y)).toBe(held);
});

test('the pause ends in time for a finger that taps on', () => {
  jest.useFakeTimers();
  render(<TouchShield page="old" />);
  screen.rerender(<TouchShield page="new" />);
  for (let tap = 0; tap < 3; tap++) {
    fireEvent(screen.getByTestId('shield'), 'startShouldSetResponder');
    act(() => jest.advanceTimersByTime(100));
  }
  expect(screen.queryByTestId('shield')).toBeNull();
  jest.useRealTimers();
});

test('after the back key has closed a dialog, the first tap counts', () => {
  const listen = jest.spyOn(BackHandler, 'addEventListener');
  onBackKey(() => true);
  render(<TouchShield page="dialog" />);
  noteTouch({ nativeEvent: { pageX: 200, pageY: 700 } } as GestureResponderEvent);
  listen.mock.lastCall?.[1]({} as never);
  screen.rerender(<TouchShield page="page" />);
  expect(screen.queryByTestId('shield')).toBeNull();
});
