import { File, Paths } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';

export interface ViewedDocument {
  url: string;
  /** With its extension. */
  fileName: string;
  mimeType: string;
}

const GRANT_READING = 1;

/** Shows the document in the app that the phone has for its kind; fails when it has none. */
export async function viewDocument({ url, fileName, mimeType }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, new File(Paths.cache, fileName), { idempotent: true });
  await startActivityAsync('android.intent.action.VIEW', {
    data: file.contentUri,
    type: mimeType,
    flags: GRANT_READING,
  });
}
