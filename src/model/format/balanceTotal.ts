import { type Amount, product, quotient } from './arithmetic';
import { NumberFormatRules } from './NumberFormatRules';

/** What a form holds of quantity × price = total, as it was typed. */
export interface PricedLoad {
  quantity: string;
  price: string;
  total: string;
}

/**
 * What follows when one of the three was typed: quantity and price give the total, a total gives the price back, and
 * what is still empty gives nothing. Amounts are rounded half up to the cent; `none` stands where none above 0 comes out.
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
