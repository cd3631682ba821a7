import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../../api/BillReview';
import type { ReceiptRow } from '../../../api/bill/ReceiptServiceProxy';
import { searchOf } from '../../../api/bill/Search';
import { listsByRole } from '../../../components/lists/listsByRole';
import { TabListComponent } from '../../../components/lists/TabListComponent';
import { WaybillCard } from '../../../components/order/WaybillCard';
import type { OrderIdentityEnum, ReceiptFilterStatus } from '../../../enums/SharedEnums';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { Router } from '../../../platform/Router';
import { HomePageDateUtil } from '../../../store/bills/HomePageDateUtil';

interface Props {
  /** The name of the state. Each card shows it. */
  title: string;
  status: ReceiptFilterStatus;
  /** The enterprise is both shipper and carrier. */
  isDoubleRole: boolean;
  orderIdentity: OrderIdentityEnum;
  refreshData?: () => void;
}

/** The return bills in one state. */
export function ReturnOrderListTab({ title, status, isDoubleRole, orderIdentity, refreshData }: Props) {
  const listOf = (side: OrderIdentityEnum): ListSource<ReceiptRow> => ({
    rowKey: ({ consignmentId }) => consignmentId,
    onFetch: query =>
      BillReview.getReceiptService().getReceiptList(
        side,
        status,
        /* orderDate_Start */ undefined,
        /* orderDate_End */ undefined,
        /* projectName */ undefined,
        query.startTime,
        query.endTime,
        /* consignmentNo */ undefined,
        /* acceptanceCode */ undefined,
        /* shipperName */ '',
        /* pickUpQrCode */ undefined,
        ...searchOf(query),
      ),
    renderItem(returnBill, { refresh }) {
      const identity = returnBill.orderIdentity ?? side;
      const card = CardDataBuilder.handleRuturnOrderCardData(
        { ...returnBill, orderIdentity: identity },
        title,
      );
      if (orderIdentity === 'shipper') card.price = '';
      return (
        <WaybillCard
          item={card}
          callBack={() => {
            const { consignmentId, receiptStatus, isAllowFinish, blockReason } = returnBill;
            Router.push('WayBillProgress', {
              consignmentId,
              isFromReturnbill: true,
              receiptStatus,
              isAllowFinish,
              blockReason,
              refreshCallback(isRefused) {
                // After the carrier has confirmed it, the bill still waits for the shipper.
                const isWaiting = identity === 'carrier' && status === 'unconfirmed' && !isRefused;
                refresh(isWaiting ? { receiptStatus: 'none' } : 'gone');
              },
            });
          }}
        />
      );
    },
  });
  return (
    <TabListComponent
      tabTitle="回单"
      routes={listsByRole(isDoubleRole, orderIdentity, listOf)}
      inputDate={HomePageDateUtil.chosen}
      refreshData={refreshData}
    />
  );
}
