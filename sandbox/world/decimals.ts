import Big from 'big.js';

/** Quantities and money never meet as binary fractions. */
export const sum = (values: Iterable<number>) => {
  let total = new Big(0);
  for (const value of values) total = total.plus(value);
  return total.toNumber();
};

export const minus = (value: number, ...others: number[]) =>
  others.reduce((rest, other) => rest.minus(other), new Big(value)).toNumber();

export const times = (value: number, factor: number) => new Big(value).times(factor).toNumber();

/** Rounded half up to the cent. */
export const toCents = (value: number) => new Big(value).round(2, Big.roundHalfUp).toNumber();

/** A quantity or a price as it was typed or sent; 0 when it is none. */
export const toNumber = (value: unknown) => {
  const number = Number(value ?? 0);
  return Number.isFinite(number) ? number : 0;
};
