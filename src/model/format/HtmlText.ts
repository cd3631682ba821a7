/** "&" must be first: otherwise the "&" of the other entities would be replaced too. */
const entities = [
  ['&', '&amp;'],
  ['<', '&lt;'],
  ['>', '&gt;'],
  ["'", '&#39;'],
  ['"', '&quot;'],
];

/** The server stores messages as HTML, without spaces. */
export const encodeHtml = (text?: string) =>
  entities.reduce((html, [sign, entity]) => html.replaceAll(sign, entity), text?.replace(/\s/g, '') ?? '');

export const decodeHtml = (html?: string) =>
  entities
    .reduce((text, [sign, entity]) => text.replaceAll(entity, sign), html ?? '')
    .replaceAll('&nbsp;', ' ');
