import type { View } from 'react-native';

/** The phones' screen readers move into a dialog by themselves. */
export const moveFocus = (_view: View | null) => () => {};

export const keepFocus = () => () => {};
