import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { ReOpenScrambleInput } from '../../api/bill/ScrambleServiceProxy';
import type { SourceOrderRecord } from '../../api/bill/SourceOrderServiceProxy';
import { missing, TROUBLE } from '../../api/Refusal';
import { AccountSession } from '../../model/AccountSession';
import type { DealData } from '../../model/actions/DealData';
import { CardDataBuilder } from '../../model/cards/CardDataBuilder';
import { sum } from '../../model/format/arithmetic';
import { Toast } from '../../platform/Toast';
import { inCars, type SourceDeed, tellSource } from './tellSource';

const service = BillReview.getSourceOrderService;

type Published = Pick<SourceOrderRecord, 'id' | 'publishQty' | 'dispatchQty'>;

/** Changes when the load is offered, and when a driver takes a part. */
const stateOf = ({ id, publishQty, dispatchQty }: Published) => [id, publishQty, dispatchQty].join();

/** The goods source whose page or list of bids is open. */
class SourceOrderDetail {
  orderId = '';
  dataSource?: SourceOrderRecord;
  /** The last offer to drivers, until a change succeeds. Its form opens again with these values. */
  private offer?: { input: ReOpenScrambleInput; state: string };
  private readonly answers = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'answers' | 'offer'>(
      this,
      { dataSource: observableRef, answers: false, offer: false },
      { autoBind: true },
    );
    AccountSession.onEnd(() => {
      this.setOrderId('');
      this.offer = undefined;
    });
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
    const request = () => service().deleteSourceOrder(id);
    return this.change(id, 'end', '加载中...', request, { success: '删除成功！', onDone });
  }

  withdraw(orderId: string) {
    const request = () => service().updateStatusToUnpublished({ orderId });
    return this.change(orderId, 'withdraw', '加载中...', request, { success: '撤回成功！' });
  }

  orderFinish({ id: billId }: SourceOrderRecord) {
    return this.change(billId, 'end', '加载中...', () => service().updateStatusToEnd({ billId }));
  }

  closeBidding({ id }: SourceOrderRecord) {
    const request = () => BillReview.getSourceOrderBiddingService().closeBidding(id);
    return this.change(id, 'closeBidding', '关闭中...', request);
  }

  closeScramble({ id: billId }: SourceOrderRecord) {
    const request = () =>
      BillReview.getScrambleService().closeShipperScramble({ billId, billType: 'sourceOrder' });
    return this.change(billId, 'closeScramble', '关闭中...', request);
  }

  /** Undefined if the load has changed since: only the answer may have been lost. */
  unsentOffer(source: Published) {
    return this.offer?.state === stateOf(source) ? this.offer.input : undefined;
  }

  /** The published quantity includes what was dispatched before. */
  reopenScramble(input: ReOpenScrambleInput, source: Published) {
    this.offer = { input, state: stateOf(source) };
    const request = () => BillReview.getScrambleService().reOpenSourceOrderScramble(input);
    const quantity = Number(input.publishQty);
    return this.change(input.sourceOrderId, 'reopenScramble', '公开中...', request, {
      values: {
        adPrice: input.price,
        unitPrice: input.price,
        publishQty: sum(source.dispatchQty ?? 0, quantity),
        scramblePlanQty: quantity,
        scrambleResidueQty: quantity,
        ...(input.publishUnitType === 'cube' && inCars),
      },
    });
  }

  private change(
    id: string,
    deed: SourceDeed,
    notice: string,
    requestPromise: () => Promise<boolean>,
    {
      success,
      values,
      onDone,
    }: { success?: string; values?: Partial<SourceOrderRecord>; onDone?: () => void } = {},
  ): DealData<boolean> {
    const endLoading = Toast.loading(notice);
    return {
      requestPromise,
      dealResponse: isDone => {
        endLoading();
        if (!isDone) return Toast.fail(TROUBLE);
        this.offer = undefined;
        if (success) Toast.info(success);
        tellSource(id, deed, values);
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
