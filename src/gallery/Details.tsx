/*
 * Puts the parts of a detail page together with fixed data, from full records through overlong
 * names to empty objects, so that layout can be checked at both extremes. Nothing is fetched and
 * no state is kept; the chips and the agreement check only answer with a toast.
 */
import { View } from 'react-native';
import type { ConsignmentRow } from '../api/bill/ConsignmentServiceProxy';
import { AgreementCheck } from '../components/AgreementCheck';
import { DividerLine } from '../components/DividerLine';
import { CarrierInfoCard } from '../components/order/CarrierInfoCard';
import { DispatchedWaybillCard } from '../components/order/DispatchedWaybillCard';
import { InfoGrid } from '../components/order/InfoGrid';
import { SectionTitle } from '../components/order/SectionTitle';
import { ShipperInfoCard } from '../components/order/ShipperInfoCard';
import { TransportStatusEnum } from '../enums/SharedEnums';
import { Toast } from '../platform/Toast';
import { OptionChips } from '../scene/pay/OptionChips';
import { Page } from './Page';
import { Sample } from './Sample';

/**
 * Shared by a driver name and a carrier name, to see how a very long text without spaces fits into
 * cards laid out for short ones.
 */
const long = '内蒙古自治区呼伦贝尔市海拉尔区建设街道物流园区（集团）供应链管理有限责任公司第三分公司';

/**
 * The base record for the waybill cards. The second card spreads it and overrides four fields,
 * leaving this object unchanged; the third takes only its status, so the driver, car, quantity and
 * price are absent there.
 */
const waybill: ConsignmentRow = {
  id: '1',
  billCode: 'YD202612220085',
  status: TransportStatusEnum.OnRoad,
  status_Text: '运输中',
  driverName: '周大勇',
  carNo: '鲁A7K562',
  planQty: 32,
  unitType_Text: '吨',
  freightPrice: 65,
  freightUnit_Text: '元/吨',
};

/**
 * The chip label 一口价 occurs twice, at indexes 2 and 4, so text alone cannot tell which chip was
 * pressed and the handler shows the index too. selectIndex is fixed at 1 here, and changeTab does
 * not alter it. The two cards given empty objects at the end of the first block show the case
 * where every field is missing.
 */
export const Details = () => (
  <Page title="详情页">
    <View>
      <ShipperInfoCard
        data={{
          shipperName: '山东鲁通供应链管理有限公司',
          name: '张伟',
          phone: '13800000003',
          orderNum: 'HY202612210037',
        }}
      />
      <InfoGrid
        source={[
          { title: '允许损耗', value: '3‰' },
          { title: '提货时间', value: '2026-12-24 18:00' },
          { title: '备注', value: '进厂须戴安全帽，罐车卸料口请先排空。过磅后凭磅单到门卫登记。' },
          {
            title: '附件合同',
            value: { agEnclosureName: '水泥运输合同2026.pdf', url: 'https://example.com/a' },
          },
        ]}
      />
      <SectionTitle title="已调度运单" />
      <DispatchedWaybillCard waybill={waybill} />
      <DividerLine />
      <DispatchedWaybillCard
        waybill={{ ...waybill, status_Text: '已签收', driverName: long, unitType_Text: '车', planQty: 1 }}
      />
      <DividerLine />
      <DispatchedWaybillCard waybill={{ id: '3', status: waybill.status, status_Text: '' }} />
      <CarrierInfoCard
        carrierInfo={{
          carrierName: long,
          carrierContacts: '阿卜杜热合曼·买买提江·吐尔逊',
          carrierTel: '0470-8223344-80012',
          billCode: 'CY202612220019',
        }}
      />
      <ShipperInfoCard data={{}} />
      <CarrierInfoCard carrierInfo={{}} />
    </View>
    <Sample name="OptionChips">
      <OptionChips
        items={['装车 32 吨', '卸车 31.86 吨', '一口价', '装车 31860000.00 立方米', '一口价']}
        selectIndex={1}
        changeTab={(text, index) => Toast.show(`${index} ${text}`)}
      />
    </Sample>
    <Sample name="AgreementCheck" style={{ paddingHorizontal: 10 }}>
      <AgreementCheck
        TypeId="shipperPlatformtoCarrierAgreement"
        clickAgreenMentBack={isChecked => Toast.show(isChecked ? '已同意' : '未同意')}
      />
    </Sample>
  </Page>
);
