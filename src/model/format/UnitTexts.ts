interface UnitNames {
  unitName?: string | null;
  goodsUnit_txt?: string | null;
  priceUnit_txt?: string | null;
}

/** A record's own name of its unit, or else the server's name of the unit's kind. */
const own = (field: keyof UnitNames) => (record: UnitNames | null | undefined, other?: string | null) =>
  record ? record[field] || other || '' : '';

export const showUnitNameText = own('unitName');
export const showUnitText = own('goodsUnit_txt');
export const showPriceUnitText = own('priceUnit_txt');

/** An amount with its unit; a missing one shows nothing, not its unit alone. */
export const withUnit = (amount: number | string | null | undefined, unit: string) =>
  amount == null || amount === '' ? '' : `${amount}${unit}`;

/** A goods unit with its weight, such as "袋 (0.5吨)". */
export const showProportionUnitText = (proportion: number | string | null | undefined, unitName: string) =>
  proportion && proportion !== '0' ? `${unitName} (${proportion}吨)` : unitName;
