import { DecimalEnum } from '../../enums/AppEnums';
import { Toast } from '../../platform/Toast';
import { toFixed } from './toFixed';

type Quantity = number | string | undefined;

const decimalPlaces: Record<DecimalEnum, number> = {
  TonKeepNum: 4,
  EstimateTonKeepNum: 4,
  KmKeepNum: 2,
  AmountKeepNum: 0,
  MoneyKeepNum: 2,
  MeterKeepNum: 2,
  VolumeKeepNum: 4,
};

/** Whether the typed text is such a number, or can still become one. */
const typed = (kind: DecimalEnum, integerDigits: string) => {
  const regex = new RegExp(`^[0-9]${integerDigits}([.][0-9]{0,${decimalPlaces[kind]}})?$`);
  return (text: string) => regex.test(text);
};

const format = (kind: DecimalEnum) => (value: Quantity) =>
  toFixed(value, decimalPlaces[kind], kind === DecimalEnum.MoneyKeepNum);

/** The formats of quantities and money, for input and on the screen. */
export const NumberFormatRules = {
  weightNumber: typed(DecimalEnum.TonKeepNum, '{1,4}'),
  estimateWeightNumber: typed(DecimalEnum.EstimateTonKeepNum, '{1,7}'),
  moneyNumber: typed(DecimalEnum.MoneyKeepNum, '+'),

  formatWeightNumber: format(DecimalEnum.TonKeepNum),
  formatMoneyNumber: format(DecimalEnum.MoneyKeepNum),
  formatAmountNumber: format(DecimalEnum.AmountKeepNum),
  formatMeterNumber: format(DecimalEnum.MeterKeepNum),
  formatVolumeNumber: format(DecimalEnum.VolumeKeepNum),

  weightFactor(value: number | string) {
    const fits = Number(value) < 100;
    if (!fits) Toast.info('重量限制0～100以内');
    return fits;
  },
};
