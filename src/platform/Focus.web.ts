import { Keyboard, type View } from 'react-native';

/** Moves the keyboard's focus into a view; the function given back returns it to where it was. */
export function moveFocus(view: View | null) {
  const element = view as unknown as HTMLElement;
  const before = document.activeElement as HTMLElement;
  if (!element.contains(before)) element.focus({ preventScroll: true });
  // What had the focus may be reached again only after this change has been drawn.
  return () => void setTimeout(() => before.isConnected && before.focus({ preventScroll: true }));
}

/** A control loses the focus when it is locked; the function given back returns it, unless it has gone elsewhere. */
export function keepFocus() {
  const element = document.activeElement as HTMLElement;
  return () => {
    if (document.activeElement === document.body) element.focus({ preventScroll: true });
  };
}

export const endTyping = async () => Keyboard.dismiss();
