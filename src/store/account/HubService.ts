import { BuildConfig } from '../../platform/BuildConfig';
import { Hub } from '../../platform/Hub';

/** The real-time connection of the session. Its address comes from the build, never from the server's configuration. */
export const HubService = {
  connect: (token: string) => Hub.connect({ url: `${BuildConfig.appApi}/ws/hubs/app`, token }),
  stop: Hub.stop,
};
