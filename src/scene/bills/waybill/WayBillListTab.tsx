import type { ListSource } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../../api/BillReview';
import type { ConsignmentRow } from '../../../api/bill/ConsignmentServiceProxy';
import { searchOf } from '../../../api/bill/Search';
import { listsByRole } from '../../../components/lists/listsByRole';
import { TabListComponent } from '../../../components/lists/TabListComponent';
import { WaybillCard } from '../../../components/order/WaybillCard';
import { TestIds } from '../../../components/TestIds';
import type { ConsignmentSearchStatus, OrderIdentityEnum } from '../../../enums/SharedEnums';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { Router } from '../../../platform/Router';
import { HomePageDateUtil } from '../../../store/bills/HomePageDateUtil';

interface Props {
  status: ConsignmentSearchStatus;
  /** The enterprise is both shipper and carrier. */
  isDoubleRole: boolean;
  orderIdentity: OrderIdentityEnum;
  refreshData?: () => void;
}

/** The waybills in one state. */
export function WayBillListTab({ status, isDoubleRole, orderIdentity, refreshData }: Props) {
  const listOf = (side: OrderIdentityEnum): ListSource<ConsignmentRow> => ({
    onFetch: query =>
      BillReview.getConsignmentService().getConsignmentListApp(
        side,
        status,
        /* insuredStatus */ 'none',
        /* promoterName */ '',
        /* code */ '',
        /* statusTimeBegin */ '',
        /* statusTimeEnd */ '',
        query.startTime,
        query.endTime,
        /* consignmentNo */ '',
        /* carrierOrderCode */ '',
        /* acceptanceCode */ undefined,
        /* showLoadingAmount */ undefined,
        /* showAcceptanceAmount */ undefined,
        /* settleStatus */ 'none',
        /* payStatus */ 'none',
        /* projectName */ undefined,
        /* shipperName */ '',
        /* pickUpQrCode */ '',
        /* invoiceStatus */ undefined,
        ...searchOf(query),
      ),
    renderItem(waybill, { index, refresh }) {
      const card = CardDataBuilder.handleNewWayBillCardData(waybill);
      if (orderIdentity === 'shipper') card.price = '';
      if ((waybill.orderIdentity ?? side) === 'carrier') card.showJudgeBtn = false;
      return (
        <WaybillCard
          item={card}
          testID={`${orderIdentity}-${TestIds.TestBill.billTrail}-${index}`}
          callBack={() => Router.push('WayBillDetail', { consignmentId: waybill.id })}
          evaluateCall={() =>
            Router.push('EvaluateTab', {
              ConsignmentId: waybill.id,
              order: waybill,
              evaluateOver: () => refresh(),
            })
          }
        />
      );
    },
  });
  return (
    <TabListComponent
      tabTitle="运单"
      routes={listsByRole(isDoubleRole, orderIdentity, listOf)}
      inputDate={HomePageDateUtil.chosen}
      refreshData={refreshData}
    />
  );
}
