import { runInAction } from 'mobx';
import type { FieldRow, RowConfig } from '../../components/forms/CommonRow/RowConfig';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';
import type { Seen } from '../../model/actions/Seen';

interface OpenForm<Values> {
  values: Values;
  rows: RowConfig<Values>[];
  papers: readonly AskedPicture<Values>[];
}

/**
 * Takes into an open form what others have stored since it was opened, but for the fields that the user has changed
 * himself. What stands there as in his form is no news: he may have stored it without an answer. Answers the sentence
 * that tells him, or nothing where no row and no picture is concerned.
 */
export function takeOver<Values extends object>(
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
      // What both have changed stays as it is here, so the other value is told.
      .map(({ label, name }) =>
        name && values[name] !== now[name] ? `${label}（现存为“${now[name]}”）` : label,
      ),
    ...papers.filter(({ slot }) => isChanged(slot.name)).map(({ slot }) => slot.bottomTitle),
  ];
  return labels.length ? `${labels.join('、')}已有变动，您没有改动的内容已更新。` : '';
}

/** Asks before a record is sent of which `learn` has something to tell that the user has not seen in his form. */
export const seenNews = <Record>(
  read: () => Promise<Record | undefined>,
  learn: (now: Record) => string,
  question: string,
): Seen<Record | undefined> => ({
  record: undefined,
  read,
  differs(now) {
    const news = now && learn(now);
    return { content: news ? news + question : '' };
  },
});
