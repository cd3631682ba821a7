import type { ConsignmentRow } from '../../api/bill/ConsignmentServiceProxy';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../model/format/UnitTexts';
import { Router } from '../../platform/Router';
import { BillRow } from './BillRow';
import { InfoLine } from './InfoLine';

const { formatAmountNumber, formatWeightNumber } = NumberFormatRules;

/** A waybill in the list of a carrier order or a goods source. */
export function DispatchedWaybillCard({ waybill }: { waybill: ConsignmentRow }) {
  const { id, billCode, status_Text, driverName, carNo, planQty, unitType_Text, freightPrice } = waybill;
  const quantity = (unitType_Text === '车' ? formatAmountNumber : formatWeightNumber)(planQty);
  return (
    <BillRow
      code={billCode}
      status={status_Text}
      onPress={() => Router.push('WayBillDetail', { consignmentId: id })}
    >
      <InfoLine title="司机" value={[driverName, carNo].filter(Boolean).join(' | ')} />
      <InfoLine title="承运重量" value={withUnit(quantity, showUnitNameText(waybill, unitType_Text))} />
      <InfoLine
        title="单价"
        value={priceText(freightPrice, showPriceUnitText(waybill, waybill.freightUnit_Text))}
      />
    </BillRow>
  );
}
