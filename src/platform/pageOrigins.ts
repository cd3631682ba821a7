/** The same for all ways in which an address can be written. */
function originOf(url: string) {
  try {
    return new URL(url).origin;
  } catch {
    return 'null';
  }
}

/** The origins under which an opened address may speak: its own, and the secure one it may be redirected to. */
export function pageOrigins(url: string) {
  const origin = originOf(url);
  return [...new Set([origin, origin.replace(/^http:/, 'https:')])];
}
