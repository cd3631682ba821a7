import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Image, StyleSheet } from 'react-native';
import { ZoomableImage } from './ZoomableImage';

const area = { width: 400, height: 800 };
let time = 0;

/** Two fingers side by side, `spread` apart, around a place as seen from the middle of the screen. */
function fingers(x: number, y: number, spread: number) {
  const touches = [-spread / 2, spread / 2].map(side => ({
    pageX: Dimensions.get('window').width / 2 + x + side,
    pageY: area.height / 2 + y,
  }));
  const touchHistory = { touchBank: [], numberActiveTouches: 2, mostRecentTimeStamp: ++time };
  return { nativeEvent: { touches }, touchHistory };
}

test('an enlarged picture stays between the fingers, also when one is put back, and never leaves the screen', async () => {
  render(<ZoomableImage uri="https://localhost/licence.jpg" onTap={() => {}} onError={() => {}} />);
  const viewer = screen.getByLabelText('关闭大图');
  const picture = screen.UNSAFE_getByType(Image);
  fireEvent(viewer, 'layout', { nativeEvent: { layout: area } });
  // It fills the width of the screen, and a quarter of its height.
  await act(async () =>
    fireEvent(picture, 'load', { nativeEvent: { source: { width: 2000, height: 1000 } } }),
  );
  const transform = () => {
    const [{ translateX }, { translateY }, { scale }] = StyleSheet.flatten(picture.props.style).transform;
    return [translateX, translateY, scale];
  };

  fireEvent(viewer, 'responderStart', fingers(150, -80, 20));
  fireEvent(viewer, 'responderMove', fingers(150, -80, 60));
  expect(transform()).toEqual([-300, 160, 3]);
  fireEvent(viewer, 'responderStart', fingers(150, -80, 30));
  fireEvent(viewer, 'responderMove', fingers(150, -80, 30));
  expect(transform()).toEqual([-300, 160, 3]);
  fireEvent(viewer, 'responderMove', fingers(-9000, -9000, 30));
  expect(transform()).toEqual([-400, -200, 3]);
});
