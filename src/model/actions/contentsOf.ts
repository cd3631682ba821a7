const isHelper = (value: unknown) =>
  typeof value === 'function' ||
  (!!value &&
    typeof value === 'object' &&
    !Array.isArray(value) &&
    Object.getPrototypeOf(value) !== Object.prototype);

/**
 * A copy of a form's values, to find out later whether they have changed. It leaves out empty fields and the helper
 * objects of a store. It also leaves out `files`, the uploads that were running when the button was pressed.
 */
export function contentsOf(input: unknown, files?: ReadonlySet<unknown>): unknown {
  if (input === '' || input === null || files?.has(input)) return undefined;
  if (typeof input !== 'object') return input;
  const fields = Object.entries(input)
    .map(([key, value]) => [key, isHelper(value) ? undefined : contentsOf(value, files)])
    .filter(([, value]) => value !== undefined);
  return fields.length ? Object.fromEntries(fields) : undefined;
}
