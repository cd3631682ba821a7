export interface InfoRow {
  title: string;
  value: string;
}

/** A block of titles and values; what has no value has no row. */
export const infoRows = (rows: [title: string, value?: string | number | null][]): InfoRow[] =>
  rows.flatMap(([title, value]) => (value ? [{ title, value: String(value) }] : []));
