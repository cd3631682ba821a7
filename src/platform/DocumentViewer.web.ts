import type { ViewedDocument } from './DocumentViewer';

/**
 * Opens a PDF in a new tab and downloads other files. The new tab gets a blob address: the file's own address contains
 * the login token, and users share addresses.
 */
export async function viewDocument({ url, fileName, mimeType, isWanted }: ViewedDocument) {
  const file = await fetch(url).then(answer => answer.blob());
  if (!isWanted()) return;
  const link = document.createElement('a');
  link.href = URL.createObjectURL(new Blob([file], { type: mimeType }));
  if (mimeType === 'application/pdf') Object.assign(link, { target: '_blank', rel: 'noopener' });
  else link.download = fileName;
  link.click();
}
