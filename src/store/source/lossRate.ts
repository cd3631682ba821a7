import { Validator } from '../../model/checks/Validator';
import type { FilledIn } from '../../model/FilledIn';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { Toast } from '../../platform/Toast';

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

interface Loss {
  lossRate: string;
  lossUnit: LossUnit;
}

/** Such as "2‰". Empty if no loss is allowed. */
export const lossText = ({ lossRate, lossUnit }: Loss) => lossRate && lossRate + lossUnit;

/**
 * Changes the loss in a form when other goods are chosen. A typed one stays, unless these goods count in the other unit.
 * `isSaved`: the form shows a saved load, whose loss may have been typed too. If it is replaced, the user is told.
 */
export function takeLoss(
  form: Loss,
  goods: { lossRate?: number | string; lossUnit_Text?: string } | undefined,
  filledIn: FilledIn,
  isSaved = false,
) {
  const old = lossText(form);
  const unit = lossUnitOf(goods?.lossUnit_Text);
  const isTyped = !filledIn.isOpen('loss', old);
  if (isTyped && unit === form.lossUnit) return;
  form.lossUnit = unit;
  form.lossRate = formatLoss(goods?.lossRate, unit);
  const now = filledIn.note('loss', lossText(form));
  if ((isTyped || isSaved) && now !== old) Toast.info(`允许损耗${old || 0}已改为${now || 0}，请核对`);
}
