import { BuildConfig } from './BuildConfig';
import type { OnProgress } from './Progress';

/** A newer script of the app, which needs no new installation. */
interface ScriptPackage {
  /** JSON; says for which apps the package is meant. */
  description?: string;
  isMandatory: boolean;
}

/** What the publisher writes beside a package. */
interface Metadata {
  label?: string;
  description?: string;
  mandatory?: boolean | string;
}

const metadataOf = (manifest: object) => ('metadata' in manifest ? (manifest.metadata as Metadata) : {});

/** Updates over the air. Nothing is looked up but on demand. */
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

  /** Answers false when there is nothing newer any more. */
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
