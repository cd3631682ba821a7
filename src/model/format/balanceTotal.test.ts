import { balanceTotal, type PricedLoad } from './balanceTotal';

test.each([
  ['quantity=48.98 price=528.25', '48.98 × 528.25 = 25873.69'],
  ['price=12.5 quantity=3', '3 × 12.5 = 37.50'],
  ['quantity=10 price=5 total=45', '10 × 4.50 = 45'],
  ['total=100 quantity=3', '3 × 33.33 = 100'],
  ['price=5 total=100', ' × 5 = 100'],
  ['quantity=10 price=5 price=', '10 ×  = 0'],
  ['quantity=10 price=5 quantity=', ' × 5 = 0'],
  ['quantity=10 price=5 total=', '10 × 0 = '],
])('after typing %s, the form shows %s', (steps, shown) => {
  let load: PricedLoad = { quantity: '', price: '', total: '' };
  for (const step of steps.split(' ')) {
    const [field, text] = step.split('=') as [keyof PricedLoad, string];
    load = balanceTotal({ ...load, [field]: text }, field);
  }
  expect(`${load.quantity} × ${load.price} = ${load.total}`).toBe(shown);
});
