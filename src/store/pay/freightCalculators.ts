import type { WaitPayConsignment } from '../../api/bill/SettleAccountServiceProxy';
import type { BalanceTypeEnum } from '../../enums/SharedEnums';
import { type Amount, difference, product, quotient, sum } from '../../model/format/arithmetic';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { TaxCalculationEnum, TaxStore } from './TaxStore';

const { formatMoneyNumber: money } = NumberFormatRules;

interface FreightCalculator {
  /** What a driver is due, and the service fee on it. */
  calculation(record: WaitPayConsignment, mode: BalanceTypeEnum): { net: string; fee: string };
  /** The fee on a part of it and on what was paid before. */
  taxPrice(typed: Amount, paid: Amount): string;
}

function grossOf(record: WaitPayConsignment, mode: BalanceTypeEnum) {
  switch (mode) {
    case 'load':
      return product(record.transportPrice, record.truck_UnitAmount);
    case 'sign':
      return product(record.transportPrice, record.sign_UnitAmount);
    case 'pricing':
      return record.receivableFee;
    default:
      return 0;
  }
}

/** What has been paid of a freight. */
export const paidOf = ({ alreadyPayMoney }: WaitPayConsignment) => alreadyPayMoney ?? 0;

const adjustmentOf = ({ increaseFee, reduceFee, damageFee }: WaitPayConsignment) =>
  difference(increaseFee || 0, reduceFee || 0, damageFee || 0);

/** The fee is a share of the whole payment, or a surcharge on the freight. */
const isShare = () => TaxStore.taxCalculation === TaxCalculationEnum.ServiceFeesandTaxFees;

function feeOn(net: Amount) {
  const rate = TaxStore.taxRateByPlatform;
  return money(quotient(product(net, rate), isShare() ? difference(100, rate) : 100));
}

/** The payment contains the platform's service fee: it is taken out of a price that contains it, or comes on top. */
export const TaxFeeCalculator: FreightCalculator = {
  calculation(record, mode) {
    const rate = record.taxValueMode === 'haveTax' ? TaxStore.taxRateByPlatform : 0;
    const gross = grossOf(record, mode);
    const freight = isShare()
      ? quotient(product(gross, difference(100, rate)), 100)
      : quotient(product(gross, 100), sum(100, rate));
    const net = money(sum(freight, adjustmentOf(record)));
    return { net, fee: feeOn(net) };
  },
  taxPrice: (typed, paid) => feeOn(sum(typed, paid)),
};

export const NoTaxFeeCalculator: FreightCalculator = {
  calculation: (record, mode) => ({
    net: money(sum(grossOf(record, mode), adjustmentOf(record))),
    fee: money(0),
  }),
  taxPrice: () => money(0),
};
