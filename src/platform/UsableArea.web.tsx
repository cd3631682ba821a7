import { type KeyboardEvent, type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { noteTouch } from './TouchShield';

/** In the toolkit, the space key only presses buttons. This adds checkboxes, radio buttons, tabs and menu items. */
const pressBySpace = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const control = event.target as HTMLElement;
    if (event.key !== ' ' || !/^(checkbox|radio|tab|menuitem)$/.test(control.getAttribute('role') ?? ''))
      return;
    event.preventDefault();
    control.click();
  },
};

/** In a phone's browser, the keyboard makes the page lower and may hide the input field. */
function keepFieldInView() {
  const field = document.activeElement;
  if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
}

/** In a browser, the whole page is for the app. */
export function UsableArea({ children }: { children: ReactNode }) {
  useEffect(() => {
    window.addEventListener('resize', keepFieldInView);
    return () => window.removeEventListener('resize', keepFieldInView);
  }, []);
  return (
    <View style={{ flex: 1 }} onStartShouldSetResponderCapture={noteTouch} {...pressBySpace}>
      {children}
    </View>
  );
}
