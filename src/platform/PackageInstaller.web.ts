import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { download } from './download';
import type { OnProgress } from './Progress';

/** A browser cannot install an Android package, so `install` saves the file to the user's downloads. */
export async function downloadPackage(url: string, onProgress: OnProgress, signal: AbortSignal) {
  const file = await download(url, { signal }, onProgress);
  return {
    md5: bytesToHex(md5(new Uint8Array(await file.arrayBuffer()))),
    async install() {
      const link = document.createElement('a');
      link.href = URL.createObjectURL(file);
      link.download = new URL(url, location.href).pathname.split('/').pop() ?? '';
      link.click();
      URL.revokeObjectURL(link.href);
    },
  };
}
