import { compareStructural } from 'mobx';

/** The fields of a record that have changed, with their new values. */
export const changesIn = <Record extends object>(
  before: { [Field in keyof Record]?: unknown },
  now: Record,
  isSame = compareStructural,
) =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => !isSame(value, before[field as keyof Record])),
  ) as Partial<Record>;
