/** An amount of a settlement, with two decimals unless it is zero. */
export const toFloat = (amount?: number | string | null) =>
  Number(amount) ? Number(amount).toFixed(2) : '0';
