import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { RouteLines } from '../../../components/order/RouteLines';
import { TagRow } from '../../../components/order/TagRow';
import { DateUtil } from '../../../model/format/DateUtil';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../../model/format/UnitTexts';

interface Props {
  item: CarrierOrderRecord;
  onPress: () => void;
}

/** A carrier order in a list. The title is the other company. */
export function CarrierOrderCard({ item, onPress }: Props) {
  const { orderIdentity, assignor, carrierName, deliveryTime, receivingTime, orderDate, planQty } = item;
  const begin = deliveryTime || receivingTime ? deliveryTime : orderDate;
  return (
    <BillCard onPress={onPress}>
      <BillHead
        title={orderIdentity === 'shipper' ? carrierName : assignor}
        note={DateUtil.convertBusinessTime(begin, receivingTime)}
        status={item.status_Text}
      />
      <RouteLines bill={item} />
      <TagRow
        items={[
          item.goodsName,
          withUnit(planQty, showUnitNameText(item, item.unitType_Text)),
          priceText(item.containTaxPrice, showPriceUnitText(item, item.freightUnit_Text)),
          item.receivingDistance,
        ]}
      />
    </BillCard>
  );
}
