import { makeAutoObservable, runInAction } from 'mobx';
import { LatestAnswer } from 'qmt-app-basic-module/src/LatestAnswer';
import { BillReview } from '../../api/BillReview';
import type { CarrierStatistics } from '../../api/bill/CarrierOrderServiceProxy';

/** How many documents stand in each state, as the documents tab shows them. */
class OrderCount {
  /** Nothing until they have come. */
  carrierOrders: Partial<CarrierStatistics> = {};
  private readonly carrierOrderLoads = new LatestAnswer();

  constructor() {
    makeAutoObservable<this, 'carrierOrderLoads'>(this, { carrierOrderLoads: false }, { autoBind: true });
  }

  async getCarrierOrderNum(timeStart: string, timeEnd: string) {
    const isCurrent = this.carrierOrderLoads.ask();
    const answer = await BillReview.getCarrierOrderService()
      .getAppCarrierStatistics(timeStart, timeEnd)
      .catch(() => undefined);
    if (!answer || !isCurrent()) return;
    runInAction(() => {
      this.carrierOrders = answer;
    });
  }

  cleanDta() {
    this.carrierOrderLoads.forget();
    this.carrierOrders = {};
  }
}

export const OrderCountStore = new OrderCount();
