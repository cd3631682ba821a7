/** Simulates a slow server. */
export const later = (ms = 600) => new Promise(answer => setTimeout(answer, ms));
