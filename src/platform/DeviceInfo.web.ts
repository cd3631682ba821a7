/** The text by which the server names this browser in a login. */
export const terminalName = `浏览器 / ${navigator.platform}`;
