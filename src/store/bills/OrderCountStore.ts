import { makeAutoObservable } from 'mobx';

/** How many documents stand in each state, as the documents tab shows them. */
class OrderCount {
  counts: Record<string, number> = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  cleanDta() {
    this.counts = {};
  }
}

export const OrderCountStore = new OrderCount();
