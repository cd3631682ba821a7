import { File, Paths } from 'expo-file-system';
import { Share } from 'react-native';
import type { ViewedDocument } from './DocumentViewer';

/** The system's sheet for a file previews it and offers the apps that can open it. */
export async function viewDocument({ url, fileName }: ViewedDocument) {
  const file = await File.downloadFileAsync(url, new File(Paths.cache, fileName), { idempotent: true });
  await Share.share({ url: file.uri });
}
