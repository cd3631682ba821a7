import { runInAction } from 'mobx';
import type { WaitPayConsignment } from '../../api/bill/SettleAccountServiceProxy';
import { NoTaxFeeCalculator, TaxFeeCalculator } from './freightCalculators';
import { TaxStore } from './TaxStore';

const record = {
  transportPrice: 100,
  truck_UnitAmount: 10,
  sign_UnitAmount: 9.5,
  receivableFee: 1000,
  increaseFee: 0,
  reduceFee: 0,
  damageFee: 0,
  taxValueMode: 'haveTax',
} as WaitPayConsignment;
const ton = { ...record, transportPrice: 528.25, truck_UnitAmount: 48.98, taxValueMode: 'noTax' } as const;
const adjusted = { ...record, increaseFee: 0.1, reduceFee: 0.2, damageFee: 1100 };

const SHARE = 0;
const SURCHARGE = 1;

beforeEach(() =>
  runInAction(() => {
    TaxStore.taxRateByPlatform = 6;
  }),
);

test.each([
  ['the fee is taken out of a price that contains it', SHARE, record, 'load', '940.00', '60.00'],
  ['the same as a surcharge', SURCHARGE, record, 'load', '943.40', '56.60'],
  [
    'the fee comes on top of a price without it',
    SHARE,
    { ...record, taxValueMode: 'noTax' },
    'load',
    '1000.00',
    '63.83',
  ],
  ['the same as a surcharge', SURCHARGE, { ...record, taxValueMode: 'noTax' }, 'load', '1000.00', '60.00'],
  ['what was signed for', SHARE, record, 'sign', '893.00', '57.00'],
  ['a fixed price', SURCHARGE, record, 'pricing', '943.40', '56.60'],
  ['awkward decimals', SHARE, ton, 'load', '25873.69', '1651.51'],
  ['additions and deductions are never scaled', SHARE, adjusted, 'load', '-160.10', '-10.22'],
  ['no mode, no freight', SHARE, { ...adjusted, damageFee: 0 }, 'minWeight', '-0.10', '-0.01'],
] as const)('%s', (_, formula, freight, mode, net, fee) => {
  runInAction(() => {
    TaxStore.taxCalculation = formula;
  });
  expect(TaxFeeCalculator.calculation(freight as WaitPayConsignment, mode)).toEqual({ net, fee });
});

test('the fee on a part counts what was paid before', () => {
  for (const [formula, fee] of [
    [SHARE, '63.83'],
    [SURCHARGE, '60.00'],
  ] as const) {
    runInAction(() => {
      TaxStore.taxCalculation = formula;
    });
    expect(TaxFeeCalculator.taxPrice('900', 100)).toBe(fee);
  }
  expect(NoTaxFeeCalculator.taxPrice('900', 100)).toBe('0.00');
});

test('without the fee the price is the freight', () => {
  expect(NoTaxFeeCalculator.calculation(ton, 'load')).toEqual({ net: '25873.69', fee: '0.00' });
});
