import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import { BillCard } from '../../../components/order/BillCard';
import { BillHead } from '../../../components/order/BillHead';
import { CarrierInfoCard } from '../../../components/order/CarrierInfoCard';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { RouteLines } from '../../../components/order/RouteLines';
import { SectionTitle } from '../../../components/order/SectionTitle';
import { ShipperInfoCard } from '../../../components/order/ShipperInfoCard';
import type { OrderIdentityEnum } from '../../../enums/SharedEnums';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { withUnit } from '../../../model/format/UnitTexts';

interface Props {
  order: CarrierOrderRecord;
  /** The user's side of the order. */
  orderIdentity?: OrderIdentityEnum;
  /** The address of the electronic contract. */
  contract?: string;
  hasWaybills: boolean;
}

export function CarrierOrderHeader({ order, orderIdentity, contract, hasWaybills }: Props) {
  const { goods, amount, unit, price, priceUnit, status } = CardDataBuilder.handleCarrierBasicInfo(order);
  const isRefused = order.status === 'refused' && orderIdentity === 'shipper';
  return (
    <>
      {isRefused && !!order.refuseReason && (
        <NoticeBar yellowBackgroundText={`拒绝理由: ${order.refuseReason}`} />
      )}
      <BillCard>
        <BillHead
          title={goods}
          facts={[withUnit(amount, unit), withUnit(price, priceUnit)]}
          status={status}
        />
        <RouteLines bill={order} showContacts />
      </BillCard>
      <InfoGrid source={CardDataBuilder.handleDeliveryInfo({ ...order, url: contract }, '电子合同')} />
      <ShipperInfoCard data={CardDataBuilder.handleShipperInfo(order)} />
      <CarrierInfoCard carrierInfo={order} />
      {order.status === 'running' && (
        <NoticeBar yellowBackgroundText={CardDataBuilder.handleCarrierDetailYellowBackgroundText(order)} />
      )}
      {hasWaybills && <SectionTitle title="已调度运单" />}
    </>
  );
}
