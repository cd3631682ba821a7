/** A contract in a file: its name with percent escapes, and its address or the id of the stored file. */
export interface Attachment {
  agEnclosureName?: string | null;
  url?: string | null;
}

export interface InfoRow {
  title: string;
  value: string | number | Attachment;
}

/** A block of titles and values; what has no value has no row. */
export const infoRows = (rows: [title: string, value?: InfoRow['value'] | null][]): InfoRow[] =>
  rows.flatMap(([title, value]) => (value ? [{ title, value }] : []));
