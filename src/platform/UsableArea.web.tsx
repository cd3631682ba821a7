import { type KeyboardEvent, type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { noteTouch } from './TouchShield';

/** The toolkit lets the space bar press buttons only; people expect it to tick and to choose as well. */
const pressBySpace = {
  onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
    const control = event.target as HTMLElement;
    if (event.key !== ' ' || !/^(checkbox|radio|tab|menuitem)$/.test(control.getAttribute('role') ?? ''))
      return;
    event.preventDefault();
    control.click();
  },
};

/** The keyboard of a phone's browser makes the page lower. */
function keepFieldInView() {
  const field = document.activeElement;
  if (field?.matches('input, textarea')) field.scrollIntoView({ block: 'nearest' });
}

/** A browser keeps its own parts out of the page. */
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
