import { Image, type ImageSourcePropType, View } from 'react-native';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import { FormScroll } from '../../../components/forms/FormScroll';
import { LongText } from '../../../components/forms/LongText';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { NoticeBar } from '../../../components/order/NoticeBar';
import { Styles } from '../../../components/Styles';
import { Text } from '../../../components/Text';
import { ThemeColors } from '../../../components/ThemeColors';
import type { ReceiptStatusEnum } from '../../../enums/SharedEnums';
import { DateUtil } from '../../../model/format/DateUtil';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { Images } from '../../../model/Images';
import { AuthFieldSettingStore } from '../../../model/settings/AuthFieldSettingStore';
import { Router } from '../../../platform/Router';
import { ReturnBillReview } from '../../../store/bills/ReturnBillReview';
import { ReturnOrderEditStore } from '../../../store/bills/ReturnOrderEditStore';
import { type ReturnBillSide, returnBillSides } from '../../../store/bills/returnBillSides';
import { BillImages } from '../BillImages';
import { CORRECTED, seenTransport } from '../seenTransport';
import { TransportPictures } from '../TransportPictures';

interface Props {
  consignmentId: string;
  /** The side that corrects and confirms. */
  role: ReturnBillSide;
  receiptStatus?: ReceiptStatusEnum;
  /** Called after the return bill was confirmed. */
  refreshData?: () => void;
}

const timeOf = DateUtil.serviceTimeConvertTimeWithoutSecond;

export class ReturnOrderEdit extends BaseScreen<Props> {
  private form = new PageRecord(() => ReturnOrderEditStore.load(this.props.consignmentId, this.props.role));
  private readonly here = Router.here();

  fetchData() {
    this.form.load();
  }

  private mayConfirm = () => {
    const isAllowed = !!returnBillSides[this.props.role].mayConfirm();
    if (!isAllowed) this.showInfo('你没有权限确认回单');
    return isAllowed;
  };

  /** Closes the form if the return bill is already answered, by a colleague or by an attempt whose answer was lost. */
  private leaveAnswered = async () => {
    const { consignmentId, role } = this.props;
    const bill = await new ReturnBillReview(consignmentId).findRow().catch(() => undefined);
    if (bill && !returnBillSides[role].answers.includes(bill.receiptStatus)) this.here.lead(Router.pop);
  };

  private renderForm = (form: ReturnOrderEditStore) => {
    const { detail, info, rules, remark } = form;
    const { onRoad, acceptance, loadable, arrived } = info;
    const truck = [detail.driverName, detail.carNo].filter(Boolean).join(' · ');
    const weight = {
      rowType: 'input',
      name: 'quantity',
      maxLength: 7,
      keyboardType: 'numeric',
      regular: NumberFormatRules.estimateWeightNumber,
    } as const;
    const note = {
      rowType: 'input',
      label: '备注（选填）',
      name: 'remark',
      maxLength: 50,
      isChineseInput: true,
    } as const;
    return (
      <>
        <FormScroll>
          <View style={styles.block}>
            <Text style={styles.goods}>{detail.goodsName}</Text>
          </View>
          <View style={styles.band}>
            <NodeTime
              icon={BillImages.return_bill_loadtime_icon}
              text={['装车时间:', timeOf(onRoad.transportTime), truck].filter(Boolean).join(' ')}
            />
            <TransportPictures title="装车磅单图片" node={onRoad} rules={rules} />
            <View style={styles.line} />
            <CommonRow
              values={onRoad}
              array={[
                { ...weight, label: '装车数量', placeholder: '请输入装车数量', unit: onRoad.unit },
                { ...note, placeholder: '请输入装车备注' },
              ]}
            />
          </View>
          <View style={styles.band}>
            <NodeTime
              icon={BillImages.return_bill_signtime_icon}
              text={`卸车时间 : ${timeOf(acceptance.transportTime)}`}
            />
            <TransportPictures title="签收磅单图片" node={acceptance} rules={rules} />
            <View style={styles.line} />
            <CommonRow
              values={acceptance}
              array={[
                { ...weight, label: '签收数量', placeholder: '请输入签收数量', unit: acceptance.unit },
                {
                  rowType: 'input',
                  name: 'signCode',
                  label: '签收单号',
                  placeholder: '请输入签收单号',
                  maxLength: 50,
                },
                { ...note, placeholder: '请输入签收备注' },
              ]}
            />
          </View>
          <View style={styles.band}>
            <TransportPictures title="到装货点图片" node={loadable} rules={rules} />
          </View>
          <View style={styles.band}>
            <TransportPictures title="到站图片" node={arrived} rules={rules} />
          </View>
          <View style={[styles.block, styles.remark]}>
            <Image source={Images.common.remark_icon} style={styles.icon} />
            <LongText
              text={remark}
              placeholder="请输入0-500字的备注内容（选填）"
              maxLength={500}
              onChangeText={form.setText}
              style={styles.remarkText}
            />
          </View>
          {AuthFieldSettingStore.IsOpenConteiner && (
            <View style={styles.band}>
              <CommonRow
                // The row has its own state. A new key resets it after changes by other users.
                key={JSON.stringify(detail.containerList)}
                array={[
                  { rowType: 'container', selectItem: detail.containerList, onChange: form.setContainers },
                ]}
              />
            </View>
          )}
        </FormScroll>
        <BottomBar>
          <ActionButton
            text="确认"
            type="main"
            subject={`returnBill/${this.props.consignmentId}`}
            confirmModalConfig={{ content: '是否进行回单确认？' }}
            input={() => form.input}
            isCanRequest={() => this.mayConfirm() && form.checkParam()}
            seen={() => seenTransport(form, CORRECTED)}
            action={() => form.submit(this.props.refreshData)}
            dealCatch={this.leaveAnswered}
          />
        </BottomBar>
      </>
    );
  };

  renderView() {
    const refusal = this.form.value?.refusal;
    return (
      <>
        <NavigationBar title="编辑" />
        {this.props.receiptStatus === 'shipperRefused' && !!refusal && (
          <NoticeBar yellowBackgroundText={`拒绝原因：${refusal}`} />
        )}
        <RecordPage record={this.form}>{this.renderForm}</RecordPage>
      </>
    );
  }
}

const NodeTime = ({ icon, text }: { icon: ImageSourcePropType; text: string }) => (
  <View style={styles.time}>
    <Image source={icon} style={styles.icon} />
    <Text style={styles.timeText}>{text}</Text>
  </View>
);

const { color } = ThemeColors;

const styles = Styles.create({
  band: { marginTop: 8, backgroundColor: 'white' },
  block: { marginTop: 8, padding: 16, backgroundColor: 'white' },
  goods: { color: color.card_color_unit, fontSize: 15, fontWeight: 'bold' },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 16,
    paddingHorizontal: 16,
    backgroundColor: 'white',
  },
  icon: { width: 20, height: 20 },
  line: { height: 1, marginLeft: 16, backgroundColor: color.row_line },
  timeText: { flex: 1, color: color.text_routine_color, fontSize: 13, lineHeight: 20 },
  remark: { flexDirection: 'row', gap: 8 },
  remarkText: { flex: 1, height: 100 },
});
