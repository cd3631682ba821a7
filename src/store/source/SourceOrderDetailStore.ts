import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { ReOpenScrambleInput } from '../../api/bill/ScrambleServiceProxy';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { missing, TROUBLE } from '../../api/Refusal';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { Events } from '../../platform/Events';
import { Toast } from '../../platform/Toast';

const service = BillReview.getSourceOrderService;

/** The goods source whose page or list of bids is open. */
class SourceOrderDetail {
  orderId = '';
  dataSource?: SourceOrderRecord;
  private readonly answers = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'answers'>(
      this,
      { dataSource: observableRef, answers: false },
      { autoBind: true },
    );
    AccountSession.onEnd(() => this.setOrderId(''));
  }

  /** The terms of the transport. The last row is the contract. */
  get baseModel() {
    const { agEnclosureName, agEnclosureURL } = this.dataSource ?? {};
    const url = { agEnclosureName, url: agEnclosureURL };
    return CardDataBuilder.handleDeliveryInfo({ ...this.dataSource, url }, '附件合同');
  }

  /** Removes the old record, so that it is not shown while the new one is loading. */
  setOrderId(orderId: string) {
    if (orderId !== this.orderId) this.removeData();
    this.orderId = orderId;
  }

  async getDetailInfo(orderId: string) {
    this.setOrderId(orderId);
    const counts = this.answers.ask();
    const source = await service().getDetail(orderId);
    if (!counts()) return;
    if (!source) {
      Toast.fail('获取失败!');
      throw missing();
    }
    runInAction(() => {
      this.dataSource = source;
    });
  }

  /** `onDone` closes the page of the deleted source. */
  deleteSource(id: string, onDone: () => void) {
    const success = '删除成功！';
    return this.change('加载中...', () => service().deleteSourceOrder(id), { success, goneId: id, onDone });
  }

  withdraw(orderId: string) {
    const success = '撤回成功！';
    return this.change('加载中...', () => service().updateStatusToUnpublished({ orderId }), { success });
  }

  orderFinish({ id: billId }: SourceOrderRecord) {
    return this.change('加载中...', () => service().updateStatusToEnd({ billId }), { goneId: billId });
  }

  closeBidding({ id }: SourceOrderRecord) {
    return this.change('关闭中...', () => BillReview.getSourceOrderBiddingService().closeBidding(id));
  }

  closeScramble({ id: billId }: SourceOrderRecord) {
    return this.change('关闭中...', () =>
      BillReview.getScrambleService().closeShipperScramble({ billId, billType: 'sourceOrder' }),
    );
  }

  reopenScramble(input: ReOpenScrambleInput) {
    return this.change('公开中...', () => BillReview.getScrambleService().reOpenSourceOrderScramble(input));
  }

  private change(
    notice: string,
    requestPromise: () => Promise<boolean>,
    { success, goneId, onDone }: { success?: string; goneId?: string; onDone?: () => void } = {},
  ): DealData<boolean> {
    const endLoading = Toast.loading(notice);
    return {
      requestPromise,
      dealResponse(isDone) {
        endLoading();
        if (!isDone) return Toast.fail(TROUBLE);
        if (success) Toast.info(success);
        if (goneId) Events.emit('sourceGone', goneId);
        else Events.emit('updateList');
        if (!onDone) Events.emit('updateSourceDetail');
      },
      leadOn: isDone => isDone && onDone?.(),
    };
  }

  removeData() {
    this.answers.forget();
    this.dataSource = undefined;
  }
}

export const SourceOrderDetailStore = new SourceOrderDetail();
