import { compareStructural, makeAutoObservable, observableRef, runInAction } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { ReceiptDetail } from '../../api/bill/ReceiptServiceProxy';
import type { DealData } from '../../components/buttons/DealData';
import { Toast } from '../../platform/Toast';
import { type ReturnBillSide, returnBillSides } from './returnBillSides';
import { TransportInfo } from './TransportInfo';

const MISSING = '回单信息为空！请稍等或者返回重试！';

const sentOf = ({ signCode, transportList }: TransportInfo) => ({ signCode, transportList });

/** A return bill that one side looks through, to refuse or to confirm it as it is. */
export class ReturnBillReview {
  private detail?: ReceiptDetail = undefined;
  /** What was recorded on the way, as the user has seen it. */
  info?: TransportInfo = undefined;

  constructor(private readonly consignmentId: string) {
    makeAutoObservable<this, 'consignmentId' | 'detail'>(
      this,
      { info: observableRef, detail: observableRef, consignmentId: false },
      { autoBind: true },
    );
  }

  async load() {
    const detail = await BillReview.getReceiptService().getDetail(this.consignmentId);
    runInAction(() => {
      this.detail = detail;
    });
    const info = await TransportInfo.load(this.consignmentId, detail);
    runInAction(() => {
      this.info = info;
    });
  }

  /** Otherwise says that the user has to wait, and asks again. */
  private isThere(what: ReceiptDetail | TransportInfo | undefined) {
    if (what) return true;
    Toast.fail(MISSING);
    this.load().catch(() => {});
    return false;
  }

  /** Why this side cannot refuse or correct it; nothing while that is not known. What was recorded on the way may be missing. */
  refusalOf(side: ReturnBillSide, deed: 'refusal' | 'correction') {
    if (!this.isThere(this.detail)) return;
    return returnBillSides[side][deed](this.detail!.orderPattern);
  }

  /** Reads again what is to be confirmed; nothing where that cannot be, else whether somebody has corrected it meanwhile. */
  async isCorrected() {
    if (!this.isThere(this.info)) return;
    const seen = sentOf(this.info!);
    Toast.loading('加载中...');
    await this.load();
    return !compareStructural(seen, sentOf(this.info!));
  }

  refuse(side: ReturnBillSide, refusedReason: string, onDone: () => void): DealData {
    Toast.loading('加载中...');
    return {
      requestPromise: () =>
        returnBillSides[side].refuse({ consignmentId: this.consignmentId, refusedReason }),
      dealResponse: onDone,
    };
  }

  confirm(side: ReturnBillSide, onDone: () => void): DealData {
    Toast.loading('加载中...');
    const { signCode: acceptanceCode, transportList } = sentOf(this.info!);
    return {
      requestPromise: () =>
        returnBillSides[side].confirm({ consignmentId: this.consignmentId, acceptanceCode, transportList }),
      dealResponse() {
        Toast.hideLoading();
        Toast.success(returnBillSides[side].confirmed);
        onDone();
      },
    };
  }
}
