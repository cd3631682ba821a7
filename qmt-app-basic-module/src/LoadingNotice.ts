/** How the kit says that a page loads for the first time; the app plugs its toast in here and answers how to end it. */
export const LoadingNotice = { show: (): (() => void) => () => {} };
