import type { GoodsUnitTypeEnum } from '../../enums/SharedEnums';
import { NumberFormatRules } from './NumberFormatRules';

/** The input for a quantity: vehicles are counted, all other goods can have decimals. */
export const quantityField = (unit?: GoodsUnitTypeEnum) =>
  unit === 'cube'
    ? ({ keyboardType: 'number-pad' } as const)
    : ({ keyboardType: 'numeric', regular: NumberFormatRules.estimateWeightNumber } as const);
