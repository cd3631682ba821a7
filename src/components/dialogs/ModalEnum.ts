export const ModalEnum = {
  None: 'none',
  Alert: 'alert',
  Confirm: 'confirm',
  Popup: 'popup',
  Tips: 'tips',
  Custom: 'custom',
} as const;
export type ModalEnum = (typeof ModalEnum)[keyof typeof ModalEnum];
