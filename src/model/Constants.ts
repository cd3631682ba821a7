/** Values that many screens share. Sizes of the phone stand in `Screen`, pictures in `Images`. */
export const Constants = {
  BUTTON_COLOR: '#1D75EA',
  BORDER_COLOR: '#f5f5f5',
  PAGE_SIZE_TEN: 10,
  PAGE_SIZE_TWENTY: 20,
  /** Of the oil-card list. */
  PAGESIZE: 30,
} as const;
