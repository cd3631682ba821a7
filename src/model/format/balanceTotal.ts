import { type Amount, product, quotient } from './arithmetic';
import { NumberFormatRules } from './NumberFormatRules';

/** The three input fields of quantity × price = total. */
export interface PricedLoad {
  quantity: string;
  price: string;
  total: string;
}

/**
 * Updates the other fields after the user has typed one. Quantity and price give the total. Quantity and total give
 * the price. Amounts are rounded half up to cents. A result that is not above 0 is replaced by `none`.
 */
export function balanceTotal(
  load: PricedLoad,
  typed: keyof PricedLoad,
  none: Omit<PricedLoad, 'quantity'> = { price: '0', total: '0' },
): PricedLoad {
  const { quantity, price, total } = load;
  const hasPrice = Number(price) > 0;
  if (typed === 'total' || (typed === 'quantity' && !hasPrice && Number(total) > 0)) {
    return Number(quantity) > 0 ? { ...load, price: inCents(quotient(total, quantity)) || none.price } : load;
  }
  const other = typed === 'quantity' ? price : quantity;
  return other ? { ...load, total: inCents(product(quantity, price)) || none.total } : load;
}

function inCents(amount: Amount) {
  const text = NumberFormatRules.formatMoneyNumber(amount);
  return Number(text) > 0 ? text : '';
}
