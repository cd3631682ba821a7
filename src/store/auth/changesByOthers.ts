import { runInAction } from 'mobx';
import type { FieldRow, RowConfig } from '../../components/forms/CommonRow/RowConfig';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';
import { NO_QUESTION, type Seen } from '../../model/actions/Seen';

interface OpenForm<Values> {
  values: Values;
  rows: RowConfig<Values>[];
  papers: readonly AskedPicture<Values>[];
}

/**
 * Puts changes by other users into an open form, except for fields that the user has changed himself. Equal values
 * are no change: the user may have saved them himself without an answer. Answers the message about the changes. It is
 * empty if no visible row or picture has changed.
 */
export function mergeChanges<Values extends object>(
  { values, rows, papers }: OpenForm<Values>,
  before: Values,
  now: Values,
) {
  const changed = (Object.keys(now) as (keyof Values)[]).filter(
    field => now[field] !== before[field] && now[field] !== values[field],
  );
  runInAction(() => {
    for (const field of changed) if (values[field] === before[field]) values[field] = now[field];
  });

  const isChanged = (field?: string) => changed.includes(field as keyof Values);
  const labels = [
    ...(rows as FieldRow<Values>[])
      .filter(({ hideRow, name, serverName }) => !hideRow && isChanged(name ?? serverName))
      // If both have changed a field, the user's value stays, and the message contains the other one.
      .map(({ label, name }) =>
        name && values[name] !== now[name] ? `${label}（现存为“${now[name]}”）` : label,
      ),
    ...papers.filter(({ slot }) => isChanged(slot.name)).map(({ slot }) => slot.bottomTitle),
  ];
  return labels.length ? `${labels.join('、')}已有变动，您没有改动的内容已更新。` : '';
}

/** Reads the record again before a request. If `follow` answers a message about changes, the user must confirm. */
export const seenChanges = <Record>(
  read: () => Promise<Record | undefined>,
  follow: (now: Record) => string,
  question: string,
): Seen<Record | undefined> => ({
  record: undefined,
  read,
  follow(now) {
    const news = now && follow(now);
    return news ? { content: news + question } : NO_QUESTION;
  },
});
