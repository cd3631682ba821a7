/** Every account request carries it: an enterprise asks, not a driver. */
export const isDriver = '2';
