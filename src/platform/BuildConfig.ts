import * as SecureStore from 'expo-secure-store';
import { CUSTOM_SERVER_KEY, type ServerAddresses, withAddresses } from './CustomServer';

/** On some phones, reading protected storage fails. The app must start anyway. */
function stored() {
  try {
    return SecureStore.getItem(CUSTOM_SERVER_KEY);
  } catch {
    return null;
  }
}

/** The settings of the build. Server addresses that the user has set replace those of the build. */
export const BuildConfig = withAddresses('http://localhost:4000', stored());

/** Takes effect at the next start. */
export const saveCustomServer = (addresses: ServerAddresses) =>
  SecureStore.setItem(CUSTOM_SERVER_KEY, JSON.stringify(addresses));
