import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import { BillRow } from '../../../components/order/BillRow';
import { InfoLine } from '../../../components/order/InfoLine';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../../model/format/UnitTexts';
import { Router } from '../../../platform/Router';

/** The order of one carrier for a part of a goods source. */
export function SourceCarrierOrderCard({ order }: { order: CarrierOrderRecord }) {
  const { id, billCode, status_Text, carrierName, carrierContacts, planQty, freightPrice } = order;
  return (
    <BillRow
      code={billCode}
      status={status_Text}
      onPress={() => Router.push('CarrierDetail', { orderId: id, orderIdentity: 'shipper' })}
    >
      <InfoLine title="联   系 人" value={[carrierName, carrierContacts].filter(Boolean).join(' | ')} />
      <InfoLine
        title="承运重量"
        value={withUnit(planQty, ` ${showUnitNameText(order, order.unitType_Text)}`)}
      />
      <InfoLine
        title="单        价"
        value={priceText(freightPrice, showPriceUnitText(order, order.freightUnit_Text))}
      />
    </BillRow>
  );
}
