/** How often the user has filled in a row of a form. What a form fills in by itself does not count. */
export const Edits = { count: 0 };
