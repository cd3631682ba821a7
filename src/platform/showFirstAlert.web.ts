import type { View } from 'react-native';

export function showFirstAlert(view: View | null) {
  const alert = (view as unknown as HTMLElement | null)?.querySelector('[role="alert"]');
  alert?.parentElement?.scrollIntoView({ block: 'nearest', behavior: 'smooth' });
}
