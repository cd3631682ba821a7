import type { AnyValues, FieldRow } from './RowConfig';

const typed = ['input', 'pwdInput', 'inputCode'];

export const isTyped = ({ rowType }: FieldRow) => typed.includes(rowType);

/**
 * What a row shows: the text or choice it brings along, else the field it is named after. Nothing, where the form
 * holds neither: a text field then keeps its own text.
 */
export function shownValue(row: FieldRow, values?: AnyValues): unknown {
  const own = 'initValue' in row ? row.initValue : 'select' in row ? row.select : undefined;
  return own ?? (values && row.name ? (values[row.name] ?? '') : undefined);
}

/** A value as the text that is tested; of a place and its parts it is the names in a row. */
export function textOf(value: unknown): string {
  if (typeof value !== 'object' || !value) return String(value ?? '');
  return 'name' in value ? textOf(value.name) : Object.values(value).map(textOf).join('');
}

export function placeholderOf(row: FieldRow) {
  const { placeholder, label = '', isRequired, isStar, editable } = row;
  if (placeholder !== undefined || editable === false) return placeholder ?? '';
  return isRequired || isStar ? `${isTyped(row) ? '请输入' : '请选择'}${label}` : '选填';
}
