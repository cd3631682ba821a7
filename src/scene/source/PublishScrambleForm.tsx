import { useEffect, useState } from 'react';
import type { ReOpenScrambleInput } from '../../api/bill/ScrambleServiceProxy';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { PublishFields } from '../../components/order/PublishFields';
import { Validator } from '../../model/checks/Validator';
import { showUnitNameText } from '../../model/format/UnitTexts';
import type { PublishUnit } from '../../model/settings/publishUnits';

export type Reopening = Omit<ReOpenScrambleInput, 'sourceOrderId'>;

interface Props {
  currentOrder: SourceOrderRecord;
  /** Told of the values at once, and of every edit. */
  onChange: (value: Reopening) => void;
}

/** The unit under which the source is shown, with its value. */
const shownUnit = ({ unitName, unitType, unitType_Text, ...order }: SourceOrderRecord): PublishUnit =>
  unitName || !order.publishUnitType_Text
    ? { name: unitName || unitType_Text || '', value: unitType }
    : { name: order.publishUnitType_Text, value: order.publishUnitType };

/** How much drivers may take of a source whose scramble was closed, and for how much. */
export function PublishScrambleForm({ currentOrder, onChange }: Props) {
  const { scramblePlanQty, unitPrice, unitType_Text, publishQty, adPrice } = currentOrder;
  const [quantity, setQuantity] = useState(scramblePlanQty ?? '0');
  const [price, setPrice] = useState(String(unitPrice ?? ''));
  const [unit, setUnit] = useState(() => shownUnit(currentOrder));

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's function is new at each drawing
  useEffect(() => {
    onChange({ price: Number(price), publishQty: quantity, publishUnitType: unit.value ?? 'none' });
  }, [price, quantity, unit]);

  const sourceUnit = showUnitNameText(currentOrder, unitType_Text);
  return (
    <PublishFields
      load={currentOrder}
      now={`当前承运数量及单价：${publishQty ?? 0}${sourceUnit}，${adPrice ?? ''}元/${sourceUnit}`}
      quantity={String(quantity)}
      price={price}
      unit={unit}
      priceUnit={sourceUnit}
      priceRule={Validator.numTwo}
      onQuantity={setQuantity}
      onPrice={setPrice}
      onUnit={setUnit}
    />
  );
}
