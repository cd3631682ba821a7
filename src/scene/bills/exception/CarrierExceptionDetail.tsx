import { ScrollView } from 'react-native';
import { BillReview } from '../../../api/BillReview';
import type { CarrierOrderException } from '../../../api/bill/AbnormalServiceProxy';
import type { CarrierOrderRecord } from '../../../api/bill/CarrierOrderServiceProxy';
import { ButtonBar } from '../../../components/buttons/ButtonBar';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { LongLabels } from '../../../components/order/InfoLine';
import { Styles } from '../../../components/Styles';
import { DateUtil } from '../../../model/format/DateUtil';
import { priceText, showPriceUnitText, showUnitNameText, withUnit } from '../../../model/format/UnitTexts';
import { orderButtons } from './exceptionButtons';

interface Props {
  id: string;
  /** The record from the list. */
  source: CarrierOrderException;
  dispatchCallBack?: () => void;
}

/** A carrier order that its carrier can withdraw. */
export class CarrierExceptionDetail extends BaseScreen<Props> {
  private order = new PageRecord(() => BillReview.getCarrierOrderService().getDetail(this.props.id));

  fetchData() {
    this.order.load();
  }

  private done = () => {
    this.props.dispatchCallBack?.();
    return this.order.renew();
  };

  private renderOrder = (order: CarrierOrderRecord) => (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <LongLabels.Provider value>
          <InfoGrid
            title="承运信息"
            source={[
              { title: '承运订单号', value: order.billCode },
              {
                title: '派单数量',
                value: withUnit(order.planQty || '', showUnitNameText(order, order.unitType_Text)),
              },
              {
                title: '承运运费',
                value: priceText(order.freightPrice || '', showPriceUnitText(order, order.freightUnit_Text)),
              },
              {
                title: '派单时间',
                value: DateUtil.serviceTimeConvertTimeWithoutSecond(this.props.source.createTime),
              },
              { title: '起始地', value: order.startAreaName },
              { title: '到达地', value: order.endAreaName },
            ]}
          />
          <InfoGrid
            title="处理信息"
            source={[
              { title: '承运状态', value: order.status_Text },
              { title: '撤销原因', value: order.refuseReason },
            ]}
          />
        </LongLabels.Provider>
      </ScrollView>
      <ButtonBar buttons={orderButtons(this.props.id, order, { done: this.done })} />
    </>
  );

  renderView() {
    return (
      <>
        <NavigationBar title="承运异常详情" />
        <RecordPage isFollowing record={this.order}>
          {this.renderOrder}
        </RecordPage>
      </>
    );
  }
}

const styles = Styles.create({ content: { paddingBottom: 16 } });
