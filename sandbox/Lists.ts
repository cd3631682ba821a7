import dayjs from 'dayjs';

export interface Page {
  SkipCount?: string;
  MaxResultCount?: string;
}

export const pageOf = <Item>(items: Item[], { SkipCount = '0', MaxResultCount = '1000' }: Page) =>
  items.slice(Number(SkipCount), Number(SkipCount) + Number(MaxResultCount));

/** Whether a time is between two days, including the whole last day. An empty day means no limit. */
export const isWithin = (time: string, from = '', to = '') =>
  (!from || time >= from) && (!to || time.slice(0, to.length) <= to);

/** A parameter may be in the query once, several times or not at all. */
export const listOf = (value: string | string[] = []) => (Array.isArray(value) ? value : [value]);

/** A time in the format of the API. */
export const timeText = (time?: dayjs.ConfigType) => dayjs(time).format('YYYY-MM-DD HH:mm:ss');
