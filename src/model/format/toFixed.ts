import Big from 'big.js';

/**
 * Rounds half up on the decimal digits, so that 1.005 gives "1.01". A number with fewer decimals stays as it is, or
 * is filled up with zeros if `pad` is true. If the value is no number, the result is "".
 */
export function toFixed(value: number | string | undefined, places: number, pad = false) {
  let number: Big;
  try {
    number = new Big(value ?? '');
  } catch {
    return '';
  }
  const written = String(value);
  const digits = /e/i.test(written) ? number.toFixed() : written;
  const decimals = digits.split('.')[1]?.length ?? 0;
  return pad || decimals > places ? number.round(places, Big.roundHalfUp).toFixed(places) : digits;
}
