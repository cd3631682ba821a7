import { compareStructural } from 'mobx';

/** The fields of a record that are no longer what they were, as they are now. */
export const changesIn = <Record extends object>(before: Record, now: Record) =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => !compareStructural(value, before[field as keyof Record])),
  ) as Partial<Record>;
