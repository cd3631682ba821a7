/**
 * Cleans a copied text. Phones add invisible characters to a contact, and its number has blanks, dashes or "+86". The
 * separator of a plate, such as "鲁A·12345", is only drawn on it.
 */
export const copiedText = (text: string) =>
  text
    .replace(/[\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g, '')
    .trim()
    .replace(/^(\+?86[\s-]*)?(1\d\d)[\s-]*(\d{4})[\s-]*(\d{4})$/, '$2$3$4')
    .replace(/^([一-龥][a-z])[·•\s-](?=[a-z\d]{4,5}[a-z\d挂]$)/i, '$1');
