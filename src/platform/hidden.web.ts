import type { ViewStyle } from 'react-native';

/** Not `display: none`, which loses the scroll position in browsers. */
export const hidden = { visibility: 'hidden' } as ViewStyle;
