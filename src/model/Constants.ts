/** Values that many screens share. Sizes of the phone stand in `Screen`, pictures in `Images`. */
export const Constants = {
  BUTTON_COLOR: '#1D75EA',
  THEME_COLOR: '#2F94EE',
  BORDER_COLOR: '#f5f5f5',
  PAGESIZE: 30,
  MaxResultCount: 20,
} as const;
