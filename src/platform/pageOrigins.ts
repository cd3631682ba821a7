/** Parses the address as a browser does, so that a trick such as "http://good.cn@bad.cn" fails. */
function originOf(url: string) {
  try {
    return new URL(url).origin;
  } catch {
    return 'null';
  }
}

/** The origins from which a page may send messages: its own, and the https one, to which the server may redirect. */
export function pageOrigins(url: string) {
  const origin = originOf(url);
  return [...new Set([origin, origin.replace(/^http:/, 'https:')])];
}
