import { File } from 'expo-file-system';
import { startActivityAsync } from 'expo-intent-launcher';
import type { OnProgress } from './Progress';
import { temporaryFile } from './temporaryFiles';

const GRANT_READ_URI_PERMISSION = 1;

interface DownloadedPackage {
  /** In lower-case hexadecimal. */
  md5: string;
  /** Opens the package. The phone then asks the user to install it. */
  install(): Promise<unknown>;
}

export async function downloadPackage(
  url: string,
  onProgress: OnProgress,
  signal: AbortSignal,
): Promise<DownloadedPackage> {
  const file = await File.downloadFileAsync(url, temporaryFile('update.apk'), {
    idempotent: true,
    signal,
    onProgress: ({ bytesWritten, totalBytes }) => onProgress(bytesWritten, totalBytes),
  });
  return {
    md5: file.info({ md5: true }).md5 ?? '',
    install: () =>
      startActivityAsync('android.intent.action.VIEW', {
        data: file.contentUri,
        type: 'application/vnd.android.package-archive',
        flags: GRANT_READ_URI_PERMISSION,
      }),
  };
}
