import type { ViewedDocument } from './DocumentViewer';

/** The browser shows or saves the document in a tab of its own. */
export async function viewDocument({ url }: ViewedDocument) {
  const link = document.createElement('a');
  Object.assign(link, { href: url, target: '_blank', rel: 'noopener' });
  link.click();
}
