import dayjs from 'dayjs';

/** The default date ranges of lists. "货源" is for the list of offered loads. */
export type DateType = '三个月' | '半年' | '一年' | '货源';

/** The date filter above a list: none, from day to day, or one month. */
export type TimeViewType = '空视图' | '按天视图' | '按月视图';

export interface ListDateInfo {
  startTime: string;
  endTime: string;
  monthDate?: string;
}

/** A default range, which always ends today, or the days that the user chose. */
export type DateChoice = DateType | ListDateInfo;

const months: Record<DateType, number> = { 三个月: 3, 半年: 6, 一年: 12, 货源: 6 };

export class ListDateUtils {
  /** The days to show. Computed each time: the app may stay open over midnight. */
  static daysOf(choice: DateChoice): ListDateInfo {
    return typeof choice === 'string' ? ListDateUtils.getDetaultDate(choice) : choice;
  }

  /** The days for a request. A default range includes the newest records even if the date of the phone is wrong. */
  static withNextMonth(choice: DateChoice): ListDateInfo {
    if (typeof choice !== 'string') return choice;
    const { startTime } = ListDateUtils.getDetaultDate(choice);
    return { startTime, endTime: dayjs().add(1, 'month').format('YYYY-MM-DD') };
  }

  static getDetaultDate(dateType: DateType): Required<ListDateInfo> {
    const today = dayjs();
    return {
      startTime: today.subtract(months[dateType], 'month').format('YYYY-MM-DD'),
      endTime: today.format('YYYY-MM-DD'),
      monthDate: today.format('YYYY-M'),
    };
  }
}
