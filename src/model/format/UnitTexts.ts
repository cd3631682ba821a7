import type { OrderFields } from '../../api/bill/OrderFields';
import { NumberFormatRules } from './NumberFormatRules';

interface UnitNames {
  unitName?: string;
  goodsUnit_txt?: string;
  priceUnit_txt?: string;
}

/** The unit name in the record. If it is missing, the given name. */
const own = (field: keyof UnitNames) => (record: UnitNames | undefined, other?: string) =>
  record ? record[field] || other || '' : '';

export const showUnitNameText = own('unitName');
export const showUnitText = own('goodsUnit_txt');
export const showPriceUnitText = own('priceUnit_txt');

type Published = Pick<
  OrderFields,
  'unitName' | 'unitType' | 'unitType_Text' | 'publishUnitType' | 'publishUnitType_Text'
>;

/** The unit in which drivers take a load. Usually it is the load's own unit, but it can also be offered by the car. */
export function publishedUnit(order: Published) {
  const { unitType, publishUnitType, publishUnitType_Text } = order;
  const isOwn = !publishUnitType || publishUnitType === 'none' || publishUnitType === unitType;
  return isOwn
    ? { name: showUnitNameText(order, order.unitType_Text), value: unitType }
    : { name: publishUnitType_Text ?? '', value: publishUnitType };
}

/** An amount with its unit. Empty if there is no amount. */
export const withUnit = (amount: number | string | undefined, unit: string) =>
  amount == null || amount === '' ? '' : `${amount}${unit}`;

/** A text with values in it, such as whole`信誉分${score}`. Empty if a value is missing. */
export const whole = (texts: TemplateStringsArray, ...values: (number | string | undefined)[]) =>
  values.some(value => value == null || value === '')
    ? ''
    : texts.map((text, at) => text + (values[at] ?? '')).join('');

/** A name with a second one, such as "张伟（鲁A12345）". Either may be missing. */
export const named = (name = '', second?: string) => name + whole`（${second}）`;

/** A price with its cents and its unit, such as "88.00元/吨". */
export const priceText = (price: number | string | undefined, unit: string) =>
  withUnit(NumberFormatRules.formatMoneyNumber(price), unit);

/** A goods unit with its weight, such as "袋 (0.5吨)". */
export const showProportionUnitText = (proportion?: number | string, unitName = '') =>
  proportion && proportion !== '0' ? `${unitName} (${proportion}吨)`.trimStart() : unitName;
