/** Describes this browser to the server at login. */
export const terminalName = `浏览器 / ${navigator.platform}`;
