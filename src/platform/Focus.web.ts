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

/**
 * Keeps the keyboard out of a page. `shield` covers the page below its title bar, which can still be reached. Answers
 * the function that ends this.
 */
export function holdFocus(shield: View | null) {
  const cover = shield as unknown as HTMLElement;
  const keepOut = () => {
    const focused = document.activeElement as HTMLElement;
    const isCovered = focused.getBoundingClientRect().top >= cover.getBoundingClientRect().top;
    if (isCovered && cover.parentElement?.contains(focused)) focused.blur();
  };
  keepOut();
  document.addEventListener('focusin', keepOut);
  return () => document.removeEventListener('focusin', keepOut);
}

export function endTyping(): Promise<void> | undefined {
  Keyboard.dismiss();
  return undefined;
}
