import { NumberFormatRules } from './NumberFormatRules';

/** An amount of a settlement, with two decimals unless it is zero. */
export const toFloat = (amount?: number | string | null) =>
  Number(amount) ? NumberFormatRules.formatMoneyNumber(amount) : '0';
