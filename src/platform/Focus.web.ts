import { Keyboard, type View } from 'react-native';

/** Moves the keyboard focus into a view. Answers a function that moves it back. */
export function moveFocus(view: View | null) {
  const element = view as unknown as HTMLElement;
  const before = document.activeElement as HTMLElement;
  if (!element.contains(before)) element.focus({ preventScroll: true });
  // The old element may be hidden until the next drawing, and then takes no focus.
  return () => void setTimeout(() => before.isConnected && before.focus({ preventScroll: true }));
}

/** A button loses the focus when it is disabled. The answered function restores it, unless it has moved on. */
export function keepFocus() {
  const element = document.activeElement as HTMLElement;
  // Until the next drawing, the page may still be held.
  return () =>
    void setTimeout(() => {
      if (document.activeElement === document.body) element.focus({ preventScroll: true });
    });
}

export function endTyping(): Promise<void> | undefined {
  Keyboard.dismiss();
  return undefined;
}
