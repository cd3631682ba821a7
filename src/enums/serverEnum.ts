/**
 * An enum of the server. It writes every member as its name with a small first letter, whatever follows:
 * `APP` travels as "aPP", `Cancled` as "cancled". Comparing with the plain text is checked by the compiler too.
 */
export function serverEnum<const Name extends string>(...names: Name[]) {
  return Object.fromEntries(names.map(name => [name, name[0].toLowerCase() + name.slice(1)])) as {
    readonly [Member in Name]: Uncapitalize<Member>;
  };
}

export type ValueOf<Enum> = Enum[keyof Enum];
