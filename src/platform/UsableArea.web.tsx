import type { KeyboardEvent, ReactNode } from 'react';
import { View } from 'react-native';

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

/** A browser keeps its own parts out of the page. */
export const UsableArea = ({ children }: { children: ReactNode }) => (
  <View style={{ flex: 1 }} {...pressBySpace}>
    {children}
  </View>
);
