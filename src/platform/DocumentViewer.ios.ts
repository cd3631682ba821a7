import { File } from 'expo-file-system';
import { Share } from 'react-native';
import type { ViewedDocument } from './DocumentViewer';
import { temporaryFile } from './temporaryFiles';

/** Opens the system's share sheet, which shows the file and the apps that can open it. */
export async function viewDocument({ url, fileName, isWanted }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, temporaryFile(fileName), { idempotent: true });
  if (isWanted()) await Share.share({ url: file.uri });
}
