import type { BuildSettings } from '../../app.config';
import { CUSTOM_SERVER_KEY, type ServerAddresses, withAddresses } from './CustomServer';

// The bundler writes the app's configuration in here.
const build: BuildSettings = JSON.parse(process.env.APP_MANIFEST ?? '').extra.build;

export const BuildConfig = withAddresses(build, location.origin, localStorage.getItem(CUSTOM_SERVER_KEY));

/** Takes effect when the page is loaded again. */
export const saveCustomServer = (addresses: ServerAddresses) =>
  localStorage.setItem(CUSTOM_SERVER_KEY, JSON.stringify(addresses));
