import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { lentFile } from './lentFiles';
import { Toast } from './Toast';

export interface ViewedDocument {
  url: string;
  /** With its extension. */
  fileName: string;
  mimeType: string;
  /** Asked once the document has been downloaded. */
  isWanted: () => boolean;
}

const GRANT_READING = 1;

/** Shows the document in the app that the phone has for its kind. */
export async function viewDocument({ url, fileName, mimeType, isWanted }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, lentFile(fileName), { idempotent: true });
  if (!isWanted()) return;
  const view = { data: file.contentUri, type: mimeType, flags: GRANT_READING };
  await startActivityAsync('android.intent.action.VIEW', view).catch(() =>
    Toast.show('手机上没有可以打开该文档的应用'),
  );
}
