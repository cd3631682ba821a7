import { CommonList } from 'qmt-app-basic-module/src/CommonList';
import type { ListQuery } from 'qmt-app-basic-module/src/ListSource';
import { createRef } from 'react';
import { BillReview } from '../../../api/BillReview';
import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import type { ConsignmentRow } from '../../../api/bill/ConsignmentServiceProxy';
import { mustExist } from '../../../api/mustExist';
import { ButtonBar } from '../../../components/buttons/ButtonBar';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { DispatchedWaybillCard } from '../../../components/order/DispatchedWaybillCard';
import type { AgreementStatus, OrderIdentityEnum } from '../../../enums/SharedEnums';
import { findContract } from '../../../model/findContract';
import { Router } from '../../../platform/Router';
import type { OrderAction, OrderDeed } from '../../../store/carrier/CarrierOrderStore';
import { waybillsOf } from '../../../store/carrier/waybillsOf';
import { CarrierImages } from '../CarrierImages';
import { carrierButtons } from '../carrierButtons';
import { CarrierOrderHeader } from './CarrierOrderHeader';

interface Props {
  orderId: string;
  /** The user's side of the order. Only the carrier has buttons. */
  orderIdentity?: OrderIdentityEnum;
  title?: string;
  agreementStatus?: AgreementStatus;
  /** Called after every change. */
  dispatchCallBack?: (deed?: OrderDeed) => void;
}

interface State {
  order?: CarrierOrderRecord;
  /** The address of the electronic contract. */
  contract?: string;
  hasWaybills: boolean;
}

/** After a refusal or the end, the order is no longer in the list that the user came from. */
const isLast = (deed?: OrderDeed) => deed === 'refuse' || deed === 'over';

/** The page of a carrier order, with the trucks that were sent for it. */
export class CarrierDetail extends BaseScreen<Props, State> {
  state: State = { hasWaybills: false };
  private list = createRef<CommonList<ConsignmentRow>>();

  private load = async (query: ListQuery) => {
    const waybills = waybillsOf({ orderId: this.props.orderId }, query);
    const [answer] = await Promise.all([waybills, query.skip ? undefined : this.loadOrder()]);
    return answer;
  };

  private loadOrder = async () => {
    const { orderId, agreementStatus } = this.props;
    const record = await mustExist(BillReview.getCarrierOrderService().getDetail(orderId));
    const order = { ...record, agreementStatus: agreementStatus ?? record.agreementStatus };
    this.setState({ order });
    if (!this.state.contract) findContract(order.billCode).then(contract => this.setState({ contract }));
  };

  private onDone = (deed?: OrderDeed) => {
    if (!isLast(deed)) this.list.current?.onRefresh();
    this.props.dispatchCallBack?.(deed);
  };

  private leadOn = (deed: OrderAction) => {
    if (isLast(deed)) Router.pop();
  };

  private showCode = () => {
    const { order } = this.state;
    if (order)
      Router.push('OrderQRCode', {
        dataSource: order,
        scrambleIdentify: order.scrambleIdentify ?? '',
        enterpriseName: order.carrierName,
        orderLabel: '承运单号：',
      });
  };

  renderView() {
    const { title = '承运单详情', orderIdentity } = this.props;
    const { order, contract, hasWaybills } = this.state;
    const buttons =
      order && orderIdentity === 'carrier'
        ? carrierButtons(order, {
            showInfo: this.showInfo,
            onDone: this.onDone,
            leadOn: this.leadOn,
            isDetail: true,
          })
        : [];
    return (
      <>
        <NavigationBar
          title={title}
          rightIcon={order?.scrambleIdentify ? CarrierImages.qrcode_icon : undefined}
          rightLabel="订单二维码"
          onRight={this.showCode}
        />
        <CommonList<ConsignmentRow>
          ref={this.list}
          pageSize={20}
          timeViewType="按天视图"
          onFetch={this.load}
          onAnswer={({ items }) => this.setState({ hasWaybills: !!items?.length })}
          header={
            order && (() => <CarrierOrderHeader {...{ order, orderIdentity, contract, hasWaybills }} />)
          }
          renderItem={waybill => <DispatchedWaybillCard waybill={waybill} />}
          endSpace={16}
        />
        <ButtonBar buttons={buttons} />
      </>
    );
  }
}
