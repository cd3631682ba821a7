import type { OnProgress } from './Progress';

/** Downloads a file in the browser and reports the progress. */
export async function download(url: string, init: RequestInit, onProgress: OnProgress) {
  const response = await fetch(url, init);
  if (!response.ok || !response.body) throw new Error(`Download refused: ${response.status}`);
  const total = Number(response.headers.get('content-length'));
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let received = 0;
  const reader = response.body.getReader();
  for (;;) {
    const { done, value } = await reader.read();
    if (done) return new Blob(parts, { type: response.headers.get('content-type') ?? '' });
    parts.push(value);
    received += value.length;
    onProgress(received, total);
  }
}
