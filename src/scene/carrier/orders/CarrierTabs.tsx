import type { ListSource, Outcome } from 'qmt-app-basic-module/src/ListSource';
import { BillReview } from '../../../api/BillReview';
import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import { searchOf } from '../../../api/bill/Search';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { listsByRole } from '../../../components/lists/listsByRole';
import { TabListComponent } from '../../../components/lists/TabListComponent';
import { CardButtons } from '../../../components/order/CardButtons';
import type { CarrierOrderSearchStatus, OrderIdentityEnum } from '../../../enums/SharedEnums';
import { Router } from '../../../platform/Router';
import { AuthStore } from '../../../store/auth/AuthStore';
import { HomePageDateUtil } from '../../../store/bills/HomePageDateUtil';
import type { OrderDeed } from '../../../store/carrier/CarrierOrderStore';
import { carrierButtons } from '../carrierButtons';
import { CarrierOrderCard } from './CarrierOrderCard';

interface Props {
  Status?: CarrierOrderSearchStatus;
  refreshData?: () => void;
}

/** The title of the list, for an enterprise that is only shipper or only carrier. */
const sides: Record<string, [title: string, side: OrderIdentityEnum]> = {
  shipper: ['发货订单', 'shipper'],
  carrier: ['接货订单', 'carrier'],
};

/** The new values of a carrier order after each action. The list shows them before it is read again. */
const outcomes: Partial<Record<OrderDeed, Outcome<CarrierOrderRecord>>> = {
  refuse: 'gone',
  review: 'gone',
  over: 'gone',
  sent: { status: 'scheduled', status_Text: '调度完成' },
};

/** The carrier orders in one state. */
export class CarrierTabs extends BaseScreen<Props> {
  private readonly kind = AuthStore.enterpriseAuthType;

  private listOf = (side: OrderIdentityEnum): ListSource<CarrierOrderRecord> => ({
    onFetch: query =>
      BillReview.getCarrierOrderService().getListForApp(
        side,
        this.props.Status,
        'assign',
        /* insuredStatus */ 'none',
        /* insurerName */ '',
        /* insuranceProduct */ '',
        /* promoterName */ '',
        query.startTime,
        query.endTime,
        /* sourceOrderNo */ '',
        /* carrierOrderCode */ '',
        /* projectName */ '',
        /* shipperName */ '',
        /* pickUpQrCode */ '',
        ...searchOf(query),
      ),
    partsOf: ({ status }) => status,
    renderItem: (record, { refresh }) => {
      const order = { ...record, orderIdentity: record.orderIdentity ?? side };
      const { id: orderId, orderIdentity, agreementStatus } = order;
      const onDone = (deed?: OrderDeed) => refresh(deed && outcomes[deed]);
      const page = { title: '承运单详情', orderId, orderIdentity, agreementStatus, dispatchCallBack: onDone };
      return (
        <>
          <CarrierOrderCard item={order} onPress={() => Router.push('CarrierDetail', page)} />
          {orderIdentity === 'carrier' && (
            <CardButtons buttons={carrierButtons(order, { showInfo: this.showInfo, onDone })} />
          )}
        </>
      );
    },
  });

  renderView() {
    const [title, side] = sides[this.kind] ?? ['承运订单', 'none'];
    return (
      <TabListComponent
        // After a prepayment, this scene opens again with another state. The list must then be new.
        key={this.props.Status}
        tabTitle={title}
        routes={listsByRole(this.kind === 'shipperAndCarrier', side, this.listOf)}
        inputDate={HomePageDateUtil.chosen}
        refreshData={this.props.refreshData}
      />
    );
  }
}
