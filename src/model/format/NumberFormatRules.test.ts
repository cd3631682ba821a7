import { NumberFormatRules } from './NumberFormatRules';

const {
  formatMoneyNumber,
  formatWeightNumber,
  formatAmountNumber,
  weightNumber,
  estimateWeightNumber,
  moneyNumber,
} = NumberFormatRules;

test.each([
  [5, '5.00'],
  ['5.1', '5.10'],
  [0.1 + 0.2, '0.30'],
  [1.005, '1.01'],
  [2.675, '2.68'],
  [99.995, '100.00'],
  [300.3 - 100.1 - 200.2, '0.00'],
  [100.1 + 200.2 - 300.3, '0.00'],
  [-1.005, '-1.01'],
  [1e21, '1000000000000000000000.00'],
  ['', ''],
  [undefined, ''],
  [Number.NaN, ''],
  ['面议', ''],
])('the amount %s is shown as %s', (value, text) => {
  expect(formatMoneyNumber(value)).toBe(text);
});

test.each([
  [formatWeightNumber, 12.5, '12.5'],
  [formatWeightNumber, 12.34567, '12.3457'],
  [formatWeightNumber, '12.30000', '12.3000'],
  [formatWeightNumber, 9999.99995, '10000.0000'],
  [formatWeightNumber, 1e-7, '0.0000'],
  [formatAmountNumber, 9.5, '10'],
  [formatAmountNumber, 7.49, '7'],
])('quantities are shown with the right number of decimals (%#)', (format, value, text) => {
  expect(format(value)).toBe(text);
});

test.each([
  [weightNumber, ['1234.1234', '12.', '0'], ['12345', '1.12345', '', '.5', '-1', '1 ']],
  [estimateWeightNumber, ['1234567.1234'], ['12345678']],
  [moneyNumber, ['123456789.12'], ['1.234', '1,000']],
])('no more digits can be typed than the number may have (%#)', (accepts, right, wrong) => {
  expect(right.filter(text => !accepts(text))).toEqual([]);
  expect(wrong.filter(accepts)).toEqual([]);
});
