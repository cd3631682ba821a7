/** A browser keeps its own parts out of the page. */
export const phoneBars = { top: 0, bottom: 0 };
