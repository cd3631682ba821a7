import { File } from 'expo-file-system';
import { Share } from 'react-native';
import type { ViewedDocument } from './DocumentViewer';
import { lentFile } from './lentFiles';

/** The system's sheet for a file previews it and offers the apps that can open it. */
export async function viewDocument({ url, fileName, isWanted }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, lentFile(fileName), { idempotent: true });
  if (isWanted()) await Share.share({ url: file.uri });
}
