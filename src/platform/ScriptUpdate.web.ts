import { BuildConfig } from './BuildConfig';
import { download } from './download';
import type { OnProgress } from './Progress';

const LABEL_KEY = 'script_label';

/** The newest script for browsers, as the update server describes it. */
interface Release {
  label: string;
  description: string;
  isMandatory: boolean;
  /** The address of the page's first script. `size` is in bytes. */
  url: string;
  size: number;
}

let found: Release | undefined;

/** In the browser, an update downloads the page's script again and reloads the page. */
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
    // "reload" ignores the old script in the browser's cache, and stores the new one there.
    await download(found.url, { cache: 'reload' }, received => onProgress(received, found?.size ?? 0));
    return true;
  },

  async restart() {
    if (found) localStorage.setItem(LABEL_KEY, found.label);
    location.reload();
  },
};
