/** In the order in which they are replaced: each "&" of the user first. */
const entities = [
  ['&', '&amp;'],
  ['<', '&lt;'],
  ['>', '&gt;'],
  ["'", '&#39;'],
  ['"', '&quot;'],
];

/** Messages travel as HTML, without blanks. */
export const encodeHtml = (text?: string | null) =>
  entities.reduce((html, [sign, entity]) => html.replaceAll(sign, entity), text?.replace(/\s/g, '') ?? '');

export const decodeHtml = (html?: string | null) =>
  entities
    .reduce((text, [sign, entity]) => text.replaceAll(entity, sign), html ?? '')
    .replaceAll('&nbsp;', ' ');
