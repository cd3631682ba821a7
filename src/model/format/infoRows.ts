/** A contract file. The name is URL-encoded. `url` is an address or a file id. */
export interface Attachment {
  agEnclosureName?: string;
  url?: string;
}

export interface InfoRow {
  title: string;
  value: string | number | Attachment;
}

/** The rows of a detail page. Rows without a value are left out. */
export const infoRows = (rows: [title: string, value?: InfoRow['value']][]): InfoRow[] =>
  rows.flatMap(([title, value]) => (value ? [{ title, value }] : []));
