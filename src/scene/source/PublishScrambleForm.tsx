import { useEffect, useState } from 'react';
import type { ReOpenScrambleInput } from '../../api/bill/ScrambleServiceProxy';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { PublishFields } from '../../components/order/PublishFields';
import { Validator } from '../../model/checks/Validator';
import {
  priceText,
  publishedUnit,
  showPriceUnitText,
  showUnitNameText,
  whole,
} from '../../model/format/UnitTexts';
import type { PublishUnit } from '../../model/settings/publishUnits';
import { SourceOrderDetailStore } from '../../store/source/SourceOrderDetailStore';

export type Reopening = Omit<ReOpenScrambleInput, 'sourceOrderId'>;

interface Props {
  currentOrder: SourceOrderRecord;
  /** Called with the initial values, and after every change. */
  onChange: (value: Reopening) => void;
}

/** The unit on the screen: the goods' own, or the car if they were offered by the car. */
function shownUnit({ unitName, unitType, unitType_Text, ...order }: SourceOrderRecord): PublishUnit {
  const name = unitName || order.publishUnitType_Text || unitType_Text || '';
  return { name, value: name === unitName || name === unitType_Text ? unitType : 'cube' };
}

/** The form that opens a goods source for drivers again, with quantity and price. */
export function PublishScrambleForm({ currentOrder, onChange }: Props) {
  const { scramblePlanQty, unitPrice, unitType_Text, publishQty, adPrice } = currentOrder;
  const unsent = SourceOrderDetailStore.unsentOffer(currentOrder);
  const [quantity, setQuantity] = useState(unsent?.publishQty ?? scramblePlanQty ?? '0');
  const [price, setPrice] = useState(String(unsent?.price ?? unitPrice ?? ''));
  const [unit, setUnit] = useState(() =>
    unsent
      ? publishedUnit({ ...currentOrder, ...unsent, publishUnitType_Text: '车' })
      : shownUnit(currentOrder),
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's function is new at each drawing
  useEffect(() => {
    onChange({ price: Number(price), publishQty: quantity, publishUnitType: unit.value ?? 'none' });
  }, [price, quantity, unit]);

  /** If the unit has changed, the user must type the quantity again. The price keeps its own unit. */
  const chooseUnit = (chosen: PublishUnit) => {
    if (chosen.value !== unit.value) setQuantity('');
    setUnit(chosen);
  };

  const sourceUnit = showUnitNameText(currentOrder, unitType_Text);
  const priceUnit = showPriceUnitText(currentOrder, `元/${sourceUnit}`);
  return (
    <PublishFields
      load={currentOrder}
      now={`当前承运数量及单价：${publishQty ?? 0}${sourceUnit}${whole`，${priceText(adPrice, priceUnit)}`}`}
      quantity={String(quantity)}
      price={price}
      unit={unit}
      priceUnit={priceUnit}
      priceRule={Validator.numTwo}
      onQuantity={setQuantity}
      onPrice={setPrice}
      onUnit={chooseUnit}
    />
  );
}
