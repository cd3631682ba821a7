import { createRef } from 'react';
import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import type { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { DispatchPage } from '../../../components/order/DispatchPage';
import { CarrierOrderDispatchInterface } from '../../../store/carrier/CarrierOrderDispatchInterface';
import { DispathStore } from '../../../store/carrier/DispathStore';
import { dispatchRows } from '../../../store/carrier/dispatchRows';
import { DispatchButtons } from './DispatchButtons';
import { DriverProceeds } from './DriverProceeds';

interface Props {
  orderId?: string;
  /** Shown until the order is loaded again. */
  order?: CarrierOrderRecord;
  /** Called when the screen closes, if a truck was sent. `sent`: nothing is left to dispatch. */
  dispatchCallBack?: (deed?: 'sent') => void;
}

export class Dispatch extends BaseScreen<Props> {
  private form = createRef<CommonRow>();

  initData() {
    DispathStore.initOpenOilModal(this.showModal);
  }

  fetchData() {
    const { order, orderId = order?.id ?? '' } = this.props;
    if (order) DispathStore.initSource(order);
    else DispathStore.getSetting();
    DispathStore.getDetail(new CarrierOrderDispatchInterface(orderId));
  }

  clearData() {
    const { isAdd, isAllSent } = DispathStore;
    if (isAdd) this.props.dispatchCallBack?.(isAllSent ? 'sent' : undefined);
    DispathStore.clearData();
  }

  private get rows() {
    const [driver, ...rest] = dispatchRows();
    return [driver, { rowType: 'view' as const, view: <DriverProceeds isInForm /> }, ...rest];
  }

  renderView() {
    const { dataSource: order, failure, hideBtn, reload, onChangeText } = DispathStore;
    return (
      <DispatchPage
        order={order}
        failure={failure}
        onRefresh={reload}
        form={this.form}
        array={this.rows}
        valueChangedHandler={onChangeText}
      >
        <DispatchButtons
          form={this.form}
          callType={2}
          dispatchCallBack={this.props.dispatchCallBack}
          isLast={hideBtn}
        />
      </DispatchPage>
    );
  }
}
