import type { BuildSettings } from '../../app.config';

export const CUSTOM_SERVER_KEY = 'custom_server';

/** The settings from `app.config.ts`. The bundler inserts them here. */
const build: BuildSettings = JSON.parse(process.env.EXPO_PUBLIC_BUILD ?? '');

export type ServerAddresses = Pick<BuildSettings, 'appApi' | 'webApi' | 'auto_update_url'>;

function parse(stored: string | null): Partial<ServerAddresses> {
  try {
    return JSON.parse(stored ?? '') ?? {};
  } catch {
    return {};
  }
}

/**
 * Takes each address from the user's own settings, else from the build, else the sandbox. An earlier build may have
 * stored the user's settings. Without the editor, he could not change them back, so they do not count.
 */
export function withAddresses(sandbox: string, stored: string | null) {
  const own = build.editorPhone && build.editorPassword ? parse(stored) : {};
  const first = (name: keyof ServerAddresses) => own[name] || build[name] || sandbox;
  return {
    ...build,
    appApi: first('appApi'),
    webApi: first('webApi'),
    auto_update_url: first('auto_update_url'),
    is_custom: !!own.appApi,
  };
}
