import type { ViewStyle } from 'react-native';

/** A browser forgets the scroll position of a view that has no place. */
export const outOfSight = { visibility: 'hidden' } as ViewStyle;
