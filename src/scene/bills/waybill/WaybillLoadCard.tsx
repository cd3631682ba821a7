import type { ConsignmentDetail } from '../../../api/bill/ConsignmentServiceProxy';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { RouteLines } from '../../../components/order/RouteLines';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { priceText, withUnit } from '../../../model/format/UnitTexts';

/** The goods of a waybill, with the loaded and the signed quantity. */
export function WaybillLoadCard({ waybill }: { waybill: ConsignmentDetail }) {
  const card = CardDataBuilder.handleWayBillDetailInfoCardData(waybill);
  return (
    <BillCard>
      <BillHead
        title={card.goods}
        facts={[withUnit(card.amount, card.unit), priceText(card.price, card.priceUnit)]}
      />
      <RouteLines
        showContacts
        bill={{
          deliveryName: card.pickupCompany,
          deliveryAddress: card.pickupAddress,
          deliveryContacts: card.pickupContact,
          deliveryMobileNo: card.pickupTel,
          receivingName: card.dischargeCompany,
          receivingAddress: card.dischargeAddress,
          receivingContacts: card.dischargeContact,
          receivingMobileNo: card.dischargeTel,
        }}
        loaded={withUnit(card.zhuang, card.unit)}
        signed={withUnit(card.xie, card.unit)}
      />
    </BillCard>
  );
}
