/** Whether a search finds one of the texts: blanks around it and small letters are forgiven, as databases do. */
export function finds(asked: string | undefined, ...texts: (string | undefined)[]) {
  const wanted = asked?.trim().toLowerCase() ?? '';
  return texts.some(text => text?.toLowerCase().includes(wanted));
}
