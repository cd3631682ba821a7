import { File } from 'expo-file-system';
import { Share } from 'react-native';
import type { ViewedDocument } from './DocumentViewer';
import { lentFile } from './lentFiles';

/** The system's sheet for a file previews it and offers the apps that can open it. */
export async function viewDocument({ url, fileName }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, lentFile(fileName), { idempotent: true });
  await Share.share({ url: file.uri });
}
