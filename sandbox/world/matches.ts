/** Whether one of the texts contains the search text. Upper case and outer spaces are ignored. */
export function matches(asked: string | undefined, ...texts: (string | undefined)[]) {
  const wanted = asked?.trim().toLowerCase() ?? '';
  return texts.some(text => text?.toLowerCase().includes(wanted));
}
