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
  ['share: a price that contains the fee', SHARE, record, 'load', '940.00', '60.00'],
  ['surcharge: a price that contains the fee', SURCHARGE, record, 'load', '943.40', '56.60'],
  ['share: a price without the fee', SHARE, { ...record, taxValueMode: 'noTax' }, 'load', '1000.00', '63.83'],
  [
    'surcharge: a price without the fee',
    SURCHARGE,
    { ...record, taxValueMode: 'noTax' },
    'load',
    '1000.00',
    '60.00',
  ],
  ['counted by the signed weight', SHARE, record, 'sign', '893.00', '57.00'],
  ['a fixed price', SURCHARGE, record, 'pricing', '943.40', '56.60'],
  ['many decimals are rounded to cents', SHARE, ton, 'load', '25873.69', '1651.51'],
  ['additions and deductions are not multiplied by the weight', SHARE, adjusted, 'load', '-160.10', '-10.22'],
  [
    'an unknown way of counting: no freight',
    SHARE,
    { ...adjusted, damageFee: 0 },
    'minWeight',
    '-0.10',
    '-0.01',
  ],
] as const)('%s', (_, formula, freight, mode, net, fee) => {
  runInAction(() => {
    TaxStore.taxCalculation = formula;
  });
  expect(TaxFeeCalculator.calculation(freight as WaitPayConsignment, mode)).toEqual({ net, fee });
});

test('the fee on a part includes the parts paid before', () => {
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

test('without the fee, the driver gets the whole price', () => {
  expect(NoTaxFeeCalculator.calculation(ton, 'load')).toEqual({ net: '25873.69', fee: '0.00' });
});
