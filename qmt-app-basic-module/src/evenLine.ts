import { Platform, StyleSheet, type TextStyle } from 'react-native';

/** A browser gives Chinese words higher lines than numbers, which then stand lower or higher than the words beside them. */
export const evenLine =
  Platform.OS === 'web'
    ? StyleSheet.create({ line: { lineHeight: '1.45' } as unknown as TextStyle }).line
    : undefined;
