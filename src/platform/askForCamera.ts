/** Does nothing: iPhones and browsers ask when a page opens the camera. */
export const askForCamera = () => {};
