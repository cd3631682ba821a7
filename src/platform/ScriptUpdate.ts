import { BuildConfig } from './BuildConfig';
import type { OnProgress } from './Progress';

/** A newer script of the app. It needs no new installation from the store. */
interface ScriptPackage {
  /** JSON that names the apps for which the script is. */
  description?: string;
  isMandatory: boolean;
}

/** The fields that the publisher adds to the update's manifest. */
interface Metadata {
  label?: string;
  description?: string;
  mandatory?: boolean | string;
}

const metadataOf = (manifest: object) => ('metadata' in manifest ? (manifest.metadata as Metadata) : {});

/** Updates of the app's script without the store. The app looks for one only when `check` is called. */
export const ScriptUpdate = {
  isOn: BuildConfig.is_update && !__DEV__,

  async check(): Promise<ScriptPackage | undefined> {
    const { checkForUpdateAsync } = await import('expo-updates');
    const { manifest } = await checkForUpdateAsync();
    if (!manifest) return;
    const { description, mandatory } = metadataOf(manifest);
    return { description, isMandatory: String(mandatory) === 'true' };
  },

  async runningLabel() {
    const { manifest } = await import('expo-updates');
    return metadataOf(manifest).label;
  },

  /** Answers false if there is no newer script any more. */
  async download(onProgress: OnProgress) {
    const { addUpdatesStateChangeListener, fetchUpdateAsync } = await import('expo-updates');
    const progress = addUpdatesStateChangeListener(({ context }) => onProgress(context.downloadProgress, 1));
    try {
      return (await fetchUpdateAsync()).isNew;
    } finally {
      progress.remove();
    }
  },

  async restart() {
    const { reloadAsync } = await import('expo-updates');
    await reloadAsync();
  },
};
