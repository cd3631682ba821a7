/** The colours of the app, and its text sizes in the units of the design. */
export const ThemeColors = {
  color: {
    main_color: '#FFA632',
    text_routine_color: '#333',
    text_second_auxiliary_color: '#666',
    text_four_auxiliary_color: '#999',
    white_color: '#fff',
    bg_line_color: '#f5f5f5',
    warn_color: '#FF4340',
    card_color_unit: '#5A7CAB',
    /** The background of secondary buttons in the bottom bar, and of chosen chips and rows. */
    soft: '#FFF9F3',
    /** Placeholders, dots, dashes and button edges. */
    hint: '#CCC',
    /** Red dots for news. */
    news: '#FF1F37',
    notice: '#FF6461',
    notice_bg: '#FFEFEF',
    row_line: '#F2F2F2',
    /** Disabled buttons, and the line of a timeline. */
    off: '#E1E1E1',
  },
  size: { text_title: 15, text: 13, auxiliary: 11 },
} as const;
