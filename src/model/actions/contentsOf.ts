import { NO_ID } from '../../enums/NO_ID';

const isHelper = (value: unknown) =>
  typeof value === 'function' ||
  (!!value &&
    typeof value === 'object' &&
    !Array.isArray(value) &&
    Object.getPrototypeOf(value) !== Object.prototype);

/** Several pictures of one field are sent as one text. */
const without = (files: ReadonlySet<string>, text: string) =>
  text
    .split(',')
    .filter(part => !files.has(part))
    .join();

/**
 * A copy of a form's values, to find out later whether they have changed. It leaves out empty fields and the helper
 * objects of a store. It also leaves out `files`, the uploads that were running when the button was pressed.
 */
export function contentsOf(input: unknown, files?: ReadonlySet<string>): unknown {
  if (typeof input === 'string') return (files ? without(files, input) : input) || undefined;
  if (input === null) return undefined;
  if (typeof input !== 'object') return input;
  const fields = Object.entries(input)
    .map(([key, value]) => [key, isHelper(value) ? undefined : contentsOf(value, files)])
    .filter(([, value]) => value !== undefined);
  return fields.length ? Object.fromEntries(fields) : undefined;
}

/** How the server's inputs say that nothing was chosen or typed. */
const blanks: unknown[] = [undefined, 0, 'none', NO_ID];

/** Whether a form has only been filled in: all that stood there before still does. Both are contents. */
export function isFilledIn(before: unknown, now: unknown): boolean {
  if (blanks.includes(before)) return true;
  if (typeof before !== 'object' || typeof now !== 'object') return Object.is(before, now);
  return Object.entries(before!).every(([key, value]) => isFilledIn(value, now![key as keyof typeof now]));
}
