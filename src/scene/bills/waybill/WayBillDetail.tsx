import { reaction } from 'mobx';
import { ScrollView } from 'react-native';
import { BillReview } from '../../../api/BillReview';
import type { ConsignmentDetail } from '../../../api/bill/ConsignmentServiceProxy';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { CarrierInfoCard } from '../../../components/order/CarrierInfoCard';
import { InfoBlock } from '../../../components/order/InfoBlock';
import { InfoGrid } from '../../../components/order/InfoGrid';
import { InfoLine } from '../../../components/order/InfoLine';
import { PhoneNumber } from '../../../components/order/PhoneNumber';
import { ShipperInfoCard } from '../../../components/order/ShipperInfoCard';
import { Styles } from '../../../components/Styles';
import { CardDataBuilder } from '../../../model/cards/CardDataBuilder';
import { findContract } from '../../../model/findContract';
import { Router } from '../../../platform/Router';
import { ProgressCard } from './ProgressCard';
import { WaybillLoadCard } from './WaybillLoadCard';

interface Props {
  consignmentId?: string;
}

interface State {
  /** The address of the electronic contract. */
  url?: string;
}

export class WayBillDetail extends BaseScreen<Props, State> {
  state: State = {};
  private waybill = new PageRecord(() =>
    BillReview.getConsignmentService().getDetail(this.props.consignmentId ?? ''),
  );

  fetchData() {
    this.waybill.load();
    this.endWhenLeft(reaction(() => this.waybill.value, this.findContract));
  }

  private findContract = async () => {
    if (this.state.url === undefined)
      this.setState({ url: await findContract(this.waybill.value?.billCode) });
  };

  private openTrack = () =>
    Router.push('WaybillTrack', { title: '轨迹详情', consignmentId: this.props.consignmentId });

  private renderWaybill = (waybill: ConsignmentDetail) => {
    const driver = CardDataBuilder.handleDriverInfoCardData(waybill);
    const terms = CardDataBuilder.handleDeliveryInfoCardData({ ...waybill, url: this.state.url });
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <ProgressCard waybill={waybill} />
        <WaybillLoadCard waybill={waybill} />
        <CarrierInfoCard carrierInfo={CardDataBuilder.handleCarrierInfoCardData(waybill)} />
        <ShipperInfoCard
          data={{ ...CardDataBuilder.handleShipperInfo(waybill), orderNum: waybill.carrierOrderCode }}
        />
        <InfoBlock title="司机信息">
          <InfoLine title="司机" value={driver.name} />
          <InfoLine title="车牌号" value={driver.plateNum} />
          <InfoLine title="电话">
            <PhoneNumber number={driver.phone} />
          </InfoLine>
          <InfoLine title="运单号" value={driver.orderNum} />
        </InfoBlock>
        <InfoGrid source={terms} />
      </ScrollView>
    );
  };

  renderView() {
    const { status, vehiclesType = '' } = this.waybill.value ?? {};
    const hasTrack = status === 'acceptance' && !['cargoVessel', 'cargoPlane'].includes(vehiclesType);
    return (
      <>
        <NavigationBar
          title="运单详情"
          rightTitle={hasTrack ? '运单轨迹' : undefined}
          onRight={this.openTrack}
        />
        <RecordPage isFollowing record={this.waybill}>
          {this.renderWaybill}
        </RecordPage>
      </>
    );
  }
}

const styles = Styles.create({ content: { paddingBottom: 16 } });
