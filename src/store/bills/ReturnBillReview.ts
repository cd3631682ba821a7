import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { ListDateUtils } from 'qmt-app-basic-module/src/ListDateUtils';
import { BillReview } from '../../api/BillReview';
import type { ReceiptDetail } from '../../api/bill/ReceiptServiceProxy';
import type { DealData } from '../../model/actions/DealData';
import { Router } from '../../platform/Router';
import { Toast } from '../../platform/Toast';
import { type ReturnBillSide, returnBillSides } from './returnBillSides';
import { TransportInfo } from './TransportInfo';

/** A return bill that the user checks, to confirm or refuse it without changes. */
export class ReturnBillReview {
  private billCode?: string;
  private detail?: ReceiptDetail = undefined;
  private readonly loads = new LatestAnswer();
  /** The records of the transport, as they were when the page was opened. */
  info?: TransportInfo = undefined;

  constructor(private readonly consignmentId: string) {
    makeAutoObservable<this, 'consignmentId' | 'billCode' | 'detail' | 'loads'>(
      this,
      { info: observableRef, detail: observableRef, consignmentId: false, billCode: false, loads: false },
      { autoBind: true },
    );
  }

  /** Finds the return bill in the list, because only the list tells which side must answer it. */
  async findRow() {
    this.billCode ??= (await BillReview.getConsignmentService().getDetail(this.consignmentId)).billCode;
    const { startTime, endTime } = ListDateUtils.withNextMonth('一年');
    const { items } = await BillReview.getReceiptService().getReceiptList(
      /* orderIdentity */ 'none',
      /* filterStatus */ 'none',
      /* orderDate_Start */ undefined,
      /* orderDate_End */ undefined,
      /* projectName */ undefined,
      startTime,
      endTime,
      this.billCode,
    );
    return items?.find(({ consignmentId }) => consignmentId === this.consignmentId);
  }

  load() {
    return this.loads.take(TransportInfo.load(this.consignmentId, this.readDetail()), info => {
      this.info = info;
    });
  }

  private async readDetail() {
    const detail = await BillReview.getReceiptService().getDetail(this.consignmentId);
    runInAction(() => {
      this.detail = detail;
    });
    return detail;
  }

  /** Waits for the records of the transport. */
  defaults() {
    return this.loads.settled();
  }

  private hasCome(part: ReceiptDetail | TransportInfo | undefined) {
    if (part) return true;
    Toast.fail('回单信息为空！请稍等或者返回重试！');
    this.load();
    return false;
  }

  /** Whether the records are loaded. If not, tells the user and loads them again. */
  isLoaded = () => this.hasCome(this.info);

  /**
   * The reason why this side may not refuse or correct the bill. Empty if it may, undefined if the bill is not loaded
   * yet.
   */
  refusalOf(side: ReturnBillSide, deed: 'refusal' | 'correction') {
    return this.hasCome(this.detail) ? returnBillSides[side][deed](this.detail!.orderPattern) : undefined;
  }

  refuse(side: ReturnBillSide, refusedReason: string, onDone: () => void): DealData {
    Toast.loading('加载中...');
    return {
      requestPromise: () =>
        returnBillSides[side].refuse({ consignmentId: this.consignmentId, refusedReason }),
      dealResponse() {
        Toast.success('已拒绝，待对方重新提交');
        onDone();
      },
      leadOn: Router.pop,
    };
  }

  confirm(side: ReturnBillSide, onDone: () => void): DealData {
    Toast.loading('加载中...');
    const { acceptance, transportList } = this.info!;
    return {
      requestPromise: () =>
        returnBillSides[side].confirm({
          consignmentId: this.consignmentId,
          acceptanceCode: acceptance.signCode,
          transportList,
        }),
      dealResponse() {
        Toast.success(returnBillSides[side].confirmed);
        onDone();
      },
      leadOn: Router.pop,
    };
  }
}
