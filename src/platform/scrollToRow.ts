import { type ScrollView, TextInput, type View } from 'react-native';

const ABOVE = 60;
const BELOW = 16;

/** Brings a part of a scrolling page into view. On phones only its scroll view can do so. */
export function scrollToRow(row: View, scroll?: ScrollView | null, content?: View | null) {
  if (scroll && content)
    row.measureLayout(content, (_left, top) => scroll.scrollTo({ y: Math.max(0, top - ABOVE) }));
}

/** The keyboard makes a page lower: the field that has called it stays in view. */
export function keepFieldInView(scroll: ScrollView | null) {
  const frame = scroll?.getNativeScrollRef();
  const field = TextInput.State.currentlyFocusedInput();
  if (!frame || !field || !frame.contains(field)) return;
  const hidden = field.getBoundingClientRect().bottom + BELOW - frame.getBoundingClientRect().bottom;
  if (hidden > 0) scroll?.scrollTo({ y: frame.scrollTop + hidden });
}
