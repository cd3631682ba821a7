import type { View } from 'react-native';

export function scrollToRow(row: View) {
  (row as unknown as HTMLElement).scrollIntoView({ block: 'nearest', behavior: 'smooth' });
}

/** The whole page sees to that. */
export const keepFieldInView = () => {};
