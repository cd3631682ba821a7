import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { PickerTime, type PickerTimeProps } from './PickerTime';
import { WheelPicker } from './WheelPicker';

jest.useFakeTimers();

/** Opens the field's wheel, turns it to each text, and answers the reported value and the last notice. */
function choose(props: Partial<PickerTimeProps>, ...turns: string[]) {
  jest.setSystemTime(new Date(2024, 0, 31, 10, 30, 5));
  const reported = jest.fn();
  render(<PickerTime rowType="comTime" placeholder="请选择" {...props} onChange={reported} />);
  fireEvent.press(screen.getAllByRole('button')[0]);
  let notice: string | undefined;
  for (const text of turns) {
    const column = WheelPicker.columns.findIndex(texts => texts.includes(text));
    notice = WheelPicker.turn(column, WheelPicker.columns[column].indexOf(text));
  }
  act(WheelPicker.confirm);
  return [reported.mock.lastCall?.[0], ...(notice ? [notice] : [])];
}

const EARLY = '选择时间不能小于当前时间！';
const LATE = '选择时间不能大于当前时间！';
const date = { rowType: 'date' };
const minutes: Partial<PickerTimeProps> = { timeType: 'mi', format: 'YY-MM-DD HH:mm' };

test.each<[string, Partial<PickerTimeProps>, string[], [value: string | number[], notice?: string]]>([
  ['"date" opens on today', { ...date, select: '2020-1-1' }, [], ['2024年-1月-31日']],
  ['31 January turned to February', date, ['2月'], ['2024年-2月-29日']],
  ['31 January turned to March', date, ['2月', '3月'], ['2024年-3月-31日']],
  ['2023 is no leap year', { select: '2023-01-31' }, ['2月'], [[2023, 2, 28]]],
  ['2100 is no leap year', { ...date, futureTime: 80 }, ['2100年', '2月'], ['2100年-2月-28日']],
  ['one column', { timeType: 'y' }, [], [[2024]]],
  ['two columns from texts', { timeType: 'm', select: ['2023', '05'] }, [], [[2023, 5]]],
  ['six columns', { timeType: 's' }, ['9月', '0秒'], [[2024, 9, 30, 10, 30, 0]]],
  ['opens on the stored time', { ...minutes, select: '2023-05-07 08:03:00' }, [], ['2023-05-07 08:03']],
  [
    'not before the start day',
    { startTime: [2024, 2, 10], select: [2024, 3, 31] },
    ['1月'],
    [[2024, 2, 29], EARLY],
  ],
  [
    'not before the start hour',
    { startTime: () => [2024, 1, 31, 10], timeType: 'h' },
    ['0时'],
    [[2024, 1, 31, 10], EARLY],
  ],
  [
    'not after the end',
    { ...minutes, endTime: () => [2024, 1, 31, 10, 30] },
    ['59分'],
    ['2024-01-31 10:30', LATE],
  ],
  [
    'with an end before the start, the end counts',
    { startTime: [2024, 6], endTime: [2024, 3, 1] },
    ['5日'],
    [[2024, 3, 1], LATE],
  ],
])('%s', (_name, props, turns, outcome) => {
  expect(choose(props, ...turns)).toEqual(outcome);
});

test('长期 is a hundred years from now, and a second press restores the date', () => {
  const reported = jest.fn();
  const field = (select: string) => (
    <PickerTime rowType="date" showLongTerm select={select} onChange={reported} />
  );
  const { rerender } = render(field('2030-1-2'));
  fireEvent.press(screen.getByRole('checkbox', { name: '长期', checked: false }));
  expect(reported).toHaveBeenLastCalledWith('2124年-1月-31日');
  rerender(field('2124-1-31'));
  // The wheel offers it too.
  fireEvent.press(screen.getByText('2124-1-31'));
  act(WheelPicker.chooseLongTerm);
  fireEvent.press(screen.getByRole('checkbox', { name: '长期', checked: true }));
  expect(reported).toHaveBeenLastCalledWith('2030-1-2');
});

test('offers the current year also after 2030', () => {
  jest.setSystemTime(new Date(2035, 4, 1));
  render(<PickerTime rowType="comTime" startTime={[1980]} length={50} />);
  fireEvent.press(screen.getByRole('button'));
  expect(WheelPicker.columns[0].at(-1)).toBe('2035年');
});
