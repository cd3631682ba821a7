import type { AnyValues, FieldRow } from './RowConfig';

const typed = ['input', 'pwdInput', 'inputCode'];

export const isTyped = ({ rowType }: FieldRow) => typed.includes(rowType);

/**
 * The value that a row shows: its `initValue` or `select`, otherwise the field of the form with its name. Undefined if
 * there is neither: a text field then stores its text itself.
 */
export function shownValue(row: FieldRow, values?: AnyValues): unknown {
  const own = 'initValue' in row ? row.initValue : 'select' in row ? row.select : undefined;
  return own ?? (values && row.name ? (values[row.name] ?? '') : undefined);
}

/** The value as text, to check it. The text of an area is all its names together. */
export function textOf(value: unknown): string {
  if (typeof value !== 'object' || !value) return String(value ?? '');
  return 'name' in value ? textOf(value.name) : Object.values(value).map(textOf).join('');
}

export function placeholderOf(row: FieldRow) {
  const { placeholder, label = '', isRequired, isStar, editable } = row;
  if (placeholder !== undefined || editable === false) return placeholder ?? '';
  return isRequired || isStar ? `${isTyped(row) ? '请输入' : '请选择'}${label}` : '选填';
}
