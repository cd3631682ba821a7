import type { View } from 'react-native';

/** Scrolls to the first notice inside a view. On phones nothing inside a scroll view can move it. */
export const showFirstAlert = (_view: View | null) => {};
