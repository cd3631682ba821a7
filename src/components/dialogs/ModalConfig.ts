import type { ReactNode } from 'react';
import type { ModalEnum } from './ModalEnum';

/** The settings of one dialog. Missing ones get their default, not the value of the last dialog. */
export interface ModalConfig {
  type?: ModalEnum;
  title?: string;
  hideTitle?: boolean;
  /** The smallest height of a box, in the units of the design. For a sheet: its exact height, scaled to the device. */
  height?: number;
  /** A function is redrawn when the stores that it reads change. It can also close the dialog. */
  content?: ReactNode | ((close: () => void) => ReactNode);
  cancelText?: string;
  submitText?: string;
  onCancel?: () => void;
  /** If it fails, the user sees the error. */
  onSubmit?: () => unknown;
  /** Whether the back key closes the dialog. */
  backdropPressToClose?: boolean;
  /** Whether a tap beside the box closes the dialog. */
  blankBackPress?: boolean;
  /** Whether the dialog's own buttons close it. */
  btnAutoHide?: boolean;
}
