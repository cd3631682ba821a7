import Big from 'big.js';

/** With `Big`, as 0.1 + 0.2 is not 0.3 in JavaScript. */
export const sum = (values: Iterable<number>) => {
  let total = new Big(0);
  for (const value of values) total = total.plus(value);
  return total.toNumber();
};

export const minus = (value: number, ...others: number[]) =>
  others.reduce((rest, other) => rest.minus(other), new Big(value)).toNumber();

export const times = (value: number, factor: number) => new Big(value).times(factor).toNumber();

/** Rounds to cents; half a cent is rounded up. */
export const toCents = (value: number) => new Big(value).round(2, Big.roundHalfUp).toNumber();

/** Converts the app's input to a number. An invalid one becomes 0. */
export const toNumber = (value: unknown) => {
  const number = Number(value ?? 0);
  return Number.isFinite(number) ? number : 0;
};
