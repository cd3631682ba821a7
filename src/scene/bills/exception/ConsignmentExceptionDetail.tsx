import { ScrollView } from 'react-native';
import { BillReview } from '../../../api/BillReview';
import type { ConsignmentException } from '../../../api/bill/AbnormalServiceProxy';
import type { ConsignmentDetail } from '../../../api/bill/ConsignmentServiceProxy';
import { ButtonBar } from '../../../components/buttons/ButtonBar';
import type { OfferedButton } from '../../../components/buttons/PressButton';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { Styles } from '../../../components/Styles';
import { DateUtil } from '../../../model/format/DateUtil';
import { showUnitNameText, withUnit } from '../../../model/format/UnitTexts';
import { Router } from '../../../platform/Router';
import type { Done } from '../../../store/bills/ExceptionStore';
import { DriverBlock } from './DriverBlock';
import { waybillButtons } from './exceptionButtons';

interface Props {
  id: string;
  /** The record from the list. It tells whether the waybill can be withdrawn or signed. */
  source: ConsignmentException;
  dispatchCallBack?: Done;
}

interface State {
  /** True after the waybill was withdrawn or signed on this page. */
  hideButton: boolean;
}

/** A waybill with a problem. Its truck can be called back or replaced, or the waybill can be signed. */
export class ConsignmentExceptionDetail extends BaseScreen<Props, State> {
  state: State = { hideButton: false };
  private waybill = new PageRecord(() => BillReview.getConsignmentService().getDetail(this.props.id));

  fetchData() {
    this.waybill.load();
  }

  /** Also refreshes the list. */
  private renew: Done = now => {
    this.props.dispatchCallBack?.(now);
    return this.waybill.renew();
  };

  private done: Done = now => {
    this.setState({ hideButton: true });
    return this.renew(now);
  };

  private buttonsOf(waybill: ConsignmentDetail) {
    const { status } = waybill;
    if (this.state.hideButton || !status || status === 'backout') return [];
    const isOnItsWay = !['arrived', 'acceptance', 'carrierRefused'].includes(status);
    const redirection: OfferedButton = {
      text: '修改地址',
      type: 'auxiliary',
      onClick: () => Router.push('UpdateAddress', { info: waybill, update: () => this.renew() }),
    };
    return waybillButtons(this.props.source, { done: this.done }, isOnItsWay && redirection);
  }

  private renderWaybill = (waybill: ConsignmentDetail) => (
    <>
      <ScrollView contentContainerStyle={styles.content}>
        <InfoGrid
          title="运单信息"
          source={[
            { title: '运单号', value: waybill.billCode },
            {
              title: '派车数量',
              value: withUnit(waybill.planQty || '', showUnitNameText(waybill, waybill.unitType_Text)),
            },
            { title: '派单时间', value: DateUtil.serviceTimeConvertTimeWithoutSecond(waybill.orderDate) },
          ]}
        />
        <DriverBlock trip={waybill} carNo={waybill.carNo} />
        <InfoGrid
          title="处理信息"
          source={[
            { title: '运单状态', value: waybill.status_Text },
            { title: '撤销原因', value: waybill.refuseReason },
          ]}
        />
      </ScrollView>
      <ButtonBar buttons={this.buttonsOf(waybill)} />
    </>
  );

  renderView() {
    return (
      <>
        <NavigationBar title="运单异常详情" />
        <RecordPage isFollowing record={this.waybill}>
          {this.renderWaybill}
        </RecordPage>
      </>
    );
  }
}

const styles = Styles.create({ content: { paddingBottom: 16 } });
