import { createRef } from 'react';
import { ActionButton } from '../../../components/buttons/ActionButton';
import type { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { DispatchPage } from '../../../components/order/DispatchPage';
import { ExceptionDispatchInterface } from '../../../store/bills/ExceptionDispatchInterface';
import { DispathStore } from '../../../store/carrier/DispathStore';
import { dispatchRows } from '../../../store/carrier/dispatchRows';

interface Props {
  /** The id of the driver's report. */
  orderId: string;
  /** Called when the screen closes, if a truck was sent. */
  dispatchCallBack?: () => void;
  /** Opened from the list. Then the form shows less about the order. */
  isExcept?: boolean;
}

/** Replaces a truck that has a problem. */
export class ExceptionDispatch extends BaseScreen<Props> {
  private form = createRef<CommonRow>();

  fetchData() {
    this.load();
  }

  private load = () => DispathStore.getDetail(new ExceptionDispatchInterface(this.props.orderId), true);

  clearData() {
    if (DispathStore.isAdd) this.props.dispatchCallBack?.();
    DispathStore.clearData();
  }

  /** The new truck takes the whole load, without a prepayment. */
  private get rows() {
    const { selectCar, selectTruck } = DispathStore;
    const changes: Record<string, Partial<RowConfig>> = {
      driver: {},
      car: { select: selectCar.plateNumber },
      truck: { select: selectTruck.plateNumber },
      weight: { editable: false },
      price: {},
      totlePrice: {},
      comment: { hideRow: false },
    };
    return dispatchRows().flatMap(row => {
      const change = 'name' in row && changes[row.name ?? ''];
      return change ? [{ ...row, ...change } as RowConfig] : [];
    });
  }

  renderView() {
    const { dataSource: order, failure, onChangeText } = DispathStore;
    const { isExcept, dispatchCallBack } = this.props;
    return (
      <DispatchPage
        order={order}
        failure={failure}
        onRefresh={this.load}
        isShort={isExcept}
        form={this.form}
        array={this.rows}
        valueChangedHandler={onChangeText}
      >
        <BottomBar>
          <ActionButton
            text="提交"
            type="main"
            form={this.form}
            {...DispathStore.submission(3, dispatchCallBack)}
          />
        </BottomBar>
      </DispatchPage>
    );
  }
}
