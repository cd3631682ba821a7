/** In a browser, no bars cover the page. */
export const phoneBars = { top: 0, bottom: 0 };
