import { BuildConfig } from './BuildConfig';
import { download } from './download';
import type { OnProgress } from './Progress';

const LABEL_KEY = 'script_label';

/** The newest browser build, as the update server describes it. */
interface Release {
  label: string;
  description: string;
  isMandatory: boolean;
  /** The script that the page starts with, and its bytes. */
  url: string;
  size: number;
}

let found: Release | undefined;

/** In the browser an update fetches the page's script anew and starts the page again. */
export const ScriptUpdate = {
  isOn: BuildConfig.is_update && !__DEV__,

  async check() {
    const answer = await fetch(`${BuildConfig.auto_update_url}/api/Script/GetPackage`);
    found = answer.status === 200 ? await answer.json() : undefined;
    return found?.label === localStorage.getItem(LABEL_KEY) ? undefined : found;
  },

  runningLabel: async () => localStorage.getItem(LABEL_KEY) ?? undefined,

  async download(onProgress: OnProgress) {
    if (!found) return false;
    // Past the browser's cache, which then holds the new script for the restart.
    await download(found.url, { cache: 'reload' }, received => onProgress(received, found?.size ?? 0));
    return true;
  },

  async restart() {
    if (found) localStorage.setItem(LABEL_KEY, found.label);
    location.reload();
  },
};
