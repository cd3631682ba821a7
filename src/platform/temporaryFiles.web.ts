/** A browser has no such files. */
export const deleteTemporaryFiles = () => {};
