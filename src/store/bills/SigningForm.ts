import { makeAutoObservable } from 'mobx';
import { ApiTokenService } from 'qmt-app-basic-module/src/ApiTokenService';
import { BillReview } from '../../api/BillReview';
import type { ConsignmentDetail } from '../../api/bill/ConsignmentServiceProxy';
import { deleteDiskImageFile } from '../../api/Files';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import type { DealData } from '../../model/actions/DealData';
import { FilledIn } from '../../model/FilledIn';
import { DateUtil } from '../../model/format/DateUtil';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { type PictureRules, PoundPicSetting } from './PoundPicSetting';
import { TransportInfo } from './TransportInfo';
import type { TransportNode, TransportStep } from './TransportNode';

/** At each stop, the truck arrives and is then loaded or unloaded. By default, that takes a minute. */
const partners: Record<TransportStep, [partner: TransportStep, seconds: number]> = {
  loadable: ['onRoad', 60],
  onRoad: ['loadable', -60],
  arrived: ['acceptance', 60],
  acceptance: ['arrived', -60],
};

/** The form in which a dispatcher signs a waybill for its driver. */
export class SigningForm {
  private readonly filledIn = new FilledIn();

  private constructor(
    private readonly consignmentId: string,
    readonly waybill: ConsignmentDetail,
    readonly info: TransportInfo,
    readonly rules: PictureRules,
  ) {
    makeAutoObservable<this, 'consignmentId'>(
      this,
      { consignmentId: false, waybill: false, info: false, rules: false },
      { autoBind: true },
    );
  }

  /** The form opens only when all data is loaded: the user must not sign what he has not seen. */
  static async load(consignmentId: string) {
    const reading = BillReview.getConsignmentService().getDetail(consignmentId);
    const goods = reading.then(detail => ({ ...detail, unitType: detail.unitType || 'ton' }));
    const [waybill, info, rules] = await Promise.all([
      reading,
      TransportInfo.load(consignmentId, goods),
      PoundPicSetting.getPicConfig(),
    ]);
    return new SigningForm(consignmentId, waybill, info, rules);
  }

  /** Fills in the other time of this stop too, unless it is recorded or chosen. */
  setTime(step: TransportStep, time: string) {
    const { info, filledIn } = this;
    const [partner, seconds] = partners[step];
    info[step].transportTime = time;
    filledIn.forget(step);
    if (!filledIn.isOpen(partner, info[partner].transportTime)) return;
    const other = DateUtil.format(DateUtil.getCurrentTimeStamp(time) + seconds);
    info[partner].transportTime = filledIn.note(partner, other);
  }

  /** Shows the first error. */
  checkParam() {
    const { info, rules } = this;
    const { loadable, onRoad, arrived, acceptance } = info;
    const lacks = (node: TransportNode) => PoundPicSetting.lacksPictures(node, rules);
    const fault =
      (lacks(onRoad) && `请上传${rules.onRoad.limitText}张装车图片`) ||
      (lacks(acceptance) && `请上传${rules.acceptance.limitText}张卸车图片`) ||
      (lacks(loadable) && '请上传一张到装货点图片') ||
      (lacks(arrived) && '请上传一张到站图片') ||
      acceptance.quantityFault('卸车') ||
      onRoad.quantityFault('装车') ||
      (!acceptance.signCode && AuthFieldSettingStore.signNumIsRequire && '请输入签收单号');
    if (fault) Toast.info(fault);
    return !fault && info.checkTimes();
  }

  /** Opens the map with the way of the truck between loading and signature. */
  previewTrack(plateNumber: string) {
    const { onRoad, acceptance } = this.info;
    const startTime = onRoad.transportTime;
    const endTime = acceptance.transportTime;
    if (!startTime || !endTime) return Toast.fail('请选择卸车时间和装车时间');
    if (DateUtil.getCurrentTimeStamp(startTime) > DateUtil.getCurrentTimeStamp(endTime))
      return Toast.fail('卸车时间不能小于装车时间');
    // Some servers do not decode "+" as a space.
    const query = new URLSearchParams({
      token: ApiTokenService.getToken(),
      plateNumber,
      startTime,
      endTime,
    });
    Router.push('WaybillTrack', {
      title: '预览北斗轨迹',
      url: `${ApiUrlConfig.WEB_API}/Html/vehicleTrajectory?${String(query).replaceAll('+', '%20')}`,
    });
  }

  submit(onDone?: () => void): DealData | undefined {
    if (!this.checkParam()) return;
    Toast.loading('加载中...');
    const { consignmentId, info } = this;
    const { acceptance, transportList, unusedFiles } = info;
    return {
      requestPromise: () =>
        BillReview.getConsignmentService().addCarrierAcceptance({
          acceptanceCode: acceptance.signCode,
          consignmentId,
          transportList,
        }),
      dealResponse() {
        if (unusedFiles.length) deleteDiskImageFile(unusedFiles);
        Toast.success('签收成功');
        onDone?.();
      },
      leadOn: () => Router.popTo('ExceptionTabs'),
      async lookUp() {
        const { status } = await BillReview.getConsignmentService().getDetail(consignmentId);
        return (status === 'acceptance' && info.isRecorded) || undefined;
      },
    };
  }
}
