import type { BuildSettings } from '../../app.config';
import { applyCustomServer, CUSTOM_SERVER_KEY, type ServerAddresses } from './CustomServer';

// The bundler writes the app's configuration in here.
const build: BuildSettings = JSON.parse(process.env.APP_MANIFEST ?? '').extra.build;
const here = window.location.origin;

export const BuildConfig = applyCustomServer(
  {
    ...build,
    appApi: build.appApi || here,
    webApi: build.webApi || here,
    auto_update_url: build.auto_update_url || here,
  },
  localStorage.getItem(CUSTOM_SERVER_KEY),
);

/** Takes effect when the page is loaded again. */
export const saveCustomServer = (addresses: ServerAddresses) =>
  localStorage.setItem(CUSTOM_SERVER_KEY, JSON.stringify(addresses));
