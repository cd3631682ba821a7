import { act, render, screen } from '@testing-library/react-native';
import { type GestureResponderEvent, StyleSheet } from 'react-native';
import { noteTouch, TouchShield } from './TouchShield';

/** Presses a button at 200, 700; after a while something else opens, and is tapped. */
function isHeldBack(wait: number, x: number, y: number) {
  jest.useFakeTimers();
  noteTouch({ nativeEvent: { pageX: 200, pageY: 700 } } as GestureResponderEvent);
  act(() => jest.advanceTimersByTime(wait));
  render(<TouchShield onSecondTap={() => {}} />);
  jest.useRealTimers();
  const {
    left,
    top,
    width = 375,
    height = 812,
  } = StyleSheet.flatten(screen.getByTestId('shield').props.style);
  return x >= left && x <= left + width && y >= top && y <= top + height;
}

test.each`
  opens         | wait    | tap                    | x      | y      | held
  ${'at once'}  | ${50}   | ${'at the same place'} | ${210} | ${690} | ${true}
  ${'at once'}  | ${50}   | ${'on another key'}    | ${200} | ${640} | ${false}
  ${'too late'} | ${2000} | ${'on another key'}    | ${200} | ${640} | ${true}
`('a tap $tap of a page that opens $opens is held back: $held', ({ wait, x, y, held }) => {
  expect(isHeldBack(wait, x, y)).toBe(held);
});
