/** A browser lends no files. */
export const dropLentFiles = () => {};
