import type { BuildSettings } from '../../app.config';

export const CUSTOM_SERVER_KEY = 'custom_server';

/** What was fixed when the app was built; the bundler puts it here. */
const build: BuildSettings = JSON.parse(process.env.EXPO_PUBLIC_BUILD ?? '');

export type ServerAddresses = Pick<BuildSettings, 'appApi' | 'webApi' | 'auto_update_url'>;

function parse(stored: string | null): Partial<ServerAddresses> {
  try {
    return JSON.parse(stored ?? '') ?? {};
  } catch {
    return {};
  }
}

/** The user's own server addresses come before those of the build, and the sandbox serves where neither names one. */
export function withAddresses(sandbox: string, stored: string | null) {
  const own = parse(stored);
  const first = (name: keyof ServerAddresses) => own[name] || build[name] || sandbox;
  return {
    ...build,
    appApi: first('appApi'),
    webApi: first('webApi'),
    auto_update_url: first('auto_update_url'),
    is_custom: !!own.appApi,
  };
}
