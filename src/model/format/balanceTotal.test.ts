import { FilledIn } from '../FilledIn';
import { balanceTotal, type PricedLoad } from './balanceTotal';

test.each([
  ['quantity=48.98 price=528.25', '48.98 × 528.25 = 25873.69'],
  ['price=12.5 quantity=3', '3 × 12.5 = 37.50'],
  ['quantity=10 price=5 total=45', '10 × 4.50 = 45'],
  ['total=100 quantity=3', '3 × 33.33 = 100'],
  // Key by key, the quantity 48 begins with 4.
  ['total=3360 quantity=4 quantity=48', '48 × 70.00 = 3360'],
  ['price=5 total=3360 quantity=40 quantity= quantity=48', '48 × 70.00 = 3360'],
  ['total=3360 quantity=48 price=70 quantity=40', '40 × 70 = 2800.00'],
  ['total=3360 quantity=48 quantity= total= quantity=4 quantity=48', '48 × 70.00 = 3360.00'],
  ['price=5 total=100', ' × 5 = 100'],
  ['quantity=10 price=5 price=', '10 ×  = 0'],
  ['quantity=10 price=5 quantity=', ' × 5 = 0'],
  ['quantity=10 price=5 total=', '10 × 0 = '],
])('after typing %s, the form shows %s', (steps, shown) => {
  const load: PricedLoad = { quantity: '', price: '', total: '' };
  const filledIn = new FilledIn();
  for (const step of steps.split(' ')) {
    const [field, text] = step.split('=') as [keyof PricedLoad, string];
    load[field] = text;
    Object.assign(load, balanceTotal(load, field, filledIn));
  }
  expect(`${load.quantity} × ${load.price} = ${load.total}`).toBe(shown);
});
