import type { ReactElement } from 'react';

export interface PagerProps {
  /** One page per key, side by side. */
  keys: string[];
  index: number;
  onIndexChange: (index: number) => void;
  /** First called when the page is first shown. The page then stays mounted. */
  renderPage: (index: number) => ReactElement;
}
