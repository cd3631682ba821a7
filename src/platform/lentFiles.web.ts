/** A browser has no such files. */
export const dropLentFiles = () => {};
