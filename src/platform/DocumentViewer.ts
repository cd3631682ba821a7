import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import { Toast } from './Toast';
import { temporaryFile } from './temporaryFiles';

export interface ViewedDocument {
  url: string;
  /** With the extension, such as "合同.pdf". */
  fileName: string;
  mimeType: string;
  /** Called after the download. If it answers false, the document is not opened. */
  isWanted: () => boolean;
}

const GRANT_READING = 1;

/** Opens the document in another app on the phone. */
export async function viewDocument({ url, fileName, mimeType, isWanted }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, temporaryFile(fileName), {
    idempotent: true,
    // Without it, Expo copies the file on the thread that starts all requests: they would fail until the document is here.
    onProgress() {},
  });
  if (!isWanted()) return;
  const view = { data: file.contentUri, type: mimeType, flags: GRANT_READING };
  await startActivityAsync('android.intent.action.VIEW', view).catch(() =>
    Toast.show('手机上没有可以打开该文档的应用'),
  );
}
