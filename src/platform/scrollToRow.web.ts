import type { View } from 'react-native';

export function scrollToRow(row: View) {
  (row as unknown as HTMLElement).scrollIntoView({ block: 'nearest', behavior: 'smooth' });
}

/** Done by `UsableArea` for the whole page. */
export const keepFieldInView = () => {};
