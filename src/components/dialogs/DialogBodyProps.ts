import type { ReactNode } from 'react';

export interface DialogBodyProps {
  title?: string;
  hideTitle?: boolean;
  content: ReactNode;
  /** Already scaled to the device. */
  height?: number;
  submitText?: string;
  cancelText?: string;
  submit: () => void;
  cancel: () => void;
}
