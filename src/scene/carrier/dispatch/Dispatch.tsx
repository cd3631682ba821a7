import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import { createRef } from 'react';
import { View } from 'react-native';
import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { Styles } from '../../../components/Styles';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { CarrierOrderDispatchInterface } from '../../../store/carrier/CarrierOrderDispatchInterface';
import { DispathStore } from '../../../store/carrier/DispathStore';
import { dispatchRows } from '../../../store/carrier/dispatchRows';
import { DispatchButtons } from './DispatchButtons';
import { DriverProceeds } from './DriverProceeds';

interface Props {
  orderId?: string;
  /** Shown until it has been loaded anew. */
  order?: CarrierOrderRecord;
  /** Called when the screen is left after a truck was sent. */
  dispatchCallBack?: () => void;
}

/** Sends trucks for a carrier order. */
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
    if (DispathStore.isAdd) this.props.dispatchCallBack?.();
    DispathStore.clearData();
  }

  private get rows() {
    const [driver, ...rest] = dispatchRows();
    return [driver, { rowType: 'view' as const, view: <DriverProceeds isIndented /> }, ...rest];
  }

  renderView() {
    const { dataSource: order, isFailed, hideBtn, reload } = DispathStore;
    const isOpen = Number(order.residueQty) > 0;
    return (
      <View style={styles.scene}>
        <NavigationBar title="添加派车" />
        {isFailed && !order.id && <FailedPage onRefresh={reload} />}
        {!!order.id && (
          <FormScroll>
            <InfoGrid title="承运信息" source={CardDataBuilder.handleDeliveryCarInfo(order)} />
            <NoticeBar
              yellowBackgroundText={CardDataBuilder.handleCarrierDetailYellowBackgroundText(
                order as CarrierOrderRecord,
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
          <DispatchButtons
            form={this.form}
            callType={2}
            dispatchCallBack={this.props.dispatchCallBack}
            isLast={hideBtn}
          />
        )}
      </View>
    );
  }
}

const styles = Styles.create({ scene: { flex: 1 }, form: { marginTop: 8 } });
