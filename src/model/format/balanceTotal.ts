import type { FilledIn } from '../FilledIn';
import { type Amount, product, quotient } from './arithmetic';
import { NumberFormatRules } from './NumberFormatRules';

/** The three input fields of quantity × price = total. */
export interface PricedLoad {
  quantity: string;
  price: string;
  total: string;
}

/**
 * Answers the change that follows after the user has typed a field. Of price and total, the one that was typed last
 * stays, and the other one is calculated. Amounts are rounded half up to cents. A result that is not above 0 is
 * replaced by `none`.
 */
export function balanceTotal(
  { quantity, price, total }: PricedLoad,
  typed: keyof PricedLoad,
  filledIn: FilledIn,
  none: Omit<PricedLoad, 'quantity'> = { price: '0', total: '0' },
): Partial<PricedLoad> {
  // From now on, the price follows the total, also if it was typed.
  if (typed === 'total') filledIn.note('price', price);
  if (typed === 'total' || (typed === 'quantity' && Number(total) > 0 && filledIn.isOpen('price', price))) {
    if (!(Number(quantity) > 0)) return {};
    return { price: filledIn.note('price', inCents(quotient(total, quantity)) || none.price) };
  }
  // From now on, the total follows the price, also if that was calculated.
  filledIn.forget('price');
  const other = typed === 'quantity' ? price : quantity;
  return other ? { total: inCents(product(quantity, price)) || none.total } : {};
}

function inCents(amount: Amount) {
  const text = NumberFormatRules.formatMoneyNumber(amount);
  return Number(text) > 0 ? text : '';
}
