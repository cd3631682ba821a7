import { CommonList, type CommonListProps } from 'qmt-app-basic-module/src/CommonList';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { createRef } from 'react';
import { BillReview } from '../../../api/BillReview';
import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import type { ConsignmentRow } from '../../../api/bill/ConsignmentServiceProxy';
import { ButtonBar } from '../../../components/buttons/ButtonBar';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { DispatchedWaybillCard } from '../../../components/order/DispatchedWaybillCard';
import type { SourceOrderTrend } from '../../../enums/SharedEnums';
import { Events } from '../../../platform/Events';
import { Router } from '../../../platform/Router';
import { waybillsOf } from '../../../store/carrier/waybillsOf';
import { SourceOrderDetailStore } from '../../../store/source/SourceOrderDetailStore';
import { SourceImages } from '../SourceImages';
import { sourceButtons } from '../sourceButtons';
import { SourceCarrierOrderCard } from './SourceCarrierOrderCard';
import { SourceHeader } from './SourceHeader';

interface Props {
  orderId: string;
  /** Decides which list is on the page: carrier orders, or the waybills of trucks that the shipper has sent himself. */
  sourceOrderTrend?: SourceOrderTrend;
}

type Row = CarrierOrderRecord | ConsignmentRow;

/** The page of a goods source for its shipper, with its carrier orders or waybills. */
export class SourceDetail extends BaseScreen<Props, { hasRows: boolean }> {
  state = { hasRows: false };
  private list = createRef<CommonList<Row>>();

  initData() {
    SourceOrderDetailStore.setOrderId(this.props.orderId);
  }

  fetchData() {
    this.endWhenLeft(Events.on('updateSourceDetail', () => this.list.current?.onRefresh()));
  }

  clearData() {
    SourceOrderDetailStore.removeData();
  }

  private get isDirect() {
    return this.props.sourceOrderTrend === 'consignment';
  }

  private load = async (query: ListQuery) => {
    const rows: Promise<{ items: Row[] }> = this.isDirect
      ? waybillsOf({ sourceId: this.props.orderId }, query)
      : this.getOrders(query);
    const [answer] = await Promise.all([rows, SourceOrderDetailStore.getDetailInfo(this.props.orderId)]);
    return answer;
  };

  private getOrders({ skip, take }: ListQuery) {
    const { orderId } = this.props;
    return BillReview.getCarrierOrderService().getListForSourceOrderDetail(
      orderId,
      'sourceOrder',
      /* billCode */ '',
      /* status */ 'none',
      /* sourceOrderNo */ '',
      skip,
      take,
    );
  }

  private showCode = () => {
    const { dataSource } = SourceOrderDetailStore;
    if (!dataSource) return;
    const { scrambleIdentify = '', shipperName } = dataSource;
    Router.push('OrderQRCode', {
      dataSource,
      scrambleIdentify,
      enterpriseName: shipperName,
      orderLabel: '货源单号：',
    });
  };

  private renderRow: CommonListProps<Row>['renderItem'] = row =>
    this.isDirect ? (
      <DispatchedWaybillCard waybill={row as ConsignmentRow} />
    ) : (
      <SourceCarrierOrderCard order={row as CarrierOrderRecord} />
    );

  renderView() {
    const { dataSource: source } = SourceOrderDetailStore;
    const buttons = source ? sourceButtons(source, { showInfo: this.showInfo, place: 'detail' }) : [];
    const hasCode = source?.assignMode === 'scramble' && !!source.scrambleIdentify;
    return (
      <>
        <NavigationBar
          title="货源详情"
          rightIcon={hasCode ? SourceImages.qrcode_icon : undefined}
          rightLabel="订单二维码"
          onRight={this.showCode}
        />
        <CommonList<Row>
          ref={this.list}
          pageSize={20}
          // The page has no choice of dates, and must also show older trucks.
          dateType="一年"
          onFetch={this.load}
          onAnswer={({ items }) => this.setState({ hasRows: !!items?.length })}
          header={source && (() => <SourceHeader source={source} hasRows={this.state.hasRows} />)}
          renderItem={this.renderRow}
          endSpace={16}
        />
        <ButtonBar buttons={buttons} />
      </>
    );
  }
}
