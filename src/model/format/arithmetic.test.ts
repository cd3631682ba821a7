import { difference, product, quotient, sum } from './arithmetic';

test.each([
  [product('528.25', 48.98), 25873.685],
  [product(2.01, 1000), 2010],
  [difference(300.3, '100.1', 200.2), 0],
  [sum(0.1, '0.2', ''), 0.3],
  [quotient(99, 0.3), 330],
  [quotient(1, ''), Number.NaN],
  [product('12', '面议'), Number.NaN],
  [sum(5, undefined), Number.NaN],
  [difference(undefined, 5), Number.NaN],
])('decimals are calculated exactly (%#)', (result, expected) => {
  expect(result).toBe(expected);
});
