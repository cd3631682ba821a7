/** Counts the edits by the user, in all forms. Values that a form fills in by itself do not count. */
export const Edits = { count: 0 };
