import type { ScrollView, View } from 'react-native';

const ABOVE = 60;

/** Brings a part of a scrolling page into view. On phones only its scroll view can do so. */
export function scrollToRow(row: View, scroll?: ScrollView | null, content?: View | null) {
  if (scroll && content)
    row.measureLayout(content, (_left, top) => scroll.scrollTo({ y: Math.max(0, top - ABOVE) }));
}
