import * as SecureStore from 'expo-secure-store';
import { CUSTOM_SERVER_KEY, type ServerAddresses, withAddresses } from './CustomServer';

/** Some phones lose the key to their protected storage: the app starts all the same. */
function stored() {
  try {
    return SecureStore.getItem(CUSTOM_SERVER_KEY);
  } catch {
    return null;
  }
}

/** What was fixed when the app was built, with the user's own server addresses laid over it. */
export const BuildConfig = withAddresses('http://localhost:4000', stored());

/** Takes effect at the next start. */
export const saveCustomServer = (addresses: ServerAddresses) =>
  SecureStore.setItem(CUSTOM_SERVER_KEY, JSON.stringify(addresses));
