/** A browser sends no crash reports. */
export const createCrashReport = () => ({ notify() {} });
