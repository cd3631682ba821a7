import { File } from 'expo-file-system';
import { Share } from 'react-native';
import type { ViewedDocument } from './DocumentViewer';
import { temporaryFile } from './temporaryFiles';

/** Opens the system's share sheet, which shows the file and the apps that can open it. */
export async function viewDocument({ url, fileName, isWanted }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, temporaryFile(fileName), { idempotent: true });
  // Does not wait until the sheet is closed: the loading toast would turn behind it. The chosen app shows its own errors.
  if (isWanted()) Share.share({ url: file.uri }).catch(() => {});
}
