/** Splits a record into the named fields and the rest. */
export function splitFields<Values extends object, Name extends keyof Values>(
  values: Values,
  names: readonly Name[],
): [Pick<Values, Name>, Omit<Values, Name>] {
  const entries = Object.entries(values);
  const isNamed = ([name]: [string, unknown]) => (names as readonly string[]).includes(name);
  return [
    Object.fromEntries(entries.filter(isNamed)) as Pick<Values, Name>,
    Object.fromEntries(entries.filter(entry => !isNamed(entry))) as Omit<Values, Name>,
  ];
}
