import { Validator } from '../../model/checks/Validator';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';

/** The loss that is allowed on the way: in thousandths of the load, or in kilograms. */
export type LossUnit = '‰' | 'kg';

export const lossUnits: LossUnit[] = ['‰', 'kg'];

export const lossUnitOf = (text?: string): LossUnit => (text === 'kg' ? 'kg' : '‰');

/** Thousandths have one decimal. Further decimals are cut off, not rounded. */
export function formatLoss(rate: number | string | undefined, unit: LossUnit) {
  if (!Number(rate)) return '';
  return unit === 'kg'
    ? NumberFormatRules.formatWeightNumber(rate)
    : String(rate).replace(/(\.\d)\d+$/, '$1');
}

export const lossFilter = (unit: LossUnit) =>
  unit === 'kg' ? NumberFormatRules.weightNumber : Validator.numOneMax999;
