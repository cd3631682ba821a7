const isHelper = (value: unknown) =>
  typeof value === 'function' ||
  (!!value &&
    typeof value === 'object' &&
    !Array.isArray(value) &&
    Object.getPrototypeOf(value) !== Object.prototype);

/**
 * A copy of what stands in a form, by which a later one is compared. Empty fields leave no trace, nor do the helpers that
 * a store holds, nor `files`: those that were on their way when the button was pressed.
 */
export function contentsOf(input: unknown, files?: ReadonlySet<unknown>): unknown {
  if (input === '' || input === null || files?.has(input)) return undefined;
  if (typeof input !== 'object') return input;
  const fields = Object.entries(input)
    .map(([key, value]) => [key, isHelper(value) ? undefined : contentsOf(value, files)])
    .filter(([, value]) => value !== undefined);
  return fields.length ? Object.fromEntries(fields) : undefined;
}
