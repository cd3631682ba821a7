/** Every account request needs this value. It means that the user is an enterprise, not a driver. */
export const isDriver = '2';
