import type { ViewStyle } from 'react-native';

/** Hides a view. It keeps its state and its scroll position. */
export const hidden: ViewStyle = { display: 'none' };
