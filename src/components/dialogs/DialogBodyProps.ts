import type { ReactNode } from 'react';

export interface DialogBodyProps {
  title?: string;
  hideTitle?: boolean;
  content: ReactNode;
  /** In layout units. */
  height?: number;
  submitText?: string;
  cancelText?: string;
  submit: () => void;
  cancel: () => void;
}
