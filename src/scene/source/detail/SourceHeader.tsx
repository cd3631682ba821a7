import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { SectionTitle } from '../../../components/order/SectionTitle';
import { ShipperInfoCard } from '../../../components/order/ShipperInfoCard';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { SourceOrderDetailStore } from '../../../store/source/SourceOrderDetailStore';
import { SourceCard } from '../list/SourceCard';
import { FOREIGN } from '../sourceButtons';

interface Props {
  source: SourceOrderRecord;
  /** Whether there are carrier orders or waybills. */
  hasRows: boolean;
}

export function SourceHeader({ source, hasRows }: Props) {
  const { refuseReason, sourceOrderTrend, isSameAgency, runStatus } = source;
  return (
    <>
      {!!refuseReason && <NoticeBar yellowBackgroundText={`拒绝理由：${refuseReason}`} />}
      {isSameAgency === false && runStatus !== 'finish' && <NoticeBar yellowBackgroundText={FOREIGN} />}
      <SourceCard source={source} />
      <ShipperInfoCard data={CardDataBuilder.handleShipperInfo(source)} />
      <InfoGrid source={SourceOrderDetailStore.baseModel} />
      {hasRows && <SectionTitle title={sourceOrderTrend === 'consignment' ? '已调度运单' : '已指派承运单'} />}
    </>
  );
}
