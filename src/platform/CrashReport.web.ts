/** A browser sends no crash reports. During development, its console shows the errors. */
export const createCrashReport = () => ({
  notify(error: Error) {
    // biome-ignore lint/suspicious/noConsole: only during development
    if (__DEV__) console.error(error);
  },
});
