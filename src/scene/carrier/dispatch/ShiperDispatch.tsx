import { FailedPage } from 'qmt-app-basic-module/src/FailedPage';
import { createRef } from 'react';
import type { SourceOrderRecord } from '../../../api/bill/SourceOrderServiceProxy';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import { showUnitNameText } from '../../../model/format/UnitTexts';
import { DispathStore } from '../../../store/carrier/DispathStore';
import type { DispatchedOrder } from '../../../store/carrier/dispatchForm';
import { dispatchRows } from '../../../store/carrier/dispatchRows';
import { SourceDispatchInterface } from '../../../store/carrier/SourceDispatchInterface';
import { tellSource } from '../../../store/source/tellSource';
import { DispatchButtons } from './DispatchButtons';
import { DriverProceeds } from './DriverProceeds';

interface Props {
  orderId?: string;
  /** Shown until the source is loaded again. */
  order?: SourceOrderRecord;
  /** Passed to the payment page. */
  dispatchCallBack?: () => void;
}

/** The dispatch form for a shipper who sends his own trucks. */
export class ShiperDispatch extends BaseScreen<Props> {
  private form = createRef<CommonRow>();

  initData() {
    DispathStore.initOpenOilModal(this.showModal);
  }

  fetchData() {
    const { orderId, order } = this.props;
    if (order && !orderId) DispathStore.initSource(order);
    DispathStore.getDetail(new SourceDispatchInterface(orderId ?? order?.id ?? ''));
  }

  clearData() {
    const { isAdd, dataSource } = DispathStore;
    if (isAdd && dataSource.id) tellSource(dataSource.id, 'driver');
    DispathStore.clearData();
  }

  renderView() {
    const { dataSource: source, failure, reload } = DispathStore;
    // While the goods source is loading, an empty line keeps the place. Otherwise the rows below would move later.
    const notice = source.id || failure ? getYellowText(source) : '\u3000';
    return (
      <>
        <NavigationBar title="派车" />
        <NoticeBar yellowBackgroundText={notice} />
        {failure && !source.id ? (
          <FailedPage onRefresh={reload} reason={failure} />
        ) : (
          <>
            <FormScroll>
              <Text accessibilityRole="header" style={styles.title}>
                自选司机
              </Text>
              <CommonRow
                ref={this.form}
                array={dispatchRows({ priceLength: 15 })}
                valueChangedHandler={DispathStore.onChangeText}
              />
              <DriverProceeds />
            </FormScroll>
            <DispatchButtons form={this.form} callType={1} dispatchCallBack={this.props.dispatchCallBack} />
          </>
        )}
      </>
    );
  }
}

/** The planned and the dispatched quantity. */
function getYellowText(source: DispatchedOrder) {
  const { assignMode, planQty, dispatchQty, unitType_Text } = source;
  if (assignMode !== 'driver') return '';
  const unit = showUnitNameText(source, unitType_Text);
  return `${planQty ? `预估数量${planQty}${unit},` : ''}已调度${dispatchQty || 0}${unit}`;
}

const styles = Styles.create({
  title: {
    marginTop: 8,
    paddingHorizontal: 16,
    lineHeight: 47,
    backgroundColor: 'white',
    color: ThemeColors.color.text_routine_color,
    fontSize: 15,
    fontWeight: 'bold',
  },
});
