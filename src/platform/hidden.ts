import type { ViewStyle } from 'react-native';

/**
 * Hides a view. It keeps its state and its scroll position. Not `display: none`: phones lay out nothing inside, so the
 * new rows of a list would have no height, and it would load all its pages to fill the screen.
 */
export const hidden: ViewStyle = { opacity: 0, pointerEvents: 'none' };
