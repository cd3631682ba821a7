/** A setting as text. The server sends some settings as numbers, and null for missing ones. */
export const asText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
