import { DateUtil } from './DateUtil';

afterEach(() => jest.useRealTimers());

test.each([
  ['2019年5月10日', '2019-05-10'],
  ['2019.5.10', '2019-05-10'],
  ['2019/05/10', '2019-05-10'],
  ['2019-05-10 08:00:00', '2019-05-10'],
  ['2019-5', '2019-05'],
  ['2024-02-29', '2024-02-29'],
  ['2019-02-29', ''],
  ['2019-02-31', ''],
  ['2019-13-01', ''],
  ['20190510', ''],
  ['2019-05-10-01', ''],
  ['2019.05.10 至 2029.05.10', ''],
  ['不详', ''],
  ['', ''],
  [undefined, ''],
])('the date %s on a document is read as %s', (text, date) => {
  expect(DateUtil.dateIsValid(text)).toBe(date);
});

test('a document without an end date is valid for 100 years', () => {
  jest.useFakeTimers({ now: new Date(2026, 2, 5) });
  expect(DateUtil.dateIsValid('长期')).toBe('2126-3-5');
});

test('times of the server are read as local times, with or without seconds', () => {
  const time = '2026-03-05 08:05';
  expect(DateUtil.getCurrentTimeStamp(time)).toBe(new Date(2026, 2, 5, 8, 5).getTime() / 1000);
  expect(DateUtil.getCurrentTimeStamp('2026/03/05 08:05:00')).toBe(DateUtil.getCurrentTimeStamp(time));
  expect(DateUtil.format(DateUtil.getMoreOneMinuteTimeStamp('2026-03-05 23:59:00'))).toBe('2026-03-06 00:00');
  expect(DateUtil.getCurrentTimeStamp('明天')).toBeNaN();
});

test.each([
  [DateUtil.handleRegisterTime('2019年-05月-10日'), '2019-05-10'],
  [DateUtil.handleRegisterTime('2019年05月10日'), '2019-05-10'],
  [DateUtil.handleRegisterTime(''), undefined],
  [DateUtil.serviceTimeConvertTimeWithoutSecond('2019-05-10 08:05:09'), '2019-05-10 08:05'],
  [DateUtil.serviceTimeConvertTimeWithoutSecond('/'), ''],
  [DateUtil.convertBusinessTime('2019-05-10 08:00:00', '2019-05-12 08:00:00'), '2019-05-10 ~ 2019-05-12'],
  [DateUtil.convertBusinessTime('2019-05-10 08:00:00'), '2019-05-10发布'],
  [DateUtil.convertBusinessTime(), ''],
])('times are shown in a short form (%#)', (shown, text) => {
  expect(shown).toBe(text);
});
