/** Shows that a page is loading. The app sets `show` to its toast; it answers the function that hides the toast. */
export const LoadingNotice = { show: (): (() => void) => () => {} };
