/**
 * An enum of the server, which sends each member with a small first letter: `APP` as "aPP", `Cancled` as "cancled". The
 * compiler also checks comparisons with plain texts, such as `scope === 'aPP'`.
 */
export function serverEnum<const Name extends string>(...names: Name[]) {
  return Object.fromEntries(names.map(name => [name, name[0].toLowerCase() + name.slice(1)])) as {
    readonly [Member in Name]: Uncapitalize<Member>;
  };
}

export type ValueOf<Enum> = Enum[keyof Enum];
