import { compareStructural } from 'mobx';

/** The fields of a record that have changed, with their new values. */
export const changesIn = <Record extends object>(before: Record, now: Record) =>
  Object.fromEntries(
    Object.entries(now).filter(([field, value]) => !compareStructural(value, before[field as keyof Record])),
  ) as Partial<Record>;
