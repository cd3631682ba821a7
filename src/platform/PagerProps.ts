import type { ReactElement } from 'react';

export interface PagerProps {
  /** One page per key, side by side. */
  keys: string[];
  index: number;
  onIndexChange: (index: number) => void;
  /** Called when a page is first shown; the page stays after that. */
  renderPage: (index: number) => ReactElement;
}
