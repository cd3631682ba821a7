import type { ViewStyle } from 'react-native';

/**
 * Hides a view. It keeps its state and its scroll position. Not `display: none`: phones lay out nothing inside, so the
 * new rows of a list would have no height, and it would load all its pages to fill the screen. Beside the screen, as a
 * touch on the clock of an iPhone scrolls to the top only if there is one list on it.
 */
export const hidden: ViewStyle = { opacity: 0, transform: [{ translateX: 10_000 }] };
