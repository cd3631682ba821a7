import Constants from 'expo-constants';
import * as SecureStore from 'expo-secure-store';
import type { BuildSettings } from '../../app.config';
import { applyCustomServer, CUSTOM_SERVER_KEY, type ServerAddresses } from './CustomServer';

const build = Constants.expoConfig?.extra?.build as BuildSettings;

/** What was fixed when the app was built, with the user's own server addresses laid over it. */
export const BuildConfig = applyCustomServer(build, SecureStore.getItem(CUSTOM_SERVER_KEY));

/** Takes effect at the next start. */
export const saveCustomServer = (addresses: ServerAddresses) =>
  SecureStore.setItem(CUSTOM_SERVER_KEY, JSON.stringify(addresses));
