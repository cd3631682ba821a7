/** The origins under which an opened address may speak: its own, and the secure one it may be redirected to. */
export function pageOrigins(url: string) {
  const origin = /^https?:\/\/[^/?#]+/i.exec(url)?.[0].toLowerCase() ?? 'null';
  return [...new Set([origin, origin.replace(/^http:/, 'https:')])];
}
