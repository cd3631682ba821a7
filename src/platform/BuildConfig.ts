import Constants from 'expo-constants';
import * as SecureStore from 'expo-secure-store';
import type { BuildSettings } from '../../app.config';
import { CUSTOM_SERVER_KEY, type ServerAddresses, withAddresses } from './CustomServer';

const build = Constants.expoConfig?.extra?.build as BuildSettings;

/** What was fixed when the app was built, with the user's own server addresses laid over it. */
export const BuildConfig = withAddresses(
  build,
  'http://localhost:4000',
  SecureStore.getItem(CUSTOM_SERVER_KEY),
);

/** Takes effect at the next start. */
export const saveCustomServer = (addresses: ServerAddresses) =>
  SecureStore.setItem(CUSTOM_SERVER_KEY, JSON.stringify(addresses));
