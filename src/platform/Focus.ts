import { Keyboard, type View } from 'react-native';

/** Closes the keyboard, which would stay open below the dialog. Screen readers move into it by themselves. */
export const moveFocus = (_view: View | null) => {
  Keyboard.dismiss();
  return () => {};
};

export const keepFocus = () => () => {};

/** Does nothing: without touches, no keyboard opens. */
export const holdFocus = (_shield: View | null) => () => {};

/** Milliseconds in which a closing keyboard may still correct the last word. */
const CORRECTION = 50;

/** Closes the keyboard and waits until the typed text is final. */
export function endTyping(): Promise<void> | undefined {
  const isOpen = Keyboard.isVisible();
  // Also without the phone's own keyboard: the user may have connected another one.
  Keyboard.dismiss();
  if (!isOpen) return;
  return new Promise(resolve => setTimeout(resolve, CORRECTION));
}
