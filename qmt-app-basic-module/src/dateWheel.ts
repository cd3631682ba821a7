import { WheelPicker } from './WheelPicker';

/** The last column of a date wheel: year, month, day, hour, minute or second. */
export type TimeType = 'y' | 'm' | 'd' | 'h' | 'mi' | 's';

const TYPES: TimeType[] = ['y', 'm', 'd', 'h', 'mi', 's'];
const UNITS = ['年', '月', '日', '时', '分', '秒'];

/** `month` counts from 1. */
export const daysInMonth = (year: number, month: number) => new Date(year, month, 0).getDate();

/** Times are lists of numbers: year, month, day, hour, minute, second. The last ones may be missing. */
export interface DateWheel {
  title: string;
  timeType: TimeType;
  /** The default is now. */
  selected?: number[];
  startTime?: number[];
  endTime?: number[];
  /** The first and the last year. */
  years?: [first: number, last: number];
  onLongTerm?: () => void;
  onConfirm: (time: number[]) => void;
}

/** Answers the function that closes the wheel. */
export function openDateWheel(wheel: DateWheel) {
  const { title, timeType, selected = now(), startTime = [], endTime = [], onLongTerm, onConfirm } = wheel;
  // After 2030, the current year is the last one.
  const [firstYear, lastYear] = wheel.years ?? [1980, Math.max(2030, new Date().getFullYear())];
  const firsts = [firstYear, 1, 1, 0, 0, 0].slice(0, TYPES.indexOf(timeType) + 1);
  const toTime = (positions: number[]) => firsts.map((first, i) => first + (positions[i] ?? 0));
  const toPositions = (time: number[]) => firsts.map((first, i) => (time[i] ?? first) - first);

  const columns = (positions: number[]) => {
    const [year, month] = toTime(positions);
    const lengths = [lastYear - firstYear + 1, 12, daysInMonth(year, month), 24, 60, 60];
    return firsts.map((first, i) => Array.from({ length: lengths[i] }, (_, n) => `${first + n}${UNITS[i]}`));
  };

  const correct = (positions: number[]) => {
    const time = toTime(positions);
    const notBefore = kept(time, startTime, Math.max);
    const notAfter = kept(notBefore, endTime, Math.min);
    let notice: string | undefined;
    if (String(notBefore) !== String(time)) notice = '选择时间不能小于当前时间！';
    if (String(notAfter) !== String(notBefore)) notice = '选择时间不能大于当前时间！';
    return { selected: toPositions(notAfter), notice };
  };

  return WheelPicker.open({
    title,
    columns,
    correct,
    selected: correct(toPositions(selected)).selected,
    onLongTerm,
    onConfirm: positions => onConfirm(toTime(positions)),
  });
}

/** Limits a time to a bound. `choose` is `Math.max` for the earliest time and `Math.min` for the latest. */
function kept(time: number[], bound: number[], choose: (value: number, limit: number) => number) {
  const result = [...time];
  for (let i = 0; i < Math.min(time.length, bound.length); i++) {
    result[i] = choose(time[i], bound[i]);
    if (result[i] !== bound[i]) break;
  }
  return result;
}

function now() {
  const time = new Date();
  return [
    time.getFullYear(),
    time.getMonth() + 1,
    time.getDate(),
    time.getHours(),
    time.getMinutes(),
    time.getSeconds(),
  ];
}
