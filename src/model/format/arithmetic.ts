import Big from 'big.js';

export type Amount = number | string | undefined;

const read = (amount: Amount) => new Big(amount === '' ? 0 : (amount ?? Number.NaN));

/**
 * Calculates with decimal digits, without the rounding errors of JavaScript numbers. An empty text counts as 0. If a
 * value is no number, the result is NaN.
 */
const exact =
  (calculate: (result: Big, next: Big) => Big) =>
  (first: Amount, ...others: Amount[]) => {
    try {
      return others.map(read).reduce(calculate, read(first)).toNumber();
    } catch {
      return Number.NaN;
    }
  };

export const sum = exact((result, next) => result.plus(next));
export const difference = exact((result, next) => result.minus(next));
export const product = exact((result, next) => result.times(next));
/** NaN when divided by 0. */
export const quotient = exact((result, next) => result.div(next));
