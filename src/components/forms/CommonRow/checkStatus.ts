import { RegexVerifier } from '../../../model/checks/RegexVerifier';
import type { AnyValues, FieldRow } from './RowConfig';
import { placeholderOf, shownValue, textOf } from './rowValue';

function passesRule(value: string, rule: FieldRow['submitReg']) {
  if (rule === undefined) return true;
  if (typeof rule === 'function') return !!rule(value);
  if (typeof rule === 'string') return RegexVerifier.verifyDataReg(value, rule);
  return rule;
}

/** Checks the value of one row. `tips` is the error message. */
export function checkStatus(row: FieldRow, values?: AnyValues) {
  const value = textOf(shownValue(row, values));
  const isPassed = !(row.isRequired && !value) && passesRule(value, row.submitReg);
  const { submitTip } = row;
  const tip = typeof submitTip === 'function' ? submitTip(value) : submitTip;
  return { isPassed, tips: isPassed ? '' : tip || placeholderOf(row) };
}
