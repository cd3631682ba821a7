import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import { createRef } from 'react';
import { View } from 'react-native';
import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { Styles } from '../../../components/Styles';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { ExceptionDispatchInterface } from '../../../store/bills/ExceptionDispatchInterface';
import { DispathStore } from '../../../store/carrier/DispathStore';
import { dispatchRows } from '../../../store/carrier/dispatchRows';

/** The rows of a dispatch that are asked for: another truck takes over the whole load, and nothing is prepaid. */
const changes: Record<string, Partial<RowConfig>> = {
  driver: {},
  car: {},
  truck: {},
  weight: { editable: false },
  price: {},
  totlePrice: {},
  comment: { hideRow: false },
};

interface Props {
  /** What the driver has reported. */
  orderId: string;
  /** Called when the screen is left after a truck was sent. */
  dispatchCallBack?: () => void;
  /** Opened from the list: it says less about the order. */
  isExcept?: boolean;
}

/** Sends another truck in the place of one that is in trouble. */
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

  private get rows() {
    return dispatchRows().flatMap(row => {
      const change = 'name' in row && changes[row.name ?? ''];
      return change ? [{ ...row, ...change } as RowConfig] : [];
    });
  }

  renderView() {
    const { dataSource: order, isFailed, subject } = DispathStore;
    const isOpen = Number(order.residueQty) > 0;
    return (
      <View style={styles.scene}>
        <NavigationBar title="添加派车" />
        {isFailed && !order.id && <FailedPage onRefresh={this.load} />}
        {!!order.id && (
          <FormScroll>
            <InfoGrid title="承运信息" source={CardDataBuilder.handleDeliveryCarInfo(order)} />
            <NoticeBar
              yellowBackgroundText={CardDataBuilder.handleCarrierDetailYellowBackgroundText(
                order as CarrierOrderRecord,
                this.props.isExcept,
              )}
            />
            {isOpen && (
              <View style={styles.form}>
                <CommonRow
                  ref={this.form}
                  array={this.rows}
                  valueChangedHandler={DispathStore.onChangeText}
                />
              </View>
            )}
          </FormScroll>
        )}
        {isOpen && (
          <BottomBar>
            <ActionButton
              text="提交"
              type="main"
              form={this.form}
              subject={subject}
              isCanRequest={DispathStore.checkDriver}
              action={() => DispathStore.submitActionHandler(3, this.props.dispatchCallBack)}
            />
          </BottomBar>
        )}
      </View>
    );
  }
}

const styles = Styles.create({ scene: { flex: 1 }, form: { marginTop: 8 } });
