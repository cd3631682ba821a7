import { runInAction } from 'mobx';
import type { FieldRow, RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { shownValue } from '../../components/forms/CommonRow/rowValue';
import type { AskedPicture } from '../../components/pictures/DocumentSlot';
import { NO_ID } from '../../enums/NO_ID';
import { NO_QUESTION, type Seen } from '../../model/actions/Seen';
import { fileTitles } from './nameFiles';

/** A form for a record that other users can change at the same time. */
export interface OpenForm<Values> {
  /** The values in the form. */
  values: Values;
  /** The values on the server when they were last read. Undefined if the form was opened without them. */
  saved?: Values;
  /** The values that were sent last, unless the server has refused them. They may be saved, even without an answer. */
  sent?: Values;
  rows: RowConfig<Values>[];
  papers: readonly AskedPicture<Values>[];
}

/** The server stores a date with zeros, and an area that was not chosen as an id of zeros. */
const plain = (value: unknown) => (value === NO_ID ? '' : String(value ?? '').replace(/-0(?=\d)/g, '-'));

const isSame = (one: unknown, other: unknown) => plain(one) === plain(other);

/** Whether the server has saved a request. Only the fields that are in both count. */
export const isSaved = (request: object, saved: object) =>
  Object.entries(request).every(
    ([field, value]) => !(field in saved) || isSame(value, saved[field as never]),
  );

/** The visible values of a form. Reading a document can also change hidden fields. */
export const shownIn = <Values extends object>({ values, rows, papers }: OpenForm<Values>) => [
  (rows as FieldRow<Values>[]).map(row => (row.hideRow ? undefined : shownValue(row as FieldRow, values))),
  fileTitles(papers).map(([field]) => values[field as keyof Values]),
];

/**
 * Puts the values that are on the server now into `saved` and `values`. Values that the user has changed himself stay.
 * Answers the message about the changes. It is empty if no visible row or picture has changed.
 */
export function mergeChanges<Values extends object>(form: OpenForm<Values>, now: Values) {
  const { values, saved, sent, rows, papers } = form;
  if (!saved) return '';
  form.saved = now;
  const changed = (Object.keys(now) as (keyof Values & string)[]).filter(field =>
    [saved, sent ?? saved, values].every(own => !isSame(now[field], own[field])),
  );
  const untouched = changed.filter(field => {
    // The ids of a region belong to its name.
    const choice = (/^(province|city|district)ID$/.test(field) ? 'areaName' : field) as keyof Values;
    return values[choice] === saved[choice];
  });
  runInAction(() => {
    for (const field of untouched) values[field] = now[field];
  });

  const isChanged = (field?: string) => changed.includes(field as keyof Values & string);
  const labels = [
    ...(rows as FieldRow<Values>[])
      .filter(({ hideRow, name, serverName }) => !hideRow && isChanged(name ?? serverName))
      // If both have changed a field, the user's value stays, and the message contains the other one.
      .map(({ label, name }) =>
        name && values[name] !== now[name] ? `${label}（平台现为“${now[name]}”）` : label,
      ),
    ...fileTitles(papers).flatMap(([field, title]) => (isChanged(field) ? title : [])),
  ];
  return labels.length ? `${[...new Set(labels)].join('、')}已有变动，您没有改动的内容已更新。` : '';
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
