import { makeAutoObservable, observable } from 'mobx';
import { BillReview } from '../../api/BillReview';
import type { Bid } from '../../api/bill/SourceOrderBiddingServiceProxy';
import { TROUBLE } from '../../api/Refusal';
import type { DealData } from '../../model/actions/DealData';
import { Toast } from '../../platform/Toast';
import { tellSource } from './tellSource';

/** The chosen bid and the expanded ones. They are stored by id, because a reload can change the order of the list. */
export class BidPool {
  private chosen = '';
  private readonly touched = observable.set<string>();

  constructor() {
    makeAutoObservable<this, 'touched'>(this, { touched: false }, { autoBind: true });
  }

  isChosen({ id }: Bid) {
    return id === this.chosen;
  }

  changeSelect({ id }: Bid) {
    this.chosen = id === this.chosen ? '' : id;
  }

  /** The winner's bid is expanded at first, all others are closed. */
  isOpen({ id }: Bid, isWinner: boolean) {
    return this.touched.has(id) !== isWinner;
  }

  changeOpen({ id }: Bid) {
    if (!this.touched.delete(id)) this.touched.add(id);
  }

  commitChoose({ id }: Bid, orderId: string): DealData<boolean> {
    Toast.loading('确定中...');
    return {
      requestPromise: () => BillReview.getSourceOrderBiddingService().shipperWinningCarrier({ id }),
      dealResponse: isDone => {
        if (!isDone) return Toast.fail(TROUBLE);
        Toast.info('选择承运商成功');
        this.touched.clear();
        tellSource(orderId, 'endBidding');
      },
    };
  }
}
