import { runInAction } from 'mobx';
import type { FieldRow, RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { shownValue } from '../../components/forms/CommonRow/rowValue';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';
import { NO_ID } from '../../enums/NO_ID';
import { NO_QUESTION, type Seen } from '../../model/actions/Seen';

interface OpenForm<Values> {
  values: Values;
  rows: RowConfig<Values>[];
  papers: readonly AskedPicture<Values>[];
}

/** The server stores a date with zeros, and an area that was not chosen as an id of zeros. */
const plain = (value: unknown) => (value === NO_ID ? '' : String(value ?? '').replace(/-0(?=\d)/g, '-'));

/** Whether the server has stored a request. Only the fields that are in both count. */
export const isStored = (sent: object, stored: object) =>
  Object.entries(sent).every(
    ([field, value]) => !(field in stored) || plain(value) === plain(stored[field as never]),
  );

/** The visible values of a form. Reading a document can also change hidden fields. */
export const shownIn = <Values extends object>({ values, rows, papers }: OpenForm<Values>) => [
  (rows as FieldRow<Values>[]).map(row => (row.hideRow ? undefined : shownValue(row as FieldRow, values))),
  papers.map(({ slot }) => values[slot.name]),
];

/**
 * Puts changes by other users into an open form, except for fields that the user has changed himself. `sent` contains
 * the values that he has sent last: they may be stored, even without an answer. Answers the message about the changes.
 * It is empty if no visible row or picture has changed.
 */
export function mergeChanges<Values extends object>(
  { values, rows, papers }: OpenForm<Values>,
  before: Values,
  now: Values,
  sent: object = {},
) {
  const changed = (Object.keys(now) as (keyof Values & string)[]).filter(field =>
    [before, values, sent].every(own => !(field in own) || plain(now[field]) !== plain(own[field as never])),
  );
  runInAction(() => {
    for (const field of changed) if (values[field] === before[field]) values[field] = now[field];
  });

  const isChanged = (field?: string) => changed.includes(field as keyof Values & string);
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
