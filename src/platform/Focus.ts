import { Keyboard, type View } from 'react-native';

/** Does nothing: on phones, screen readers move into a dialog by themselves. */
export const moveFocus = (_view: View | null) => () => {};

export const keepFocus = () => () => {};

/** Milliseconds in which a closing keyboard may still correct the last word. */
const CORRECTION = 50;

/** Closes the keyboard and waits until the typed text is final. */
export async function endTyping() {
  if (!Keyboard.isVisible()) return;
  Keyboard.dismiss();
  await new Promise(resolve => setTimeout(resolve, CORRECTION));
}
