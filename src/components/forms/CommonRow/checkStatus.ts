import { RowType } from 'qmt-app-basic-module/src/RowType';
import { RegexVerifier } from '../../../model/checks/RegexVerifier';
import type { RowConfig } from './RowConfig';

const choices: string[] = [
  RowType.RowPicker,
  RowType.RowAddress,
  RowType.RowDate,
  RowType.ComTimesPicker,
  RowType.ComPicker,
];

function testedValue({ rowType = '', initValue, select }: RowConfig) {
  if (rowType === RowType.RowInput) return initValue ?? '';
  if (!choices.includes(rowType)) return '';
  return Array.isArray(select) ? select.join('') : (select ?? '');
}

function passesRule(value: string, rule: RowConfig['submitReg']) {
  if (rule === undefined) return true;
  if (typeof rule === 'function') return !!rule(value);
  if (typeof rule === 'string') return RegexVerifier.verifyDataReg(value, rule);
  return rule;
}

/** Tests the value of one row; `tips` says what is wrong with it. */
export function checkStatus(row: RowConfig) {
  const value = testedValue(row);
  const isPassed = !(row.isRequired && !value) && passesRule(value, row.submitReg);
  return { isPassed, tips: isPassed ? '' : row.submitTip || row.placeholder || '' };
}
