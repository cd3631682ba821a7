/** A server that takes its time. */
export const later = (ms = 600) => new Promise(answer => setTimeout(answer, ms));
