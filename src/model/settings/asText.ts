/** A setting as the text that its readers expect: the server writes some as numbers, and null for none. */
export const asText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
