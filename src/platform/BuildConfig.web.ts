import { CUSTOM_SERVER_KEY, type ServerAddresses, withAddresses } from './CustomServer';

export const BuildConfig = withAddresses(location.origin, localStorage.getItem(CUSTOM_SERVER_KEY));

/** Takes effect when the page is loaded again. */
export const saveCustomServer = (addresses: ServerAddresses) =>
  localStorage.setItem(CUSTOM_SERVER_KEY, JSON.stringify(addresses));
