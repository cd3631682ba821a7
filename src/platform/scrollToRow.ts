import { type ScrollView, TextInput, type View } from 'react-native';

const ABOVE = 60;
const BELOW = 16;

/** Scrolls a row of a page into view. */
export function scrollToRow(row: View, scroll?: ScrollView | null, content?: View | null) {
  if (scroll && content)
    row.measureLayout(content, (_left, top) => scroll.scrollTo({ y: Math.max(0, top - ABOVE) }));
}

/**
 * Scrolls the focused input field into view when the keyboard makes the page lower, or when the page has grown by this
 * much: then only if the field was in view before.
 */
export function keepFieldInView(scroll: ScrollView | null, grown = Number.POSITIVE_INFINITY) {
  const frame = scroll?.getNativeScrollRef();
  const field = TextInput.State.currentlyFocusedInput();
  if (!frame || !field || !frame.contains(field)) return;
  const hidden = field.getBoundingClientRect().bottom + BELOW - frame.getBoundingClientRect().bottom;
  if (hidden > 0 && hidden <= grown + BELOW) scroll?.scrollTo({ y: frame.scrollTop + hidden });
}
