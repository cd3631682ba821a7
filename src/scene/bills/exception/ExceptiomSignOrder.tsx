import { px2dp } from 'qmt-app-basic-module/src/Scaling';
import { View } from 'react-native';
import { ActionButton } from '../../../components/buttons/ActionButton';
import { CommonRow } from '../../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../../components/forms/CommonRow/RowConfig';
import { FormScroll } from '../../../components/forms/FormScroll';
import { BaseScreen } from '../../../components/frame/BaseScreen';
import { BottomBar } from '../../../components/frame/BottomBar';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { PageRecord } from '../../../components/frame/PageRecord';
import { RecordPage } from '../../../components/frame/RecordPage';
import { Styles } from '../../../components/Styles';
import { ThemeColors } from '../../../components/ThemeColors';
import { DateUtil } from '../../../model/format/DateUtil';
import { NumberFormatRules } from '../../../model/format/NumberFormatRules';
import { SigningForm } from '../../../store/bills/SigningForm';
import type { TransportNode } from '../../../store/bills/TransportNode';
import { seenTransport } from '../seenTransport';
import { TransportPictures } from '../TransportPictures';

interface Props {
  /** The id of the waybill. */
  ConsignmentId: string;
  carNo?: string;
  dispatchCallBack?: () => void;
}

/** Signs a waybill for a driver who cannot do it. */
export class ExceptiomSignOrder extends BaseScreen<Props> {
  private form = new PageRecord(() => SigningForm.load(this.props.ConsignmentId));

  fetchData() {
    this.form.load();
  }

  private renderForm = (form: SigningForm) => {
    const { ConsignmentId, carNo = '', dispatchCallBack } = this.props;
    const { info, rules, waybill } = form;
    const time = ({ node, transportTime }: TransportNode, label: string): RowConfig => ({
      rowType: 'comTime',
      label,
      placeholder: `请选择${label}`,
      select: DateUtil.serviceTimeConvertTimeWithoutSecond(transportTime),
      timeType: 'mi',
      endTime: DateUtil.getNowTimeForArr,
      format: 'YY-MM-DD HH:mm',
      onChange: value => form.setTime(node, value),
    });
    const quantity = (node: TransportNode, label: string): RowConfig<TransportNode> => ({
      rowType: 'input',
      name: 'quantity',
      label,
      placeholder: `请输入${label}`,
      keyboardType: 'numeric',
      maxLength: 7,
      regular: NumberFormatRules.estimateWeightNumber,
      unit: node.unit,
    });
    const signCode: RowConfig<TransportNode> = {
      rowType: 'input',
      name: 'signCode',
      label: '签收单号',
      placeholder: '请输入签收单号',
      maxLength: 50,
    };
    const stop = (pictures: string, node: TransportNode, rows: RowConfig[]) => (
      <View style={styles.stop}>
        <TransportPictures title={pictures} node={node} rules={rules} />
        <View style={styles.line} />
        <CommonRow labelWidth={px2dp(92)} values={node} array={rows} />
      </View>
    );
    const { vehiclesType = '' } = waybill;
    const hasTrack = !!vehiclesType && !['cargoVessel', 'cargoPlane'].includes(vehiclesType);
    return (
      <>
        <FormScroll>
          {stop('装车磅单图片', info.onRoad, [
            time(info.onRoad, '装车时间'),
            quantity(info.onRoad, '装车数量'),
          ])}
          {stop('卸车磅单图片', info.acceptance, [
            time(info.acceptance, '签收时间'),
            quantity(info.acceptance, '签收数量'),
            signCode,
          ])}
          {stop('到装货点图片', info.loadable, [time(info.loadable, '到装货点时间')])}
          {stop('到站图片', info.arrived, [time(info.arrived, '到站时间')])}
        </FormScroll>
        <BottomBar>
          {hasTrack && <ActionButton text="预览北斗轨迹" onClick={() => form.previewTrack(carNo)} />}
          <ActionButton
            text="一键签收"
            type="main"
            subject={`waybill/${ConsignmentId}`}
            input={() => [info.acceptance.signCode, info.transportList]}
            isCanRequest={form.checkParam}
            seen={() => seenTransport(info, '运单信息已变更，是否按以下信息签收？')}
            action={() => form.submit(dispatchCallBack)}
          />
        </BottomBar>
      </>
    );
  };

  renderView() {
    return (
      <>
        <NavigationBar title="一键签收" />
        <RecordPage record={this.form}>{this.renderForm}</RecordPage>
      </>
    );
  }
}

const { color } = ThemeColors;

const styles = Styles.create({
  stop: { marginTop: 8, backgroundColor: 'white' },
  line: { height: 1, marginLeft: 16, backgroundColor: color.row_line },
});
