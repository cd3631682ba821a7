import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';

dayjs.extend(customParseFormat);

const recognised = /^(\d{4})-(\d{1,2})(?:-(\d{1,2}))?(?: \S*)?$/;

const read = (time: string) => dayjs(time.replace(/[,/]/g, '-'));

/** Converts dates between documents, date wheels and the server. */
export class DateUtil {
  /** Turns a date from a document into "YYYY-MM-DD". Answers "" if it is invalid. */
  static dateIsValid(text?: string) {
    if (!text) return '';
    if (text === '永久' || text === '长期') return dayjs().add(100, 'year').format('YYYY-M-D');
    const [, year, ...parts] = recognised.exec(text.replace(/[年月./]/g, '-').replace('日', '')) ?? [];
    const date = [year, ...parts.filter(Boolean).map(part => part.padStart(2, '0'))].join('-');
    return dayjs(date, ['YYYY-MM-DD', 'YYYY-MM'], true).isValid() ? date : '';
  }

  /** Converts the date of a date wheel, such as "2019年-05月-10日". */
  static handleRegisterTime(text?: string) {
    return (
      text
        ?.replace(/[年月]/g, '-')
        .replace('日', '')
        .replace(/--/g, '-') || undefined
    );
  }

  static serviceTimeConvertNormalTime(time?: string) {
    return time?.split(' ')[0] ?? '';
  }

  static serviceTimeConvertTimeWithoutSecond(time?: string) {
    return time && time !== '/' ? time.replace(/(\d+:\d+):\d+.*$/, '$1') : '';
  }

  static convertBusinessTime(start?: string, end?: string) {
    const [first, last] = [start, end].map(DateUtil.serviceTimeConvertNormalTime);
    if (first && last) return `${first} ~ ${last}`;
    return last || (first && `${first}发布`);
  }

  /** The current time in the format for the limits of a date wheel. */
  static getNowTimeForArr() {
    const now = dayjs();
    return [now.year(), now.month() + 1, now.date(), now.hour(), now.minute(), now.second()];
  }

  /** The date and time for a Unix time in seconds. */
  static format(seconds: number) {
    return dayjs.unix(seconds).format('YYYY-MM-DD HH:mm');
  }

  static getCurrentTimeStamp(time: string) {
    return read(time).unix();
  }

  static getMoreOneMinuteTimeStamp(time: string) {
    return DateUtil.getCurrentTimeStamp(time) + 60;
  }
}
