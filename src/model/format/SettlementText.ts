import { NumberFormatRules } from './NumberFormatRules';

/** An amount with two decimals, but zero as "0". */
export const toFloat = (amount?: number | string) =>
  Number(amount) ? NumberFormatRules.formatMoneyNumber(amount) : '0';
