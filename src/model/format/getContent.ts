/** Shortens a long text, such as "青岛海源钢铁贸易有限...". */
export const getContent = (text: string | undefined, length: number) =>
  text && text.length > length ? `${text.slice(0, length)}...` : (text ?? '');
