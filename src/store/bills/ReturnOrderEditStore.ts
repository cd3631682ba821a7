import { compareStructural, makeAutoObservable, observableRef } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { ContainerLine } from '../../api/bill/Dispatch';
import type { ReceiptDetail } from '../../api/bill/ReceiptServiceProxy';
import { deleteDiskImageFile } from '../../api/Files';
import type { DealData } from '../../model/actions/DealData';
import { Validator } from '../../model/checks/Validator';
import { NumberFormatRules } from '../../model/format/NumberFormatRules';
import { AuthFieldSettingStore } from '../../model/settings/AuthFieldSettingStore';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { type PictureRules, PoundPicSetting } from './PoundPicSetting';
import { type ReturnBillSide, returnBillSides } from './returnBillSides';
import { type RecordedLine, TransportInfo } from './TransportInfo';
import type { TransportNode } from './TransportNode';

interface TypedContainer {
  containerId: string;
  containerType: string;
  containerNum: string;
}

/** The form in which one side corrects a return bill and confirms it. */
export class ReturnOrderEditStore {
  containerList: ContainerLine[];
  /** The remark on the return bill. If it is empty, the old remark stays. */
  remark = '';

  private constructor(
    private readonly consignmentId: string,
    private readonly role: ReturnBillSide,
    public detail: ReceiptDetail,
    readonly info: TransportInfo,
    readonly rules: PictureRules,
  ) {
    this.containerList = detail.containerList ?? [];
    makeAutoObservable<this, 'consignmentId' | 'role'>(
      this,
      { consignmentId: false, role: false, detail: observableRef, info: false, rules: false },
      { autoBind: true },
    );
  }

  /** The form opens only when all data is loaded: the user must not confirm what he has not seen. */
  static async load(consignmentId: string, role: ReturnBillSide) {
    const reading = BillReview.getReceiptService().getDetail(consignmentId);
    const [detail, info, rules] = await Promise.all([
      reading,
      TransportInfo.load(consignmentId, reading),
      PoundPicSetting.getPicConfig(),
    ]);
    return new ReturnOrderEditStore(consignmentId, role, detail, info, rules);
  }

  get known() {
    return { records: this.info.known, detail: this.detail };
  }

  async read() {
    const [records, detail] = await Promise.all([
      this.info.read(),
      BillReview.getReceiptService().getDetail(this.consignmentId),
    ]);
    return { records, detail };
  }

  /** Takes over corrections by other users. */
  follow({ records, detail }: typeof this.known) {
    this.info.follow(records);
    const { containerList } = detail;
    if (!compareStructural(containerList, this.detail.containerList))
      this.containerList = containerList ?? [];
    this.detail = detail;
  }

  /** Why the other side has refused the bill. */
  get refusal() {
    return (this.detail.refusedReason ?? '').replace(/(.),$/, '$1');
  }

  get lines(): RecordedLine[] {
    const facts = this.containerList.map(({ containerName, number }) => `${containerName}×${number}`);
    const reasons = this.refusal ? [this.refusal] : [];
    return [
      { name: '拒绝原因', facts: reasons, pictures: '' },
      ...this.info.lines,
      { name: '集装箱', facts, pictures: '' },
    ];
  }

  setText(text: string) {
    this.remark = text;
  }

  setContainers(lines: TypedContainer[]) {
    this.containerList = lines.map(({ containerId, containerType, containerNum }) => ({
      containerId,
      containerName: containerType,
      number: containerNum,
    }));
  }

  /** Shows the first error. */
  checkParam() {
    const { info, rules, containerList } = this;
    const { loadable, onRoad, arrived, acceptance } = info;
    const { signCode } = acceptance;
    if (!info.checkTimes()) return false;
    if (signCode && acceptance.isSignCodeTyped && !Validator.signCode(signCode)) return false;
    const fault =
      (!signCode && AuthFieldSettingStore.signNumIsRequire && '请输入签收单号') ||
      (this.lacks(onRoad) && `请上传${rules.onRoad.limitText}张装车图片`) ||
      (this.lacks(acceptance) && `请上传${rules.acceptance.limitText}张签收图片`) ||
      (onRoad.quantity && onRoad.quantityFault('装车')) ||
      (acceptance.quantity && acceptance.quantityFault('卸车')) ||
      (!NumberFormatRules.estimateWeightNumber(onRoad.quantity) && '装车重量不正确') ||
      (!NumberFormatRules.estimateWeightNumber(acceptance.quantity) && '签收重量不正确') ||
      (this.lacks(loadable) && '请上传到装货点图片') ||
      (this.lacks(arrived) && '请上传到站图片') ||
      (AuthFieldSettingStore.IsOpenConteiner &&
        containerList.some(({ containerName, number }) => !containerName !== !number) &&
        '请补全集装箱的类型和数量');
    if (fault) Toast.fail(fault);
    return !fault;
  }

  private lacks(node: TransportNode) {
    return PoundPicSetting.lacksPictures(node, this.rules);
  }

  get input() {
    const { consignmentId, info, remark } = this;
    return {
      consignmentId,
      acceptanceCode: info.acceptance.signCode,
      transportList: info.transportList,
      containerList: this.containerList.filter(({ containerName, number }) => containerName && number),
      remark: remark || undefined,
    };
  }

  submit(onDone?: () => void): DealData | undefined {
    if (!this.checkParam()) return;
    Toast.loading('正在提交...');
    const { role, info, input } = this;
    const { unusedFiles } = info;
    return {
      requestPromise: () => returnBillSides[role].confirm(input),
      dealResponse: () => {
        if (unusedFiles.length) deleteDiskImageFile(unusedFiles);
        Toast.success(returnBillSides[role].confirmed);
        onDone?.();
      },
      // Also closes the page below, which is no longer needed.
      leadOn() {
        Router.pop();
        Router.pop();
      },
    };
  }
}
