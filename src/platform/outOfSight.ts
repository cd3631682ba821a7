import type { ViewStyle } from 'react-native';

/** Takes a view away from eyes, fingers and keyboard; it keeps its state and its scroll position. */
export const outOfSight: ViewStyle = { display: 'none' };
