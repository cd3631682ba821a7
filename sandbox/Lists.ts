import dayjs from 'dayjs';

export interface Page {
  SkipCount?: string;
  MaxResultCount?: string;
}

/** The part of a list that a page asks for. */
export const pageOf = <Item>(items: Item[], { SkipCount = '0', MaxResultCount = '1000' }: Page) =>
  items.slice(Number(SkipCount), Number(SkipCount) + Number(MaxResultCount));

/** Whether a time lies within days given as texts, the whole last day included; an empty end is open. */
export const isWithin = (time: string, from = '', to = '') =>
  (!from || time >= from) && (!to || time.slice(0, to.length) <= to);

/** A query value that may come once, often or not at all. */
export const listOf = (value: string | string[] = []) => (Array.isArray(value) ? value : [value]);

/** Times travel as local texts. */
export const timeText = (time?: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');
