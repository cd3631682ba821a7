import { Keyboard, type View } from 'react-native';

/** The phones' screen readers move into a dialog by themselves. */
export const moveFocus = (_view: View | null) => () => {};

export const keepFocus = () => () => {};

/** Milliseconds in which a keyboard that closes may still correct the last word. */
const CORRECTION = 50;

/** Closes the keyboard; what was typed stands then. */
export async function endTyping() {
  if (!Keyboard.isVisible()) return;
  Keyboard.dismiss();
  await new Promise(resolve => setTimeout(resolve, CORRECTION));
}
