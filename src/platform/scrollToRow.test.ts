import { type ScrollView, TextInput } from 'react-native';
import { keepFieldInView } from './scrollToRow';

test.each([
  ['comes into view when the keyboard opens', 300, undefined, 1],
  ['comes into view when the user types a new line', 20, 20, 1],
  ['stays hidden when another one grows after the user has scrolled away', 300, 20, 0],
])('the focused field %s', (_, hidden, grown, scrolls) => {
  const boxAt = (bottom: number) => ({ getBoundingClientRect: () => ({ bottom }) });
  const frame = { ...boxAt(400), scrollTop: 0, contains: () => true };
  const scroll = { getNativeScrollRef: () => frame, scrollTo: jest.fn() };
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(boxAt(400 + hidden) as never);
  keepFieldInView(scroll as unknown as ScrollView, grown);
  expect(scroll.scrollTo).toHaveBeenCalledTimes(scrolls);
});
