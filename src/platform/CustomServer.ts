import type { BuildSettings } from '../../app.config';

export const CUSTOM_SERVER_KEY = 'custom_server';

export type ServerAddresses = Pick<BuildSettings, 'appApi' | 'webApi' | 'auto_update_url'>;

/** Lays the addresses that the user has stored over those of the build; a damaged text counts as none. */
export function applyCustomServer(
  build: BuildSettings,
  stored: string | null,
): BuildSettings & { is_custom: boolean } {
  try {
    const { appApi, webApi, auto_update_url } = JSON.parse(stored ?? '') as ServerAddresses;
    return { ...build, appApi, webApi, auto_update_url, is_custom: true };
  } catch {
    return { ...build, is_custom: false };
  }
}
