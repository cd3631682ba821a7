import type { ReactNode } from 'react';
import type { ModalEnum } from './ModalEnum';

/** Describes one dialog. Every call describes a whole one: a key that is not given takes its default. */
export interface ModalConfig {
  type?: ModalEnum;
  title?: string;
  hideTitle?: boolean;
  /** The least height of the box in design units; a sheet is exactly as high, in layout units. */
  height?: number;
  /** Given as a function, it follows the stores that it reads, and can close the dialog. */
  content?: ReactNode | ((close: () => void) => ReactNode);
  cancelText?: string;
  submitText?: string;
  onCancel?: () => void;
  /** The user is told when it fails. */
  onSubmit?: () => unknown;
  /** Whether the back key closes the dialog. */
  backdropPressToClose?: boolean;
  /** Whether a tap beside the box closes the dialog. */
  blankBackPress?: boolean;
  /** Whether the dialog's own buttons close it. */
  btnAutoHide?: boolean;
}
