import type { WaitPayConsignment } from '../../api/bill/SettleAccountServiceProxy';
import type { BalanceTypeEnum } from '../../enums/SharedEnums';
import { type Amount, difference, product, quotient, sum } from '../../model/format/arithmetic';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { TaxCalculationEnum, TaxStore } from './TaxStore';

const { formatMoneyNumber: money } = NumberFormatRules;

interface FreightCalculator {
  /** `net` is the driver's money, `fee` the service fee on it. */
  calculation(record: WaitPayConsignment, mode: BalanceTypeEnum): { net: string; fee: string };
  /** The service fee on this part and on all parts paid before. */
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

export const paidOf = ({ alreadyPayMoney }: WaitPayConsignment) => alreadyPayMoney ?? 0;

const adjustmentOf = ({ increaseFee, reduceFee, damageFee }: WaitPayConsignment) =>
  difference(increaseFee || 0, reduceFee || 0, damageFee || 0);

/** True: the fee is a share of the whole payment. False: it is added to the freight. */
const isShare = () => TaxStore.taxCalculation === TaxCalculationEnum.ServiceFeesandTaxFees;

function feeOn(net: Amount) {
  const rate = TaxStore.taxRateByPlatform;
  return money(quotient(product(net, rate), isShare() ? difference(100, rate) : 100));
}

/** With the service fee. If the price contains the fee, it is taken out, otherwise it is added. */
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
