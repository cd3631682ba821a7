/** Does nothing on iOS, where the push client asks for the permission. */
export const askToNotify = () => {};
