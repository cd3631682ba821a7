import dayjs from 'dayjs';

/** The default ranges of lists; "货源" is that of the goods sources on offer. */
export type DateType = '三个月' | '半年' | '一年' | '货源';

/** The date chip above a list: none, two days, or one month. */
export type TimeViewType = '空视图' | '按天视图' | '按月视图';

export interface ListDateInfo {
  startTime: string;
  endTime: string;
  monthDate?: string;
}

/** What was chosen: a kind of range, which always ends today, or days of one's own. */
export type DateChoice = DateType | ListDateInfo;

const months: Record<DateType, number> = { 三个月: 3, 半年: 6, 一年: 12, 货源: 6 };

export class ListDateUtils {
  /** The days that a choice means now: the app may stay open over midnight. */
  static daysOf(choice: DateChoice): ListDateInfo {
    return typeof choice === 'string' ? ListDateUtils.getDetaultDate(choice) : choice;
  }

  /** The range that ends today. */
  static getDetaultDate(dateType: DateType): Required<ListDateInfo> {
    const today = dayjs();
    return {
      startTime: today.subtract(months[dateType], 'month').format('YYYY-MM-DD'),
      endTime: today.format('YYYY-MM-DD'),
      monthDate: today.format('YYYY-M'),
    };
  }
}
