/** On iOS the push client asks by itself. */
export const askToNotify = () => {};
