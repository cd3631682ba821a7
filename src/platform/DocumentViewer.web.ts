import type { ViewedDocument } from './DocumentViewer';

/**
 * The browser shows a PDF in a tab of its own and saves the others. What stands in the address of a tab is passed on and
 * remembered, so it is not the file's, which holds the login.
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
